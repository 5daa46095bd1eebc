#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Lets a hit be felt: who hits and who is hit stand still for some frames, and if wanted everybody else does
// too. Then all go on where they were. 30 frames are a second.
struct LockFrameModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.LockFrameModifierConfig";

  int delayInFramesForCaster = 0;
  int delayInFramesForTarget = 0;
  float durationInFramesForCaster = 0;
  float durationInFramesForTarget = 0;
  bool lockGlobally = false;
  int delayInFramesForGlobal = 0;
  int durationInFramesForGlobal = 0;

  LockFrameModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::LockFrame) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
