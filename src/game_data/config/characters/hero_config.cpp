/*
 * Adds levels and skill resources to what all characters have. Rows for a level are found by a key
 * made of character and level, and the experience needed is read from the row of the level to be
 * reached.
 */
#include "game_data/config/characters/hero_config.h"

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"

namespace JsonConfig::Model {
namespace {

constexpr int HERO_GROUP = 1;

}  // namespace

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
  // The number of rows serves as the highest level: 30 rows mean level 30. This holds only while
  // the levels start at 1 without gaps and no second character has rows here.
  return static_cast<int>(levelBasedStat_1_1.size());
}

std::optional<int> HeroConfig::FindExpRequired(const CharacterId& characterId, int level) const {
  if (characterId.GroupId() != HERO_GROUP) return std::nullopt;
  // From level 4 to 5 the cost is in row 5.
  const LevelBasedStats* const next = FindLevelBasedStats(characterId, IntegerExtension::Add(level, 1));
  if (next == nullptr) {
    throw Engine::KeyNotFoundException(
        fmt::format("Character {} has no level after {}", characterId.StringValue(), level));
  }
  return next->expToNextLevel;
}

void HeroConfig::Merge(const SkillStatsConfig& group) {
  CharacterConfig::Merge(group);
  for (const auto& [key, row] : group.resources) resources[key] = row;
}

}  // namespace JsonConfig::Model
