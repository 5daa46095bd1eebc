#pragma once

#include <vector>

#include "foundation/identifiers/character_id.h"
#include "game_data/config/characters/basic_stats.h"
#include "game_data/config/characters/skill_stats.h"
#include "game_data/config/config.h"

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

}  // namespace JsonConfig::Model
