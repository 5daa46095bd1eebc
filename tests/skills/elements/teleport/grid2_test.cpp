/*
 * Tests how a grid of cells around a target yields the next place to teleport to. The place must
 * be clear of the last two and inside the stage bounds. ObtainFirstTime is called first and is
 * handed the place left behind; Obtain then needs the target alone.
 */
#include "skills/elements/teleport/grid2.h"

#include <gtest/gtest.h>

#include "support/application_test.h"

namespace {

using Skills::Grid2;

class Grid2Test : public ApplicationTest {};

TEST_F(Grid2Test, PicksCellsAwayFromTheLastTwoPlaces) {
  Grid2 grid({.width = 6, .height = 3, .mostLeft = -10, .mostRight = 10, .blacklistRadius = 1.5f});
  const glm::vec2 target{4, 1};
  glm::vec2 before{4, 1};
  glm::vec2 last = grid.ObtainFirstTime(target, before).value();
  EXPECT_GE(glm::distance(last, before), 1.5f);
  // Accepted cells are 6 / 3 = 2 apart in x and 1 apart in y, centred on (4, 1).
  for (int i = 0; i < 100; ++i) {
    const glm::vec2 next = grid.Obtain(target).value();
    EXPECT_GE(glm::distance(next, last), 1.5f);
    EXPECT_GE(glm::distance(next, before), 1.5f);
    EXPECT_TRUE(next.x == 2 || next.x == 4 || next.x == 6) << next.x;
    EXPECT_TRUE(next.y == 0 || next.y == 1 || next.y == 2) << next.y;
    before = std::exchange(last, next);
  }
}

TEST_F(Grid2Test, StaysOnTheStage) {
  const auto pickAt = [](float x) {
    Grid2 grid(
        {.rowCount = 1, .columnCount = 1, .relativePosOfCenter = {0, 2}, .mostLeft = -5, .mostRight = 5});
    return grid.ObtainFirstTime({x, 0}, {0, 0});
  };
  EXPECT_EQ(pickAt(1), glm::vec2(1, 2));
  // -9 lies beyond the bound; the cell ends 1.5 inside it, at -5 + 1.5 = -3.5.
  EXPECT_EQ(pickAt(-9), glm::vec2(-3.5f, 2));
  EXPECT_EQ(pickAt(9), glm::vec2(3.5f, 2));
}

TEST_F(Grid2Test, HasNothingWithoutAFreeCell) {
  Grid2 grid({.mostLeft = -5, .mostRight = 5, .blacklistRadius = 9});
  EXPECT_EQ(grid.ObtainFirstTime({0, 0}, {0, 0}), std::nullopt);
}

}  // namespace
