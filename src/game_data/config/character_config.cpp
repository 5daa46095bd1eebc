/*
 * Looks up rows in tables keyed by the text of an id, with the level added where stats depend on
 * it. Members ties the tables to their JSON keys, and Merge puts the skills of further groups into
 * them. A row that isn't there comes back as a null pointer, which the caller has to check.
 */
#include "game_data/config/character_config.h"

#include "engine/json/member_list.h"

namespace JsonConfig::Model {
namespace {

// The only group that gets answers about its highest level and required experience; for others
// these are empty.
constexpr int HERO_GROUP = 1;

template <class Row>
void AddAll(const ConfigTable<Row>& added, ConfigTable<Row>& table) {
  // Where both tables have a key, the added row replaces the old one.
  for (const auto& [key, row] : added) table[key] = row;
}

}  // namespace

const BasicStats* CharacterConfig::FindBasicStats(const CharacterId& characterId) const {
  return constantStat.Find(characterId.StringValue());
}

const SkillStats* CharacterConfig::FindSkillStats(const SkillId& skillId) const {
  return skills.Find(skillId.StringValue());
}

std::vector<const SkillStats*> CharacterConfig::ListAllSkillOf(const CharacterId& characterId) const {
  std::vector<const SkillStats*> skillsOfGroup;
  for (const auto& [key, skill] : skills) {
    // The pointers lead into the skills table, so they must not outlive this config. A group
    // without skills gives an empty list.
    if (skill.groupId == characterId.GroupId()) skillsOfGroup.push_back(&skill);
  }
  return skillsOfGroup;
}

std::vector<int> CharacterConfig::ListAllGroupIds() const {
  std::vector<int> groupIds;
  // There is one entry per character, so a group with several characters appears several times.
  for (const auto& [key, character] : constantStat) groupIds.push_back(character.groupId);
  return groupIds;
}

void CharacterConfig::Merge(const SkillStatsConfig& group) { AddAll(group.skills, skills); }

void HeroConfig::Members(Engine::MemberList& members) {
  members("constantStat", constantStat);
  members("levelBasedStat_1_1", levelBasedStat_1_1);
  members("skills", skills);
  members("resources", resources);
}

const LevelBasedStats* HeroConfig::FindLevelBasedStats(const CharacterId& characterId, int level) const {
  return levelBasedStat_1_1.Find(characterId.ToStringValueWithLevel(level));
}

const SkillResources* HeroConfig::FindSkillResources(const SkillId& skillId) const {
  return resources.Find(skillId.StringValue());
}

std::optional<int> HeroConfig::FindMaxLevel(const CharacterId& characterId) const {
  if (characterId.GroupId() != HERO_GROUP) return std::nullopt;
  // The number of rows stands for the highest level. That holds as long as the table has exactly
  // one row for each level, counted from 1, of a single character.
  return static_cast<int>(levelBasedStat_1_1.size());
}

std::optional<int> HeroConfig::FindExpRequired(const CharacterId& characterId, int level) const {
  if (characterId.GroupId() != HERO_GROUP) return std::nullopt;
  // What it takes to leave a level is read from the row of the level after it: for level 4, from
  // that of level 5.
  const LevelBasedStats* const next = FindLevelBasedStats(characterId, level + 1);
  // The last level has no row after it and ends here, so compare with FindMaxLevel before asking.
  if (next == nullptr) {
    throw Engine::KeyNotFoundException(
        fmt::format("Character {} has no level after {}", characterId.StringValue(), level));
  }
  return next->expToNextLevel;
}

void HeroConfig::Merge(const SkillStatsConfig& group) {
  // The base class merges the skills only; the resources are added here so that FindSkillResources
  // finds them for the same group.
  CharacterConfig::Merge(group);
  AddAll(group.resources, resources);
}

void MonsterConfig::Members(Engine::MemberList& members) {
  members("constantStat", constantStat);
  members("levelBasedStat_Normal", levelBasedStat_Normal);
  members("skills", skills);
}

const LevelBasedStats* MonsterConfig::FindLevelBasedStats(Difficulty difficulty,
                                                          const CharacterId& characterId, int level) const {
  // Only Normal has a table of levels; another difficulty gives null, just like a missing row.
  if (difficulty != Difficulty::Normal) return nullptr;
  return levelBasedStat_Normal.Find(characterId.ToStringValueWithLevel(level));
}

}  // namespace JsonConfig::Model
