/*
 * Answers questions about the two tables that heroes and monsters have in common. Single rows are
 * found by the text of their id. The pointers handed out lead into the tables, so they last only
 * as long as the rows do.
 */
#include "game_data/config/characters/character_config.h"

namespace JsonConfig::Model {

const BasicStats* CharacterConfig::FindBasicStats(const CharacterId& characterId) const {
  return constantStat.Find(characterId.StringValue());
}

const SkillStats* CharacterConfig::FindSkillStats(const SkillId& skillId) const {
  return skills.Find(skillId.StringValue());
}

std::vector<const SkillStats*> CharacterConfig::ListAllSkillOf(const CharacterId& characterId) const {
  std::vector<const SkillStats*> skillsOfGroup;
  for (const auto& [key, skill] : skills) {
    // The sub id plays no part: characters 1 1 and 1 2 get the same skills.
    if (skill.groupId == characterId.GroupId()) skillsOfGroup.push_back(&skill);
  }
  return skillsOfGroup;
}

std::vector<int> CharacterConfig::ListAllGroupIds() const {
  std::vector<int> groupIds;
  for (const auto& [key, character] : constantStat) groupIds.push_back(character.groupId);
  return groupIds;
}

void CharacterConfig::Merge(const SkillStatsConfig& group) {
  // The constructor of HeroAndMonsterConfig prepares the skills it finds, so groups have to be
  // merged before that.
  for (const auto& [key, row] : group.skills) skills[key] = row;
}

}  // namespace JsonConfig::Model
