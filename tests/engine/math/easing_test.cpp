/*
 * Checks the easing functions that EasingNamed looks up by name. Each takes a start, an end and
 * the share of the way that is done. One test compares samples along the way with known values,
 * the other holds a longer list of names to exact ends.
 */
#include "engine/math/easing.h"

#include <gtest/gtest.h>

#include "engine/core/exception.h"

namespace Engine {
namespace {

TEST(Easing, GoesFromStartToEndInItsOwnWay) {
  // The samples run from 0 to 1: EaseInQuad gives 0.25² = 0.0625 at a quarter, EaseOutQuad 1 -
  // 0.75² = 0.4375. Results below 0 or above 1 are meant, as the Back and Elastic rows swing
  // beyond their ends.
  const struct {
    const char* name;
    float quarter, half, threeQuarters;
  } cases[] = {
      {"EaseInQuad", 0.0625f, 0.25f, 0.5625f},
      {"EaseOutQuad", 0.4375f, 0.75f, 0.9375f},
      {"EaseInOutQuad", 0.125f, 0.5f, 0.875f},
      {"EaseInCubic", 0.015625f, 0.125f, 0.421875f},
      {"EaseOutQuart", 0.683594f, 0.9375f, 0.996094f},
      {"EaseInOutQuint", 0.015625f, 0.5f, 0.984375f},
      {"EaseInSine", 0.07612f, 0.292893f, 0.617317f},
      {"EaseOutExpo", 0.823223f, 0.96875f, 0.994476f},
      {"EaseInCirc", 0.031754f, 0.133975f, 0.338562f},
      {"Linear", 0.25f, 0.5f, 0.75f},
      {"EaseOutBounce", 0.472656f, 0.765625f, 0.972656f},
      {"EaseInBounce", 0.027344f, 0.234375f, 0.527344f},
      {"EaseInBack", -0.064137f, -0.087698f, 0.182590f},
      {"EaseInOutBack", -0.099682f, 0.5f, 1.099682f},
      {"EaseInBack2", -0.106011f, -0.199364f, 0.056966f},
      {"EaseOutElastic", 0.911612f, 1.015625f, 1.005524f},
  };
  for (const auto& each : cases) {
    const Easing easing = EasingNamed(each.name);
    EXPECT_NEAR(easing(0, 1, 0.25f), each.quarter, 1e-5f) << each.name;
    EXPECT_NEAR(easing(0, 1, 0.5f), each.half, 1e-5f) << each.name;
    EXPECT_NEAR(easing(0, 1, 0.75f), each.threeQuarters, 1e-5f) << each.name;
  }
  // Names are matched by case.
  EXPECT_THROW(EasingNamed("easeInQuad"), ArgumentException);
}

// What is moved by the difference from frame to frame must arrive exactly, without a jump at either end.
TEST(Easing, BeginsAndEndsExactly) {
  for (const char* const name :
       {"EaseInQuad",      "EaseOutQuad",      "EaseInOutQuad", "EaseInCubic",    "EaseOutCubic",
        "EaseInOutCubic",  "EaseInQuart",      "EaseOutQuart",  "EaseInOutQuart", "EaseInQuint",
        "EaseOutQuint",    "EaseInOutQuint",   "EaseInSine",    "EaseOutSine",    "EaseInOutSine",
        "EaseInExpo",      "EaseOutExpo",      "EaseInOutExpo", "EaseInCirc",     "EaseOutCirc",
        "EaseInOutCirc",   "Linear",           "Spring",        "EaseInBounce",   "EaseOutBounce",
        "EaseInOutBounce", "EaseInBack",       "EaseOutBack",   "EaseInOutBack",  "EaseInElastic",
        "EaseOutElastic",  "EaseInOutElastic", "EaseInBack2"}) {
    const Easing easing = EasingNamed(name);
    EXPECT_EQ(easing(0.1f, 90.3f, 0), 0.1f) << name;
    // Computing 0.1 + (90.3 - 0.1) in floats may miss 90.3 by a rounding step, hence the
    // comparison without tolerance.
    EXPECT_EQ(easing(0.1f, 90.3f, 1), 90.3f) << name;
    EXPECT_EQ(easing(0.1f, 90.3f, 1.5f), 90.3f) << name;
    // The tolerance leaves room for curves that are steep or not quite closed at an end:
    // EaseOutExpo comes only to 1 - 2^-10, about 0.999, just before it.
    EXPECT_NEAR(easing(0, 1, 1e-6f), 0, 2e-3f) << name;
    EXPECT_NEAR(easing(0, 1, 1 - 1e-6f), 1, 2e-3f) << name;
  }
}

}  // namespace
}  // namespace Engine
