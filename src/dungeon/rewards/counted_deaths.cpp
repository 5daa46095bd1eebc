/*
 * Sorts out the deaths that bring no reward, first by the side of the dead and then by the group
 * of its character id; SPILLED_BLOOD, of group 101, is turned away by the second test.
 */
#include "dungeon/rewards/counted_deaths.h"

#include <algorithm>

#include "entity_world/entities/entity.h"
#include "entity_world/entities/entity_group.h"
#include "skills/binding/skill_component.h"

bool IsCountedDeath(const Entity& dead) {
  constexpr int CHARACTER_GROUP_ID_TO_IGNORE[] = {100, 101};  // runes and blood
  if (dead.Group() == EntityGroup::GROUP_A) return false;
  const int group = dead.Require<Skills::SkillComponent>().Character().CharacterId().GroupId();
  return std::find(std::begin(CHARACTER_GROUP_ID_TO_IGNORE), std::end(CHARACTER_GROUP_ID_TO_IGNORE), group) ==
         std::end(CHARACTER_GROUP_ID_TO_IGNORE);
}
