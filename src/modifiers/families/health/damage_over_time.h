#pragma once

#include "foundation/text/choice.h"
#include "modifiers/base/base_modifier_config.h"
#include "skills/config/projectiles/cast_projectile_action.h"

namespace Modifiers {

// Hurts its target again and again, each time with a further hit of the same skill. Times are in seconds.
struct DamageOverTimeModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.DamageOverTimeModifierConfig";

  // The first hit comes after one interval. Each takes whole frames, so a duration needs some time to spare
  // for the last hit to come in slow ones as well.
  float duration = 0;
  float interval = 0;
  float damageScale = 0;  // of each hit
  Choice<Skills::DeathBehavior> deathBehavior = "Neutral";

  DamageOverTimeModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::DamageOverTime) {}
  void Members(Engine::MemberList& members) override;

  Skills::DeathBehavior ShowDeathBehavior() const { return ParseEnum<Skills::DeathBehavior>(deathBehavior); }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
