/*
 * Checks the values of a curve at, between and beyond its keys, including no key, a single one and
 * unordered ones.
 */
#include "engine/math/curve.h"

#include <gtest/gtest.h>

#include <cmath>

namespace Engine {
namespace {

TEST(Curve, RunsThroughItsKeys) {
  EXPECT_EQ(Curve().Evaluate(3), 0);
  EXPECT_EQ((Curve{.keys = {{1, 5}}}).Evaluate(-9), 5);

  const Curve smooth{.keys = {{0, 0}, {2, 4}, {2, 10}, {3, 10}}};
  // At a quarter of the way, flat keys give 3 * 0.25² - 2 * 0.25³ = 0.15625 of the rise.
  EXPECT_FLOAT_EQ(smooth.Evaluate(0.5f), 4 * 0.15625f);
  EXPECT_FLOAT_EQ(smooth.Evaluate(1), 2);
  // Two keys share the time 2, and the later one counts from there on.
  EXPECT_FLOAT_EQ(smooth.Evaluate(2), 10);
  EXPECT_FLOAT_EQ(smooth.Evaluate(2.5f), 10);

  const Curve line = Curve::Linear(1, 10, 3, 20);
  for (const float time : {1.0f, 1.3f, 2.0f, 2.9f, 3.0f}) EXPECT_FLOAT_EQ(line.Evaluate(time), 5 + 5 * time);
}

TEST(Curve, GoesOnByItsWrapModes) {
  Curve curve = Curve::Linear(1, 1, 3, 3);
  EXPECT_FLOAT_EQ(curve.Evaluate(0), 1);
  EXPECT_FLOAT_EQ(curve.Evaluate(9), 3);

  curve.preWrapMode = WrapMode::Loop;
  curve.postWrapMode = WrapMode::PingPong;
  EXPECT_FLOAT_EQ(curve.Evaluate(0.5f), 2.5f);
  EXPECT_FLOAT_EQ(curve.Evaluate(3), 3);
  // The keys span 1 to 3. Going back from 3, 3.5 mirrors to 2.5; 5.5 has turned again at 5 and
  // reads 1.5.
  EXPECT_FLOAT_EQ(curve.Evaluate(3.5f), 2.5f);
  EXPECT_FLOAT_EQ(curve.Evaluate(5.5f), 1.5f);
}

// Keys come from files, in any order.
TEST(Curve, StaysFiniteWithUnorderedKeys) {
  for (const WrapMode mode : {WrapMode::Clamp, WrapMode::Loop, WrapMode::PingPong}) {
    const Curve curve{
        .keys = {{5, 1}, {0, 2}, {3, 3}, {3, 4}, {1, 5}}, .preWrapMode = mode, .postWrapMode = mode};
    for (float time = -3; time < 9; time += 0.25f) EXPECT_TRUE(std::isfinite(curve.Evaluate(time))) << time;
  }
}

}  // namespace
}  // namespace Engine
