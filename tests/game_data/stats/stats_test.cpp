/*
 * Checks how a stat turns its base value and its modifiers into a baked value, and what weights
 * mean as levels and numbers. A stat is made in float, integer or boolean mode and refuses access
 * in another mode. AddModifier returns a handle, and RemoveModifier needs that handle to take back
 * just that one modifier. The last two tests cover fixed stats and the weight levels.
 */
#include "game_data/stats/stats.h"

#include <gtest/gtest.h>

#include "game_data/stats/fixed_stats.h"
#include "support/message_of.h"

using enum StatsModifierOperator;

TEST(StatsTest, PercentagesCountTheBaseAloneAndIntegersCutEachAddition) {
  struct Case {
    int base;
    std::vector<std::pair<StatsModifierOperator, float>> modifiers;
    float bakedFloat;
    int bakedInt;
  };
  // Both percentages are taken of the base: 100 + 10 + 10 + 20 = 140, whatever their order. An
  // integer stat cuts each addition by itself, so 1.9 twice adds 1 twice and gives 12, and -0.5
  // twice changes nothing. Beyond the largest int it stays at that value instead of overflowing.
  const Case cases[] = {
      {100, {{Percentage, 0.1f}, {Addition, 20}, {Percentage, 0.1f}}, 140, 140},
      {10, {{Addition, 1.9f}, {Addition, 1.9f}}, 13.8f, 12},
      {10, {{Addition, -0.5f}, {Addition, -0.5f}}, 9, 10},
      {7, {{Percentage, 0.15f}}, 8.05f, 8},
      {std::numeric_limits<int>::max(), {{Addition, 5}}, 2147483648.0f, std::numeric_limits<int>::max()},
  };
  for (const Case& c : cases) {
    // The same modifiers go to a float stat and an integer stat, because the two differ in when
    // they cut.
    Stats real = Stats::FloatStats(StatsType::Atk, static_cast<float>(c.base));
    Stats whole = Stats::IntStats(StatsType::Aether, c.base);
    for (const auto& [modifierOperator, value] : c.modifiers) {
      real.AddModifier(modifierOperator, value);
      whole.AddModifier(modifierOperator, value);
    }
    EXPECT_FLOAT_EQ(real.BakedFloatValue(), c.bakedFloat);
    EXPECT_EQ(whole.BakedIntValue(), c.bakedInt);
  }
}

TEST(StatsTest, AModifierIsTakenBackByWhoeverMadeIt) {
  // The third argument is the floor, 2.1, which is itself cut to 2. Both modifiers together would
  // leave 6 * 0.1 = 0.6.
  Stats speed = Stats::FloatStats(StatsType::MoveSpeed, 6, 6 * 0.35f);
  const auto first = speed.AddModifier(Percentage, -0.45f);
  const auto second = speed.AddModifier(Percentage, -0.45f);
  EXPECT_EQ(speed.BakedFloatValue(), 2);  // its floor
  EXPECT_TRUE(speed.RemoveModifier(first));
  // A handle works once. Using it again must not touch the other modifier, which has the same
  // value.
  EXPECT_FALSE(speed.RemoveModifier(first));
  EXPECT_EQ(speed.ShowModifierCount(), 1);
  EXPECT_FLOAT_EQ(speed.BakedFloatValue(), 3.3f);
  // A new base keeps the modifiers: 10 * 0.55 = 5.5, still 0.55 of the base.
  speed.SetBaseFloatValue(10);
  EXPECT_FLOAT_EQ(speed.BakedFloatValueToBaseFloatValueRatio(), 0.55f);
}

TEST(StatsTest, AValueIsReachedInItsOwnModeOnly) {
  Stats whole = Stats::IntStats(StatsType::Immune, 0);
  Stats flag = Stats::BoolStats(StatsType::Vanish, false);
  // The message names the mode that the stat is in, not the one that was asked for.
  EXPECT_EQ(MessageOf([&] { whole.BakedFloatValue(); }), "Int mode");
  EXPECT_EQ(MessageOf([&] { flag.SetBaseIntValue(1); }), "Bool mode");
  EXPECT_EQ(MessageOf([&] { flag.AddModifier(Addition, 1); }), "Boolean mode");
  EXPECT_EQ(MessageOf([&] { whole.AddModifier(static_cast<StatsModifierOperator>(7), 1); }),
            "Missing logic to handle operator of 7");
  // The unknown operator was refused before anything was stored.
  EXPECT_EQ(whole.ShowModifierCount(), 0);
}

TEST(StatsTest, AFixedCharacterHasTwoWeights) {
  using enum WeightLevel;
  const Stats::CharacterStats stats({Medium, Heavy, Super}, true);
  // The first level given comes back as the knockback weight and the third as the knockdown
  // weight. The ragdoll weight is Light, which is none of the three.
  EXPECT_EQ(stats.GetFinalStats(StatsType::KnockbackWeight), Medium);
  EXPECT_EQ(stats.GetFinalStats(StatsType::KnockdownWeight), Super);
  EXPECT_EQ(stats.GetFinalStats(StatsType::RagdollWeight), Light);
}

TEST(WeightLevelTest, AWeightIsTheHeaviestLevelThatItReaches) {
  // A weight between two levels counts as the lower one, so 250 is still Medium. Below the lowest
  // it stays Light, and a very large weight is Ultimate.
  const std::pair<float, WeightLevel> cases[] = {
      {-1.0f, WeightLevel::Light},    {99.99f, WeightLevel::Light},  {120.0f, WeightLevel::Light_2},
      {129.9f, WeightLevel::Light_2}, {250.0f, WeightLevel::Medium}, {1000.0f, WeightLevel::Ultimate}};
  for (const auto& [weight, level] : cases) EXPECT_EQ(WeightLevelMethods::From(weight), level) << weight;

  using WeightLevelMethods::IsEffectiveAgainst;
  EXPECT_TRUE(IsEffectiveAgainst(WeightLevel::Heavy, WeightLevel::Medium));
  // An equal weight has no effect; it takes a heavier one.
  EXPECT_FALSE(IsEffectiveAgainst(WeightLevel::Medium, WeightLevel::Medium));
  // Each level of difference is worth 100, and a negative difference gives 0 instead of a negative
  // value.
  EXPECT_EQ(WeightLevelMethods::ConvertDeltaLevelToDeltaValue(3), 300);
  EXPECT_EQ(WeightLevelMethods::ConvertDeltaLevelToDeltaValue(-1), 0);
}
