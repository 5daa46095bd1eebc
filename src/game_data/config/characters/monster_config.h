/*
 * Adds stats by level to the characters and skills that monsters share with heroes. Merge is not
 * overridden, so of a merged group only the skills arrive here and its resources are left out.
 */
#pragma once

#include "game_data/config/characters/character_config.h"
#include "game_data/config/characters/level_based_stats.h"
#include "game_data/config/dungeons/difficulty.h"

namespace JsonConfig::Model {

class MonsterConfig final : public CharacterConfig {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.MonsterConfig";

  ConfigTable<LevelBasedStats> levelBasedStat_Normal;  // by CharacterId and level

  void Members(Engine::MemberList& members);

  const LevelBasedStats* FindLevelBasedStats(Difficulty difficulty, const CharacterId& characterId,
                                             int level) const;
};

}  // namespace JsonConfig::Model
