/*
 * Fills outlines on a small canvas and reads single pixels back to check coverage, winding, mixing
 * of colours and clipping. The fixture clears the canvas to opaque black, and its readers finish
 * pending work before they look at a pixel. Tests can therefore fill, read and fill again, each
 * fill lying over the earlier ones. The last test clears to a larger size to compare whole blocks
 * of rows.
 */
#include "engine/rendering/canvas.h"

#include <gtest/gtest.h>

#include <limits>

namespace Engine {
namespace {

class CanvasTest : public testing::Test {
 protected:
  CanvasTest() { canvas.Clear(100, 20); }

  std::uint32_t At(int x, int y) {
    canvas.Finish();
    return canvas.Pixels()[static_cast<std::size_t>(y * canvas.Width() + x)];
  }
  // Blue is the lowest byte; on black, it tells how much white has arrived.
  int BlueAt(int x, int y) { return static_cast<int>(At(x, y) & 0xFF); }

  static std::vector<glm::vec2> Box(const glm::vec2& low, const glm::vec2& high) {
    return {low, {high.x, low.y}, high, {low.x, high.y}};
  }

  Canvas canvas;
};

TEST_F(CanvasTest, EdgesCoverPartsOfPixels) {
  canvas.Fill(Box({10.25f, 5}, {90, 9.5f}), Color::WHITE);
  EXPECT_EQ(At(9, 7), 0xFF000000u);
  // Pixel 10 spans 10 to 11 and is covered from 10.25 on: 0.75 * 255 is about 191.
  EXPECT_NEAR(BlueAt(10, 7), 191, 2);
  EXPECT_EQ(At(11, 7), 0xFFFFFFFFu);
  EXPECT_EQ(At(89, 7), 0xFFFFFFFFu);
  EXPECT_EQ(At(90, 7), 0xFF000000u);
  EXPECT_NEAR(BlueAt(50, 9), 127, 2);
  EXPECT_EQ(At(50, 10), 0xFF000000u);
}

TEST_F(CanvasTest, WhatIsWoundAroundIsFilledOnceAndHolesStayOpen) {
  std::vector<glm::vec2> twice = Box({10, 2}, {30, 12});
  const std::vector<glm::vec2> inner = Box({20, 5}, {40, 15});
  // Each box returns to its first corner, so the line linking the two is walked there and back and
  // encloses nothing.
  twice.push_back(twice.front());
  twice.insert(twice.end(), inner.begin(), inner.end());
  twice.push_back(inner.front());
  canvas.Fill(twice, Color{1, 1, 1, 0.5f});
  // Half clear white would be brighter here if the overlap were painted twice.
  EXPECT_EQ(BlueAt(25, 8), BlueAt(15, 8));
  EXPECT_EQ(BlueAt(35, 8), BlueAt(15, 8));

  std::vector<glm::vec2> ring = Box({50, 0}, {70, 20});
  ring.push_back(ring.front());
  // The inner box runs against the outer one, so the windings cancel to 0 within it.
  for (const glm::vec2 point : {glm::vec2(55, 5), glm::vec2(55, 15), glm::vec2(65, 15), glm::vec2(65, 5)}) {
    ring.push_back(point);
  }
  ring.emplace_back(55, 5);
  canvas.Fill(ring, Color::WHITE);
  EXPECT_EQ(BlueAt(60, 10), 0);
  EXPECT_EQ(BlueAt(52, 10), 255);
  EXPECT_EQ(BlueAt(68, 10), 255);
}

TEST_F(CanvasTest, ColoursMixWithWhatLiesBelowAndPassIntoEachOtherDownwards) {
  canvas.Fill(Box({0, 0}, {100, 20}), {Color::BLACK, Color::WHITE});
  EXPECT_LT(BlueAt(0, 0), 10);
  // The middle of row 10 lies at 10.5 / 20 of the way down: 0.525 * 255 is about 134.
  EXPECT_NEAR(BlueAt(99, 10), 134, 3);
  EXPECT_GT(BlueAt(50, 19), 245);
  canvas.Fill(Box({0, 0}, {100, 20}), Color{1, 0, 0, 0.5f});
  EXPECT_NEAR(BlueAt(50, 19), 124, 3);
}

TEST_F(CanvasTest, WhatLiesBeyondItsEdgesIsCutOff) {
  canvas.Fill(Box({-1000, -1000}, {1000, 10}), Color::WHITE);
  for (const int x : {0, 50, 99}) {
    EXPECT_EQ(BlueAt(x, 0), 255);
    EXPECT_EQ(BlueAt(x, 9), 255);
    EXPECT_EQ(BlueAt(x, 10), 0);
  }
  canvas.Fill(std::vector<glm::vec2>{{60, 12}, {60, 1e12f}, {90, 2e12f}, {90, 12}}, Color::WHITE);
  EXPECT_EQ(BlueAt(59, 19), 0);
  EXPECT_EQ(BlueAt(75, 19), 255);
  const float unknown = std::numeric_limits<float>::quiet_NaN();
  canvas.Fill(std::vector<glm::vec2>{{0, unknown}, {50, 20}, {unknown, 0}}, Color::WHITE);
  canvas.Fill(Box({200, 0}, {300, 20}), Color::WHITE);
  EXPECT_EQ(BlueAt(50, 15), 0);
}

TEST_F(CanvasTest, NoPlaceIsTooFarAway) {
  // Close to the largest float, so that the distance between two such places overflows to
  // infinity.
  constexpr float FAR = 3e38f;
  canvas.Fill(Box({50, -FAR}, {FAR, FAR}), Color::WHITE);
  EXPECT_EQ(BlueAt(49, 10), 0);
  EXPECT_EQ(BlueAt(50, 10), 255);
  canvas.Fill(std::vector<glm::vec2>{{-FAR, -FAR}, {FAR, -FAR}, {FAR, FAR}}, Color::RED);
  EXPECT_EQ(At(99, 0), 0xFFFF0000u);
}

// Rows are painted side by side; nothing shows where one share of them ends.
TEST_F(CanvasTest, WhatIsFilledLooksTheSameInEveryRow) {
  // The second figure starts 777 rows below the first, which keeps the two apart and ends at row
  // 1477, within the height.
  constexpr int WIDTH = 2000, HEIGHT = 1500, LOWER = 777, ROWS = 700;
  canvas.Clear(WIDTH, HEIGHT);
  for (const float top : {0, LOWER}) {
    const std::vector<glm::vec2> leaning{
        {10, top + 3.5f}, {900, top + 50}, {990, top + ROWS}, {200, top + 600}};
    canvas.Fill(leaning, {Color::WHITE, Color{0, 0, 1, 0.25f}});
  }
  canvas.Finish();
  const auto upper = canvas.Pixels().begin(), lower = upper + LOWER * WIDTH;
  EXPECT_TRUE(std::equal(upper, upper + ROWS * WIDTH, lower));
  EXPECT_GT(BlueAt(500, 300), 100);
}

}  // namespace
}  // namespace Engine
