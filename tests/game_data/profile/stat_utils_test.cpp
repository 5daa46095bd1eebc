/*
 * Checks how a hero's stat sheet is added up from the constant stats of the character, the row for
 * the level and the items. The fixture registers a small configuration written as JSON, in which
 * the values are round enough to follow by hand. Tests then put items on the hero or pass loose
 * ones along, and compare the final values or the message of the failure.
 */
#include "game_data/profile/stat_utils.h"

#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/read_config.h"
#include "game_data/profile/main_character_data.h"
#include "support/equipment_test.h"
#include "support/message_of.h"

namespace {

using namespace JsonConfig::Model;
using enum EquipmentType;

// There are rows for levels 3 and 4 alone, so asking for level 5 fails.
constexpr const char* HEROES = R"({
  "constantStat": {"1_1": {"groupId": 1, "subId": 1, "aether": 100, "critDmgScale": 1.5, "critChanceScale": 0.25}},
  "levelBasedStat_1_1": {
    "1_1_3": {"groupId": 1, "subId": 1, "level": 3, "atk": 30, "def": 20, "hp": 300},
    "1_1_4": {"groupId": 1, "subId": 1, "level": 4, "atk": 40, "def": 25, "hp": 400}
  }
})";

// A bonus stat of any type is worth its roll.
std::shared_ptr<EquipmentGenerationConfig> AnyBonusStat() {
  std::string values;
  for (const auto& [type, name] : ENUM_NAMES<StatType>) {
    values += fmt::format(R"("{0}": {{"statType": "{0}", "common": [0, 1]}},)", name);
  }
  // Drops the comma after the last entry, which JSON doesn't allow. The braces in the format below
  // are doubled because fmt would take single ones for a placeholder.
  values.pop_back();
  return ReadConfig<EquipmentGenerationConfig>(fmt::format(
      R"({{"mainStatValues": {{"1": {{"rarity": "Common", "grade": 1, "weapon": [0, 1000], "ring": [0, 1000]}}}},
           "bonusStatValues": {{{}}}}})",
      values));
}

class StatUtilsTest : public EquipmentTest {
 protected:
  StatUtilsTest() {
    const auto heroes = ReadConfig<HeroConfig>(HEROES);
    configs.Register(std::make_shared<HeroAndMonsterConfig>(heroes, std::make_shared<MonsterConfig>()));
    configs.Register(AnyBonusStat());
    // Just under 4, to show that a level is rounded down: the sheet uses the row for 3, with 30
    // attack.
    hero.SetLevel(3.99f);
  }

  // The item goes into the inventory first, as equipping needs the collected piece that this
  // returns.
  void Wear(const EquipmentConfigId& item) {
    hero.PresetData(Preset::Pve).EquipEquipment(*hero.InventoryData().AddEquipment(item));
  }
  // A piece that the hero doesn't own, which can reach the sheet only through the list of given
  // items.
  static std::shared_ptr<EquipmentCollectData> Loose(const EquipmentConfigId& item) {
    return std::make_shared<EquipmentCollectData>(item, 99);
  }
  float Attack(const StatUtils::EquipmentList& items = {}) {
    // The level is passed as 4, so the base attack is 40 whatever the hero's own level. With an
    // empty list the worn items count.
    return StatUtils::GetTotalStatSpecificLevel(hero, configs, 4, items).Attack.GetFinalValue();
  }

  MainCharacterData hero;
};

