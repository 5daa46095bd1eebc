/*
 * Gathers a character's stats in two ways. The component combines the configured row with the
 * totals of a character sheet, and adds a second container for buffs. Utils::GetStats uses the
 * configuration alone. Both start from AddBasicStats, and since a container refuses a second stat
 * of the same type, whatever is added first wins.
 */
#include "game_data/stats/stats_component.h"

#include <cmath>

#include "foundation/text/integer_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_stats.h"
#include "game_data/stats/weight_level.h"

namespace {

using BasicStats = StatsComponent::BasicStats;
using WeightLevelMethods::ToFloat;
using enum StatsType;

void Add(std::initializer_list<Stats> added, BakedStatsContainer& container) {
  // The result of AddStats is ignored, so a repeated type is dropped silently and the earlier stat
  // stays.
  for (const Stats& stats : added) container.AddStats(stats);
}

// What every character has, in a fight or not.
void AddBasicStats(BakedStatsContainer& container, const BasicStats& basicStats, const Stats& moveSpeed) {
  // The move speed comes ready-made because the callers differ: the component gives it a lower
  // bound, GetStats doesn't.
  Add(
      {
          Stats::FloatStats(KnockbackWeight, ToFloat(basicStats.ShowKnockbackWeight())),
          Stats::FloatStats(KnockdownWeight, ToFloat(basicStats.ShowKnockdownWeight())),
          moveSpeed,
          Stats::BoolStats(Fallable, basicStats.IsFallable()),
          Stats::FloatStats(RagdollWeight, ToFloat(basicStats.ShowRagdollWeight())),
          Stats::BoolStats(Vanish, false),
          Stats::FloatStats(ExtraLyingDuration, 0),
          Stats::FloatStats(AtkBonus, 0),
          Stats::IntStats(ResurrectionCharge, 1),
      },
      container);
}

// Atk, Hp and Def lose their fraction but stay float stats, so 120.7 becomes 120 and must be read
// with the float getters. Aether becomes an int stat, and the float getters throw on it.
Stats FromSheet(StatsType type, float value) {
  switch (type) {
    case Atk:
    case Hp:
    case Def:
      return Stats::FloatStats(type, std::trunc(value));
    case Aether:
      return Stats::IntStats(type, IntegerExtension::ToInt(value));
    default:
      return Stats::FloatStats(type, value);
  }
}

}  // namespace

StatsComponent::StatsComponent(const BasicStats& basicStats, const ::CharacterStats& sheet)
    : basicStatsFromConfig(basicStats) {
  // A speed of 5 with a scale of 0.5 gives 2.5, which FloatStats then cuts to a lower bound of 2.
  const auto minMoveSpeed = static_cast<float>(basicStats.moveSpeed * basicStats.minMoveSpeedScale);
  AddBasicStats(characterStats, basicStats,
                Stats::FloatStats(MoveSpeed, static_cast<float>(basicStats.moveSpeed), minMoveSpeed));
  Add(
      {
          Stats::IntStats(InputDirectionFlipFactor, 1),
          Stats::BoolStats(Immovable, basicStats.immovable),
          Stats::BoolStats(Invisible, false),
          Stats::IntStats(HealthBarCount, basicStats.healthBarCount),
          Stats::IntStats(ShieldBlock, 0),
          Stats::IntStats(Immune, 0),
          Stats::FloatStats(ExtraStunDuration, 0),
      },
      characterStats);
  for (const EquipmentStat& stat : EQUIPMENT_STATS) {
    // Entries without a fight stat are passed over. The others take their total from the sheet. As
    // this runs after the stats above, an entry of a type already present would change nothing.
    if (stat.inFight) characterStats.AddStats(FromSheet(*stat.inFight, stat.place.total(sheet)));
  }
  // With a base of 0 only additions have an effect: an Addition of 0.2 bakes to 0.2, while a
  // Percentage of 0.2 bakes to 0. The types also found in characterStats are separate stats here,
  // so a modifier added to one container doesn't touch the other.
  for (const StatsType type : {AtkScale, Atk, SkillScale, CriticalDmgScale, CritalChanceScale, DefScale, Def,
                               SkillResistScale, CriticalDmgResistScale}) {
    buffStats.AddStats(Stats::FloatStats(type, 0));
  }
}

BakedStatsContainer Utils::GetStats(const CharacterId& characterId, int level,
                                    const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  BakedStatsContainer container;
  const BasicStats* const basicStats = config.TryFindBasicStats(characterId);
  // An unknown character gives an empty container, so FindStats returns null for every type.
  if (basicStats == nullptr) return container;
  AddBasicStats(container, *basicStats,
                Stats::FloatStats(MoveSpeed, static_cast<float>(basicStats->moveSpeed)));

  // The numbers are those of Normal difficulty, whatever is being played.
  const auto* const row = config.TryFindLevelBasedStats(Difficulty::Normal, characterId, level);
  // Without a row for this level the basic stats are still returned, but Atk, Hp, Def and
  // HealthBarCount are absent, so callers must check for null.
  if (row == nullptr) return container;
  Add(
      {
          Stats::FloatStats(Atk, static_cast<float>(row->atk)),
          Stats::FloatStats(Hp, static_cast<float>(row->hp)),
          Stats::FloatStats(Def, static_cast<float>(row->def)),
          Stats::IntStats(HealthBarCount, basicStats->healthBarCount),
      },
      container);
  return container;
}
