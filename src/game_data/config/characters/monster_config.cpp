/*
 * Reads the monsters' tables and finds their stats by level.
 */
#include "game_data/config/characters/monster_config.h"

#include "engine/json/member_list.h"

namespace JsonConfig::Model {

void MonsterConfig::Members(Engine::MemberList& members) {
  members("constantStat", constantStat);
  members("levelBasedStat_Normal", levelBasedStat_Normal);
  members("skills", skills);
}

const LevelBasedStats* MonsterConfig::FindLevelBasedStats(Difficulty difficulty,
                                                          const CharacterId& characterId, int level) const {
  // There is only a table for Normal, so another difficulty gives null even for a known monster,
  // and HeroAndMonsterConfig::FindLevelBasedStats then throws unless a hero matches.
  if (difficulty != Difficulty::Normal) return nullptr;
  return levelBasedStat_Normal.Find(characterId.ToStringValueWithLevel(level));
}

}  // namespace JsonConfig::Model
