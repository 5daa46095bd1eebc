#pragma once

#include "modifiers/families/looks/vibrate.h"

namespace Modifiers {

// Lets a stunned fighter struggle free: each turn of its joystick shortens the stun and shakes it. Times are
// in seconds.
struct StunBreakModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.StunBreakModifierConfig";

  float duration = 0;
  float reduction = 0;  // of the stun, while this lasts
  std::shared_ptr<VibrateModifierConfig> vibrate = std::make_shared<VibrateModifierConfig>();

  StunBreakModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::StunBreak) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
