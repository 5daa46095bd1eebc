#pragma once

#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/damage/damage_from_attack.h"

namespace Modifiers {

// Further hits in the name of who brought a modifier, also when that one is gone.
class FollowUpHit {
 public:
  explicit FollowUpHit(const ModifierSource& source);

  DamageFromAttack::Hit At(const glm::vec2& position, float scale) const;

 private:
  Engine::Ref<Entity> caster;
  Engine::Ref<Skills::Skill> skill;
  std::optional<::SkillId> skillId;
  std::shared_ptr<const StatsComponent> stats;
};

}  // namespace Modifiers
