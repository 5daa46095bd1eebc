/*
 * Makes hits from what it copied out of a modifier's source, so the source itself needn't outlast
 * the constructor.
 */
#include "modifiers/base/follow_up_hit.h"

#include "entity_world/entities/entity.h"
#include "skills/framework/skill.h"

namespace Modifiers {

FollowUpHit::FollowUpHit(const ModifierSource& source)
    : caster(source.caster),
      skill(source.skill),
      skillId(source.skillId),
      stats(source.caster.ShareComponent<StatsComponent>()) {}

// One position serves as both the projectile's and the impact's.
DamageFromAttack::Hit FollowUpHit::At(const glm::vec2& position, float scale) const {
  DamageFromAttack::Hit hit;
  hit.scale = scale;
  hit.caster = caster;
  hit.projectilePosition = position;
  hit.impactPosition = position;
  hit.skillId = skillId;
  hit.skill = skill;
  // The owner goes along with the pointer into it, which keeps the component alive for the hit.
  hit.characterStats = {stats, &stats->CharacterStats()};
  hit.buffStats = {stats, &stats->BuffStats()};
  return hit;
}

}  // namespace Modifiers
