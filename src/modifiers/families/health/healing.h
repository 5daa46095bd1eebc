#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Gives its target health: at once, and again after each interval. Times are in seconds.
struct HealingModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.HealingModifierConfig";

  float duration = 0;
  float interval = 0;
  float percent = 0;  // of the maximum, from 0 to 1

  HealingModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Healing) {}
  void Members(Engine::MemberList& members) override;

  bool CanDependOnParentSkill() const override { return true; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