TEST_F(StatUtilsTest, TheSheetAddsUpKindLevelAndItems) {
  std::vector<Stat> everyStat;
  for (const auto& [type, name] : ENUM_NAMES<StatType>) {
    // The stat at position i gets i / 32, so a value that lands in the wrong place shows up as a
    // wrong sum. Dividing by a power of two keeps the numbers exact.
    everyStat.emplace_back(type, static_cast<float>(everyStat.size()) / 32);
  }
  Wear(Item(Weapon, 100, everyStat));
  Wear(Item(Ring, 50, {{StatType::AtkScale, 0.5f}, {StatType::Aether, 0.25f}}));

  const CharacterStats stats = StatUtils::GetTotalStat(hero, configs);
  // Flat parts are added before the scale is applied: 30 from the level, 100 and 50 from the items
  // and 1/32 from the bonus make 180.03125, and half as much again is 270.046875. The scale at
  // position 0 adds nothing to the ring's 0.5.
  EXPECT_FLOAT_EQ(stats.Attack.GetFinalValue(), (30 + 100 + 50 + 1 / 32.0f) * 1.5f);
  EXPECT_FLOAT_EQ(stats.Def.GetFinalValue(), (20 + 3 / 32.0f) * (1 + 2 / 32.0f));
  EXPECT_FLOAT_EQ(stats.Hp.GetFinalValue(), (300 + 5 / 32.0f) * (1 + 4 / 32.0f));
  // The expected parts are in 32nds, so constant stats are multiplied by 32 to match. Aether is 20
  // + 100.25 * 32 = 3228, which is 100.875: 100 of the hero, 0.25 of the ring and 20/32 of the
  // weapon. The last two stay 0 although the weapon has a bonus of each type.
  const std::pair<BasicStat, float> basicStats[] = {{stats.DamageReductionScale, 6},
                                                    {stats.CriticalDamageScale, 7 + 1.5f * 32},
                                                    {stats.CriticalChanceScale, 8 + 0.25f * 32},
                                                    {stats.CriticalDmgResistScale, 9},
                                                    {stats.CDReductionScale, 10},
                                                    {stats.DamageUpScale, 11},
                                                    {stats.PvEDamageScale, 12},
                                                    {stats.PvPDamageScale, 13},
                                                    {stats.PvEResistScale, 14},
                                                    {stats.PvPResistScale, 15},
                                                    {stats.SkillScale, 16},
                                                    {stats.SkillResistScale, 17},
                                                    {stats.PiercingScale, 18},
                                                    {stats.PiercingFlat, 19},
                                                    {stats.AetherCapacity, 20 + 100.25f * 32},
                                                    {stats.PowerUpDropRate, 21},
                                                    {stats.ItemDropRate, 22},
                                                    {stats.ExpBonus, 23},
                                                    {stats.BloodShardBonus, 24},
                                                    {stats.HealingAmplifyScale, 0},
                                                    {stats.PotionHealingUp, 0}};
  for (const auto& [stat, parts] : basicStats) EXPECT_FLOAT_EQ(stat.GetFinalValue(), parts / 32);
}

TEST_F(StatUtilsTest, GivenItemsStandInForWornOnes) {
  Wear(Item(Weapon, 100));
  Wear(Item(Ring, 50));
  EXPECT_FLOAT_EQ(Attack(), 190);
  // The first weapon given replaces the worn one, the second is ignored, and the worn ring still
  // counts: 40 + 300 + 50 = 390.
  EXPECT_FLOAT_EQ(Attack({Loose(Item(Weapon, 300)), Loose(Item(Weapon, 500))}), 390);
  // Here the worn weapon stays: 40 + 100 + 60 = 200.
  EXPECT_FLOAT_EQ(Attack({Loose(Item(Ring, 60))}), 200);
}

TEST_F(StatUtilsTest, FailsForWhatTheConfigurationDoesNotHave) {
  const auto messageAt = [&](float level) {
    hero.SetLevel(level);
    return MessageOf([&] { StatUtils::GetTotalStat(hero, configs); });
  };
  EXPECT_EQ(messageAt(5), "Cannot find stats of character id 1_1 5 Normal");
  EquipmentConfigId odd = Item(Weapon, 1);
  // A scale is fine as a bonus stat, as the ring in the first test shows, but can't be a main
  // stat.
  odd.mainStat = {StatType::AtkScale, 1};
  Wear(odd);
  // Back at level 3, which has a row, so that the failure comes from the item.
  EXPECT_EQ(messageAt(3), "Undifined combineStat for AtkScale");
}

}  // namespace
