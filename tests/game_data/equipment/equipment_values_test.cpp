/*
 * Checks the numbers worked out from an item, its enhance level and the configs: main stat,
 * enhance price, sell price and shown value. The price functions take either a plain config with a
 * level or an owned item that carries its own. For an enhancement these differ: the first is given
 * the level to reach, the second prices the step after the current level.
 */
#include "game_data/equipment/equipment_values.h"

#include "support/equipment_test.h"

using namespace EquipmentUtils;

class EquipmentValuesTest : public EquipmentTest {};

TEST_F(EquipmentValuesTest, EnhancingRaisesTheMainStatUpToTheSlotsScale) {
  const EquipmentConfigId weapon = Item(EquipmentType::Weapon, 150);
  // Five levels add 150 to the stat, and level 12 counts as 10, where it has reached three times
  // its start.
  const std::pair<int, float> cases[] = {{0, 150.0f}, {5, 300.0f}, {10, 450.0f}, {12, 450.0f}};
  for (const auto& [level, expected] : cases)
    EXPECT_FLOAT_EQ(GetMainStatFinal(weapon, level, configs), expected);

  EquipmentCollectData owned(weapon, 1);
  owned.SetEnhanceLevel(9);
  EXPECT_FALSE(IsMaxEnhanceLevel(owned, configs));
  EXPECT_EQ(GetEnhanceEquipmentPrice(owned, configs), 100);
  owned.IncreaseEnhanceLevel();
  EXPECT_TRUE(IsMaxEnhanceLevel(owned, configs));
  EXPECT_EQ(GetSellPrice(owned, configs), 337);
}

TEST_F(EquipmentValuesTest, EachEnhanceStepCostsOnePartMore) {
  // Step 3 of a helmet costs 50, so step 1 costs 50 / 3 = 16.67, cut to 16, and step 2 costs 33.
  const std::tuple<EquipmentType, int, int> cases[] = {
      {EquipmentType::Weapon, 1, 10}, {EquipmentType::Weapon, 5, 50}, {EquipmentType::Weapon, 10, 100},
      {EquipmentType::Helmet, 1, 16}, {EquipmentType::Helmet, 2, 33}, {EquipmentType::Helmet, 3, 50},
      {EquipmentType::Helmet, -1, 0},
  };
  for (const auto& [type, level, price] : cases) {
    EXPECT_EQ(GetEnhanceEquipmentPrice(Item(type, 0), level, configs), price) << EnumText(type) << level;
  }
}

TEST_F(EquipmentValuesTest, TheLargestLevelStaysTheLargest) {
  EquipmentCollectData owned(Item(EquipmentType::Weapon, 150), 1);
  // One more than the largest int would overflow, so neither the increase nor the price of the
  // next step may simply add 1.
  owned.SetEnhanceLevel(std::numeric_limits<int>::max());
  owned.IncreaseEnhanceLevel();
  EXPECT_TRUE(IsMaxEnhanceLevel(owned, configs));
  EXPECT_GT(GetEnhanceEquipmentPrice(owned, configs), 0);
}

TEST_F(EquipmentValuesTest, ItemsWithoutRulesHaveNoValue) {
  // A missing rule throws instead of giving a price of 0, which would look like a real one.
  EXPECT_THROW(GetSellPrice(Item(EquipmentType::Pant, 1), 0, configs), Engine::KeyNotFoundException);
  EXPECT_THROW(GetEnhanceEquipmentPrice(Item(EquipmentType::Weapon, 1, {}, Rarity::Rare), 1, configs),
               Engine::KeyNotFoundException);
}

TEST_F(EquipmentValuesTest, ScalesAreShownInPercentAndNothingIsRoundedUp) {
  EXPECT_FLOAT_EQ(RoundStatValue(0.12345f, StatType::CriticalChanceScale), 12.34f);
  EXPECT_FLOAT_EQ(RoundStatValue(157.8f, StatType::Atk), 157);
  EXPECT_FLOAT_EQ(RoundStatValue(0.5f, StatType::ExpBonus), 0);
}
