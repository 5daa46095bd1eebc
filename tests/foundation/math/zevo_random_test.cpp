/*
 * Pins the generator to known draws, so that a seed keeps giving the same sequence, and tries
 * ranges wider than an int can measure.
 */
#include "foundation/math/zevo_random.h"

#include <gtest/gtest.h>

namespace {

TEST(ZEVORandom, EqualSeedsGiveTheKnownDraws) {
  for (const auto& [seed, first, second] : {std::tuple(0, 1559595546, 1755192844),
                                            {42, 1434747710, 302596119},
                                            {5, 726643700, 610783965},
                                            {-5, 726643700, 610783965}}) {
    ZEVORandom random(seed);
    EXPECT_EQ(random.NextInt(), first);
    EXPECT_EQ(random.NextInt(), second);
    // 5 and -5 draw alike, but the seed is returned with its sign.
    EXPECT_EQ(random.Seed(), seed);
  }
}

TEST(ZEVORandom, RangesHoldAtTheirWidest) {
  // INT_MIN has no positive counterpart in an int, so taking its magnitude needs care.
  ZEVORandom random(INT_MIN);
  bool negative = false, positive = false;
  for (int i = 0; i < 1000; ++i) {
    // The upper bound is exclusive: -1, 0 or 1.
    const int small = random.Range(-1, 2);
    EXPECT_TRUE(small >= -1 && small < 2);
    (random.Range(INT_MIN, INT_MAX) < 0 ? negative : positive) = true;
    const float wide = random.RangeFloat(-3e9f, 3e9f);
    EXPECT_TRUE(wide >= -3e9f && wide <= 3e9f);
  }
  EXPECT_TRUE(negative && positive);
}

}  // namespace
