#pragma once

#include <string_view>
#include <vector>

#include "foundation/character_id.h"
#include "game_data/config/basic_stats.h"
#include "game_data/config/config.h"
#include "game_data/config/difficulty.h"
#include "game_data/config/level_based_stats.h"
#include "game_data/config/skill_stats.h"

namespace JsonConfig::Model {

// Kinds of characters with their skills.
class CharacterConfig : public Config {
 public:
  ConfigTable<BasicStats> constantStat;  // by CharacterId
  ConfigTable<SkillStats> skills;        // by SkillId

  const BasicStats* FindBasicStats(const CharacterId& characterId) const;
  const SkillStats* FindSkillStats(const SkillId& skillId) const;
  // In the order of the table. All characters of a group share its skills.
  std::vector<const SkillStats*> ListAllSkillOf(const CharacterId& characterId) const;
  // One for each kind of character, so that a group may come up again.
  std::vector<int> ListAllGroupIds() const;

  // Adds a group's skills; those that are already here are replaced.
  virtual void Merge(const SkillStatsConfig& group);
};

class HeroConfig final : public CharacterConfig {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.HeroConfig";
  using BasicStats = Model::BasicStats;
  using LevelBasedStats = Model::LevelBasedStats;
  using SkillStats = Model::SkillStats;

  ConfigTable<LevelBasedStats> levelBasedStat_1_1;  // by CharacterId and level, one row for each level
  ConfigTable<SkillResources> resources;            // by SkillId

  void Members(Engine::MemberList& members);

  const LevelBasedStats* FindLevelBasedStats(const CharacterId& characterId, int level) const;
  const SkillResources* FindSkillResources(const SkillId& skillId) const;

  // Only characters of the hero's group rise in level; the others have neither.
  std::optional<int> FindMaxLevel(const CharacterId& characterId) const;
  // To come from this level to the next. Fails at the last one.
  std::optional<int> FindExpRequired(const CharacterId& characterId, int level) const;

  void Merge(const SkillStatsConfig& group) override;
};

class MonsterConfig final : public CharacterConfig {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.MonsterConfig";

  ConfigTable<LevelBasedStats> levelBasedStat_Normal;  // by CharacterId and level

  void Members(Engine::MemberList& members);

  const LevelBasedStats* FindLevelBasedStats(Difficulty difficulty, const CharacterId& characterId,
                                             int level) const;
};

}  // namespace JsonConfig::Model
