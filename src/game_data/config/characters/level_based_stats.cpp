/*
 * Reads a character's stats for one level and turns an aggressive level into a number.
 */
#include "game_data/config/characters/level_based_stats.h"

#include "engine/json/member_list.h"

float EnumExtension::ToAggressiveValue(AggressiveLevel level) {
  switch (level) {
    case AggressiveLevel::LOW:
      return 0;
    case AggressiveLevel::MEDIUM:
      return 0.5f;
    case AggressiveLevel::HIGH:
      // Leaves for the return below the switch, which also gives 1 for a value outside the enum.
      break;
  }
  return 1;
}

void JsonConfig::Model::LevelBasedStats::Members(Engine::MemberList& members) {
  members("groupId", groupId);
  members("subId", subId);
  members("level", level);
  members("atk", atk);
  members("hp", hp);
  members("def", def);
  members("ai", ai);
  members("expToNextLevel", expToNextLevel);
  members("aggressiveLevel", aggressiveLevel);
}
