#pragma once

#include <algorithm>
#include <array>
#include <optional>
#include <string_view>

#include "engine/json/enum_range.h"
#include "foundation/text/enum_names.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_type.h"

// What an item's stats can raise. The save file holds the numbers, so that new ones come last.
enum class StatType {
  AtkScale,
  Atk,
  DefScale,
  Def,
  HpScale,
  Hp,
  DamageReductionScale,
  CriticalDmgScale,
  CriticalChanceScale,
  CriticalDmgResistScale,
  CDReductionScale,
  DamageUpScale,
  PvEDamageScale,
  PvPDamageScale,
  PvEResistScale,
  PvPResistScale,
  SkillScale,
  SkillResistScale,
  PiercingScale,
  Piercing,
  Aether,
  PowerUpDropRate,
  ItemDropRate,
  ExpBonus,
  BloodShardBonus,
};

enum class StatForm {
  Whole,   // 157.8 reads 157
  Percent  // 0.1234 reads 12.34%
};

// Of the hero's stats on the screen.
enum class StatGroup { Offense, Defense, Tactic, Survivability };

// All that the game knows of a stat. The screen lists a group in the order of the rows.
struct EquipmentStat {
  // Where it is on a character's sheet.
  struct Place {
    void (*raise)(CharacterStats& sheet, float by);
    float (*bonus)(const CharacterStats& sheet);  // by how much it was raised
    float (*total)(const CharacterStats& sheet);  // what the character has with it
  };

  StatType type;
  std::string_view name;  // its text is the term STAT_<name>
  StatForm form;
  std::optional<StatGroup> group;  // none for what only raises another one
  Place place;
  std::optional<StatsType> inFight;  // none for what no fight asks for

  static const EquipmentStat& Of(StatType type);  // fails for a number that is no stat's
};

namespace EquipmentStats {

template <auto STAT, auto PART = &BasicStat::value>
inline constexpr EquipmentStat::Place AT{
    [](CharacterStats& sheet, float by) { sheet.*STAT.*PART += by; },
    [](const CharacterStats& sheet) { return sheet.*STAT.*PART; },
    [](const CharacterStats& sheet) { return (sheet.*STAT).GetFinalValue(); }};

constexpr auto List() {
  using enum StatType;
  using enum StatForm;
  using enum StatGroup;
  using Sheet = CharacterStats;
  using Fight = StatsType;
  return std::to_array<EquipmentStat>({
      {Atk, "Atk", Whole, Offense, AT<&Sheet::Attack, &CombineStat::bonusFlat>, Fight::Atk},
      {AtkScale, "AtkScale", Percent, {}, AT<&Sheet::Attack, &CombineStat::bonusScale>, {}},
      {CriticalDmgScale, "CriticalDmgScale", Percent, Offense, AT<&Sheet::CriticalDamageScale>,
       Fight::CriticalDmgScale},
      {CriticalChanceScale, "CriticalChanceScale", Percent, Offense, AT<&Sheet::CriticalChanceScale>,
       Fight::CritalChanceScale},
      {DamageUpScale, "DamageUpScale", Percent, Offense, AT<&Sheet::DamageUpScale>, Fight::DamageUpScale},
      {PvEDamageScale, "PvEDamageScale", Percent, Offense, AT<&Sheet::PvEDamageScale>, Fight::PvEDamageScale},
      {PvPDamageScale, "PvPDamageScale", Percent, Offense, AT<&Sheet::PvPDamageScale>, Fight::PvPDamageScale},
      {Piercing, "Piercing", Whole, Offense, AT<&Sheet::PiercingFlat>, Fight::Piecing},
      {PiercingScale, "PiercingScale", Percent, Offense, AT<&Sheet::PiercingScale>, Fight::PiercingScale},

      {Hp, "Hp", Whole, Defense, AT<&Sheet::Hp, &CombineStat::bonusFlat>, Fight::Hp},
      {HpScale, "HpScale", Percent, {}, AT<&Sheet::Hp, &CombineStat::bonusScale>, {}},
      {Def, "Def", Whole, Defense, AT<&Sheet::Def, &CombineStat::bonusFlat>, Fight::Def},
      {DefScale, "DefScale", Percent, {}, AT<&Sheet::Def, &CombineStat::bonusScale>, {}},
      {DamageReductionScale, "DamageReductionScale", Percent, Defense, AT<&Sheet::DamageReductionScale>,
       Fight::DamageReductionScale},
      {CriticalDmgResistScale, "CriticalDmgResistScale", Percent, Defense, AT<&Sheet::CriticalDmgResistScale>,
       Fight::CriticalDmgResistScale},
      {PvEResistScale, "PvEResistScale", Percent, Defense, AT<&Sheet::PvEResistScale>, Fight::PvEResistScale},
      {PvPResistScale, "PvPResistScale", Percent, Defense, AT<&Sheet::PvPResistScale>, Fight::PvPResistScale},
      {SkillResistScale, "SkillResistScale", Percent, Defense, AT<&Sheet::SkillResistScale>,
       Fight::SkillResistScale},

      {SkillScale, "SkillScale", Percent, Tactic, AT<&Sheet::SkillScale>, Fight::SkillScale},
      {CDReductionScale, "CDReductionScale", Percent, Tactic, AT<&Sheet::CDReductionScale>, {}},
      {Aether, "Aether", Whole, Tactic, AT<&Sheet::AetherCapacity>, Fight::Aether},

      {PowerUpDropRate, "PowerUpDropRate", Whole, Survivability, AT<&Sheet::PowerUpDropRate>, {}},
      {ItemDropRate, "ItemDropRate", Whole, Survivability, AT<&Sheet::ItemDropRate>, {}},
      {ExpBonus, "ExpBonus", Whole, Survivability, AT<&Sheet::ExpBonus>, {}},
      {BloodShardBonus, "BloodShardBonus", Whole, Survivability, AT<&Sheet::BloodShardBonus>, {}},
  });
}

}  // namespace EquipmentStats

inline constexpr auto EQUIPMENT_STATS = EquipmentStats::List();

// By number, as everywhere.
template <>
inline constexpr auto ENUM_NAMES<StatType> = [] {
  std::array<std::pair<StatType, std::string_view>, EQUIPMENT_STATS.size()> names;
  std::ranges::transform(EQUIPMENT_STATS, names.begin(),
                         [](const EquipmentStat& stat) { return std::pair(stat.type, stat.name); });
  std::ranges::sort(names);
  return names;
}();

template <>
struct Engine::EnumRange<StatType> : NamedRange<StatType> {};
