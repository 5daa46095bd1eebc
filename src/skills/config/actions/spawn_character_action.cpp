/*
 * Lists the fields of a character-spawning action for a member list, those of the base first, each
 * under the key that the data uses.
 */
#include "skills/config/actions/spawn_character_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void SpawnCharacterAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("groupId", groupId);
  members("subId", subId);
  members("spawnSkillMinorId", spawnSkillMinorId);
  members("spawnSkillLevels", spawnSkillLevels);
  members("relativeSpawnPosition", relativeSpawnPosition);
  members("spawnCount", spawnCount);
  members("spawnInterval", spawnInterval);
}

}  // namespace Skills
