#pragma once

#include <optional>

#include "game_data/config/characters/character_config.h"
#include "game_data/config/characters/level_based_stats.h"

namespace JsonConfig::Model {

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

}  // namespace JsonConfig::Model
