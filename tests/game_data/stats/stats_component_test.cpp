/*
 * Builds the stats of a character from a small configuration written in the test and compares the
 * baked values with results worked out by hand. The first test joins a configuration row with a
 * character sheet, and the second takes the configuration alone. Both also check what is absent: a
 * stat that nobody supplied is found as null, not as zero.
 */
#include "game_data/stats/stats_component.h"

#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/read_config.h"
#include "game_data/profile/character_stats.h"
#include "support/application_test.h"

using namespace JsonConfig::Model;

namespace {

// There is a level row for level 3 alone, so asking for level 4 shows what is left without one.
constexpr const char* HEROES = R"({
  "constantStat": {"1_1": {
    "groupId": 1, "subId": 1, "knockbackWeight": "Medium", "knockdownWeight": "Heavy", "ragdollWeight": "Light",
    "moveSpeed": 6, "minMoveSpeedScale": 0.35, "flying": true, "healthBarCount": 2
  }},
  "levelBasedStat_1_1": {"1_1_3": {"groupId": 1, "subId": 1, "level": 3, "atk": 12, "hp": 340, "def": 5}}
})";

}  // namespace

class StatsComponentTest : public ApplicationTest {
 protected:
  std::shared_ptr<HeroConfig> heroes = ReadConfig<HeroConfig>(HEROES);
};

TEST_F(StatsComponentTest, ACharactersStatsComeFromItsRowAndItsSheet) {
  CharacterStats sheet;
  // The first two numbers are added and the third raises their sum: (100 + 20) * 1.108 = 132.96.
  sheet.Attack = {100, 20, 0.108f};
  sheet.CriticalChanceScale.value = 0.25f;
  sheet.PiercingFlat.value = 3;
  sheet.AetherCapacity.value = 99.9f;
  StatsComponent component(heroes->constantStat["1_1"], sheet);
  BakedStatsContainer& stats = component.CharacterStats();

  EXPECT_EQ(stats.FindStats(StatsType::Atk)->BakedFloatValue(), 132);  // 132.96 is cut
  EXPECT_EQ(stats.FindStats(StatsType::CritalChanceScale)->BakedFloatValue(), 0.25f);
  EXPECT_EQ(stats.FindStats(StatsType::Piecing)->BakedFloatValue(), 3);
  // Aether is an integer stat, so 99.9 is cut to 99 and not rounded to 100.
  EXPECT_EQ(stats.FindStats(StatsType::Aether)->BakedIntValue(), 99);
  // The weight "Heavy" of the row becomes the number 300.
  EXPECT_EQ(stats.FindStats(StatsType::KnockdownWeight)->BakedFloatValue(), 300);
  EXPECT_EQ(stats.FindStats(StatsType::HealthBarCount)->BakedIntValue(), 2);
  // The row says that the character is flying, which makes it not fallable.
  EXPECT_FALSE(stats.FindStats(StatsType::Fallable)->BoolValue());
  EXPECT_EQ(stats.FindStats(StatsType::HpScale), nullptr);

  Stats* const speed = stats.FindStats(StatsType::MoveSpeed);
  speed->AddModifier(StatsModifierOperator::Percentage, -0.9f);
  // 6 less 90 percent would be 0.6. That is below the floor of 6 * 0.35 = 2.1, which is cut to 2.
  EXPECT_EQ(speed->BakedFloatValue(), 2);

  // A container takes one stat of each type, so a second Atk is refused.
  EXPECT_FALSE(stats.AddStats(Stats::FloatStats(StatsType::Atk, 1)));
  // The buffs have a container of their own, in which Atk starts at 0 and not at the 132 above.
  EXPECT_EQ(component.BuffStats().FindStats(StatsType::Atk)->BakedFloatValue(), 0);
}

TEST_F(StatsComponentTest, TheConfigurationAloneGivesWhatItKnows) {
  ConfigManager configs;
  configs.Register(std::make_shared<HeroAndMonsterConfig>(heroes, std::make_shared<MonsterConfig>()));
  const auto at = [&](int level) { return Utils::GetStats(CharacterId(1, 1), level, configs); };
  EXPECT_EQ(at(3).FindStats(StatsType::Hp)->BakedFloatValue(), 340);
  EXPECT_EQ(at(4).FindStats(StatsType::Hp), nullptr);
  // Move speed comes from the constant row, so it is there even for a level that has no row.
  EXPECT_EQ(at(4).FindStats(StatsType::MoveSpeed)->BakedFloatValue(), 6);
  // An unknown character gives a container without the stat and does not throw.
  EXPECT_EQ(Utils::GetStats(CharacterId(9, 9), 1, configs).FindStats(StatsType::MoveSpeed), nullptr);
}
