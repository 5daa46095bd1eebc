/*
 * Walks a smooth path in equal steps of its length and checks that it moves evenly, bends gently
 * and meets its points. Paths of no, one or repeated points are covered too.
 */
#include "engine/math/smooth_path.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(SmoothPath, PassesItsPointsEvenlyAndWithoutCorners) {
  const std::vector<glm::vec2> points{{0, 0}, {0.3f, 0.7f}, {1, 1}, {1, -2}};
  const SmoothPath path(points);
  constexpr int steps = 1000;
  const float step = path.Length() / steps;
  std::vector<float> nearest(points.size(), 1);
  glm::vec2 last = path.PointAt(0), lastWay{0};
  for (int i = 1; i <= steps; ++i) {
    const glm::vec2 point = path.PointAt(static_cast<float>(i) * step);
    const glm::vec2 way = point - last;
    EXPECT_NEAR(glm::length(way), step, step * 0.01f) << i;
    if (i > 1) {
      // For two ways of one step each, 0.97 is the cosine of about 14 degrees, the sharpest turn
      // allowed.
      EXPECT_GT(glm::dot(way, lastWay), step * step * 0.97f) << i;
    }
    for (std::size_t k = 0; k < points.size(); ++k) {
      nearest[k] = std::min(nearest[k], glm::distance(point, points[k]));
    }
    last = point;
    lastWay = way;
  }
  // The walk starts one step past the first point, which is therefore checked by the lookup below.
  for (std::size_t k = 1; k < points.size(); ++k) EXPECT_LE(nearest[k], step) << k;
  EXPECT_EQ(path.PointAt(-1), points.front());
  EXPECT_EQ(path.PointAt(path.Length() + 1), points.back());
}

TEST(SmoothPath, TakesAnyNumberOfPoints) {
  EXPECT_EQ(SmoothPath({}).PointAt(1), glm::vec2(0, 0));
  EXPECT_EQ(SmoothPath({{2, 3}}).PointAt(1), glm::vec2(2, 3));
  // The repeated point adds no length, so half of 5 lies at (1.5, 2).
  const SmoothPath line({{0, 0}, {0, 0}, {3, 4}});
  EXPECT_FLOAT_EQ(line.Length(), 5);
  EXPECT_LT(glm::distance(line.PointAt(2.5f), glm::vec2(1.5f, 2)), 1e-5f);
}

}  // namespace
}  // namespace Engine
