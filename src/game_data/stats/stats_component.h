#pragma once

#include "entity_world/entities/component.h"
#include "game_data/config/characters/hero_config.h"
#include "game_data/stats/baked_stats_container.h"

class ConfigManager;
struct CharacterStats;

// The numbers with which a character fights.
class StatsComponent final : public IComponent {
 public:
  using BasicStats = JsonConfig::Model::HeroConfig::BasicStats;

  // The configured row outlives the component.
  StatsComponent(const BasicStats& basicStats, const ::CharacterStats& sheet);

  const BasicStats& BasicStatsFromConfig() const { return basicStatsFromConfig; }

  BakedStatsContainer& CharacterStats() { return characterStats; }
  const BakedStatsContainer& CharacterStats() const { return characterStats; }
  // What only modifiers raise. All of them start at 0.
  BakedStatsContainer& BuffStats() { return buffStats; }
  const BakedStatsContainer& BuffStats() const { return buffStats; }

 private:
  BakedStatsContainer characterStats;
  const BasicStats& basicStatsFromConfig;
  BakedStatsContainer buffStats;
};

namespace Utils {

// What the configuration alone says of a character, for the developers' tools. What it doesn't know is left
// out.
BakedStatsContainer GetStats(const CharacterId& characterId, int level, const ConfigManager& configManager);

}  // namespace Utils
