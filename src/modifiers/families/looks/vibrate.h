#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Shakes what is seen of its target from side to side.
struct VibrateModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.VibrateModifierConfig";

  float xAmplitude = 0;
  int frequency = 0;   // pulses a second
  float duration = 0;  // seconds
  bool shouldDecay = false;
  float decayConstant = 0;

  VibrateModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Vibrate) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
