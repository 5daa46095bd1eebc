/*
 * Checks that float channels are clamped, then cut rather than rounded: 0.5 * 255 = 127.5 becomes
 * 127.
 */
#include "engine/math/color.h"

#include <gtest/gtest.h>

#include <cmath>

namespace Engine {
namespace {

TEST(Color, ChannelsAreClampedAndCut) {
  EXPECT_EQ(Color32(Color{0.5f, 1.5f, -1, 0.999f}), Color32(127, 255, 0, 254));
  EXPECT_EQ(Color32(Color{NAN, INFINITY, -INFINITY, 1}), Color32(0, 255, 0, 255));
}

}  // namespace
}  // namespace Engine
