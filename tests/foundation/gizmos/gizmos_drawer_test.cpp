/*
 * Draws shapes through the GizmosDrawer singleton into an Engine::Drawing and examines the lines
 * that result. Show files a request with a lifetime, Update_ colours the shapes and lets their
 * time run, and Draw outlines what is still requested. Lines reduces a drawing to short texts such
 * as y2 or x4, so that a test can compare positions.
 */
#include "foundation/gizmos/gizmos_drawer.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace {

using namespace Utils::Gizmos;
using Engine::Color;
using testing::ElementsAre, testing::IsEmpty;

class GizmosTest : public ApplicationTest {
 protected:
  // Nothing is drawn while this switch is off.
  GizmosTest() { *GizmosDrawer::isShown = true; }

  static std::shared_ptr<SphereShape> Sphere(float seconds) {
    return std::make_shared<SphereShape>(1.0f, glm::vec3(0), Color::GREEN, seconds);
  }
  static Engine::Drawing Drawn() {
    Engine::Drawing drawing;
    GizmosDrawer::Instance().Draw(drawing);
    return drawing;
  }
  // Where the lines lie, the flat ones by their height and the upright ones by their x.
  static std::vector<std::string> Lines() {
    const Engine::Drawing drawing = Drawn();
    std::vector<std::string> lines;
    for (const Engine::Drawing::Piece& piece : drawing.Pieces()) {
      // Start values beyond the shapes used here, so that the first point replaces both corners.
      // Points have to lie within 1000 of the origin.
      glm::vec3 low(1000), high(-1000);
      for (const glm::vec3& point : drawing.Outline(piece)) {
        low = glm::min(low, point);
        high = glm::max(high, point);
      }
      const glm::vec3 middle = (low + high) / 2.0f;
      // Wider than high counts as flat: a line from (0, 2) to (6, 2) has its middle at (3, 2) and
      // becomes y2. The sign is dropped, so -2 and 2 read alike.
      const bool isFlat = high.x - low.x > high.y - low.y;
      lines.push_back(fmt::format("{}{:.0f}", isFlat ? "y" : "x", std::abs(isFlat ? middle.y : middle.x)));
    }
    return lines;
  }
};

TEST_F(GizmosTest, DrawsTheEdgesOfEachShape) {
  // Two rows and three columns on an area of 6 by 4 give steps of 2 both ways, which takes 3 flat
  // and 4 upright lines.
  Show(std::make_shared<GridShape>(Color::RED, glm::vec3(0), glm::vec2(6, 4), glm::ivec2(2, 3)), 1);
  EXPECT_THAT(Lines(), ElementsAre("y0", "y2", "y4", "x0", "x2", "x4", "x6"));
}

TEST_F(GizmosTest, AConeIsCutIntoBoxesAndOneWithoutAnyIsNothing) {
  const auto cone = [](int count) {
    return std::make_shared<ConeShape>(1.0f, 3.0f, 4.0f, count, glm::vec2(0), glm::quat(1, 0, 0, 0),
                                       Color::RED);
  };
  constexpr int EDGES = 12;
  Show(cone(0), 1);
  EXPECT_THAT(Lines(), IsEmpty());
  // The empty cone is still requested but adds no lines, so the total is two boxes of 12 edges.
  Show(cone(2), 1);
  EXPECT_EQ(Lines().size(), 2u * EDGES);
}

TEST_F(GizmosTest, AShapeLastsAsLongAsItIsWanted) {
  GizmosDrawer& drawer = GizmosDrawer::Instance();
  const auto sphere = Sphere(0.7f);
  Show(sphere, 0.7f);
  // A null shape is ignored and files no request.
  drawer.AddRequest(nullptr);
  EXPECT_EQ(drawer.Requests().size(), 1u);
  EXPECT_THAT(Lines(), IsEmpty()) << "it has no colour yet";
  drawer.Update_(0.5f);
  EXPECT_EQ(sphere->GetColor(), Color::GREEN);
  EXPECT_EQ(Lines().size(), 3u);
  // 0.5 + 0.3 exceeds the 0.7 s that were asked for, so the request is dropped.
  drawer.Update_(0.3f);
  EXPECT_EQ(sphere->GetColor(), Color::GREEN);
  EXPECT_THAT(drawer.Requests(), IsEmpty());

  // What is asked for in every frame doesn't pile up.
  for (int frame = 0; frame < 60; ++frame) {
    Show(Sphere(0.1f), 0.1f);
    RunFrames(1);
  }
  EXPECT_LE(drawer.Requests().size(), 7u);
  *GizmosDrawer::isShown = false;
  EXPECT_THAT(Lines(), IsEmpty());
}

TEST_F(GizmosTest, EachSceneBeginsWithoutShapes) {
  // 100 s can't run out here, so the empty list comes from the new drawer that Instance() gives
  // after the destruction.
  Show(Sphere(100), 100);
  Engine::DestroyImmediate(GizmosDrawer::Instance().Object());
  EXPECT_THAT(GizmosDrawer::Instance().Requests(), IsEmpty());
}

}  // namespace
