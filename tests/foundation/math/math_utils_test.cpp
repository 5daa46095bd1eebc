/*
 * Pins down range wrapping, rescaling and the choice of the nearest equal angle.
 */
#include "foundation/math/math_utils.h"

#include <gtest/gtest.h>

namespace {

TEST(MathUtils, WrapsIntoARange) {
  EXPECT_FLOAT_EQ(MathUtils::FloatMod(-0.5f, 2), 1.5f);
  // The range is 5 wide, so 11 - 5 - 5 = 1.
  EXPECT_FLOAT_EQ(MathUtils::Normalize(11, -2, 3), 1);
  EXPECT_FLOAT_EQ(MathUtils::NormalizeRange(3, 2, 4, 10, 20), 15);
  EXPECT_EQ(MathUtils::IntMultSqrt2(-3), -4);
}

TEST(MathUtils, FindsTheNearestEqualAngle) {
  using MathUtils::TWO_PI;
  EXPECT_NEAR(MathUtils::MinAngle(0.1f, TWO_PI - 0.1f), -0.1f, 1e-5f);
  // Staying near the first angle may mean passing a full turn.
  EXPECT_NEAR(MathUtils::MinAngle(TWO_PI - 0.1f, 0.1f), TWO_PI + 0.1f, 1e-5f);
  EXPECT_NEAR(MathUtils::MinAngle(1, 2 + 3 * TWO_PI), 2, 1e-5f);
}

}  // namespace
