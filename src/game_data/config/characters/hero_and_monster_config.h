#pragma once

#include <memory>
#include <unordered_map>

#include "game_data/config/characters/hero_config.h"
#include "game_data/config/characters/monster_config.h"

namespace JsonConfig::Model {

// All characters: the heroes, and the monsters for what no hero has. Made of the other two when they are
// complete.
class HeroAndMonsterConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.HeroAndMonsterConfig";

  // Fails when the name of a skill gives no id.
  HeroAndMonsterConfig(std::shared_ptr<HeroConfig> heroes, std::shared_ptr<MonsterConfig> monsters);

  const BasicStats& FindBasicStats(const CharacterId& characterId) const;
  const BasicStats* TryFindBasicStats(const CharacterId& characterId) const;
  const LevelBasedStats& FindLevelBasedStats(Difficulty difficulty, const CharacterId& characterId,
                                             int level) const;
  const LevelBasedStats* TryFindLevelBasedStats(Difficulty difficulty, const CharacterId& characterId,
                                                int level) const;
  // Of the monsters whose mind has the tag, one of the lowest group.
  const LevelBasedStats* GetLevelBasedStatsByAI(std::string_view aiTag) const;
  // By group: -1, 0 or 1.
  static int Comparer(const LevelBasedStats& a, const LevelBasedStats& b);

  const SkillStats* TryFindSkillStats(const SkillId& skillId) const;
  const SkillResources* TryFindSkillResources(const SkillId& skillId) const;  // of heroes only
  std::vector<const SkillStats*> ListAllSkillOf(const CharacterId& characterId) const;
  // By category, level and minor id.
  const std::vector<SkillId>& ListAllSortedSkillIdOf(const CharacterId& characterId) const;

 private:
  std::shared_ptr<HeroConfig> heroConfig;
  std::shared_ptr<MonsterConfig> monsterConfig;
  mutable std::unordered_map<CharacterId, std::vector<SkillId>> skillIdByCharId;
};

}  // namespace JsonConfig::Model
