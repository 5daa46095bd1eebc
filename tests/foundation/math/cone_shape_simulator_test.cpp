/*
 * Checks the row of rectangles that approximates a cone.
 */
#include "foundation/math/cone_shape_simulator.h"

#include <gtest/gtest.h>

TEST(ConeShapeSimulatorTest, TilesAConeWithWideningRectangles) {
  const auto rects = ConeShapeSimulator(1, 3, 4, 4, {0, 1}, {2, 0}).CreateRects();
  ASSERT_EQ(rects.size(), 4u);
  for (std::size_t i = 0; i < rects.size(); ++i) {
    const auto step = static_cast<float>(i);
    // Centres rise through 0.5, 1.5, 2.5 and 3.5 while widths grow 1, 1.5, 2, 2.5. A negative
    // count gives none.
    EXPECT_EQ(rects[i].worldPosOfCenter, glm::vec2(2, 0.5f + step));
    EXPECT_EQ(rects[i].size, glm::vec2(1, 1 + step / 2));
  }
  EXPECT_TRUE(ConeShapeSimulator(1, 3, 4, -1, {1, 0}, {0, 0}).CreateRects().empty());
}
