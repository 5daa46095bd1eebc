/*
 * Checks a background that trails the main camera and can repeat itself in tiles. Each test moves
 * the camera, runs a frame and reads the resulting places. The offset sets where the background
 * starts, and the rate sets how much of the camera's movement it shares.
 */
#include "foundation/scene/camera_follower.h"

#include "support/application_test.h"

namespace {

// A view of 20 units by 10.
struct CameraFollowerTest : ApplicationTest {
  CameraFollowerTest() {
    Engine::Screen::Current().width = 1000;
    Engine::Screen::Current().height = 500;
    eye.tag = "MainCamera";
    eye.transform.SetLocalPosition({0, 3, -10});
    eye.Add<Engine::Camera>().height = 10;
    follower.offset = {1, 2, 10};
  }

  void MoveCamera(const glm::vec3& move) {
    eye.transform.SetLocalPosition(eye.transform.LocalPosition() + move);
    RunFrames(1);
  }
  glm::vec3 Place() const { return background.transform.Position(); }
  // Listed in child order rather than from left to right, so the results show which tile was
  // moved.
  std::vector<float> TilePlaces() const {
    std::vector<float> places;
    for (std::size_t i = 0; i < background.ChildCount(); ++i) {
      places.push_back(std::round(background.Child(i).transform.Position().x));
    }
    return places;
  }

  Engine::SceneObject& eye = Engine::NewObject("Camera");
  Engine::SceneObject& background = Engine::NewObject("Background");
  CameraFollower& follower = background.Add<CameraFollower>();
};

TEST_F(CameraFollowerTest, FallsBehindButNeverMovesUp) {
  RunFrames(1);
  EXPECT_EQ(Place(), glm::vec3(1, 5, 0));
  MoveCamera({10, 4, -10});
  // The camera moved 10 along x and -10 along z, and the background 9 of each: a rate of 0.9. The
  // camera's rise of 4 is ignored.
  EXPECT_EQ(Place(), glm::vec3(10, 5, -9));
  follower.rate = 1;
  MoveCamera({10, 0, 0});
  EXPECT_EQ(Place(), glm::vec3(20, 5, -9));

  follower.offset.y += 3;
  RunFrames(2);
  // Height does follow a change of offset: 5 + 3 = 8.
  EXPECT_EQ(Place(), glm::vec3(20, 8, -9));
}

TEST_F(CameraFollowerTest, ItsTilesHaveNoEnd) {
  WriteAsset("Hills.template", R"({"name": "Hills"})");
  follower.tilePrefab = Engine::Resources::Current().Require<Engine::Template>("Hills");
  follower.infiniteScrolling = true;
  follower.offset = {0, 0, 0};
  follower.rate = 0;
  RunFrames(1);
  EXPECT_EQ(background.Child(2).name, "Hills3");
  EXPECT_EQ(TilePlaces(), (std::vector<float>{-20, 0, 20}));

  MoveCamera({25, 0, 0});
  // The view is 20 wide, so the tile left behind at -20 jumps three widths, 60, to 40.
  EXPECT_EQ(TilePlaces(), (std::vector<float>{40, 0, 20}));
  MoveCamera({-30, 0, 0});
  // Going back, two tiles jump at once: 40 to -20 and 20 to -40.
  EXPECT_EQ(TilePlaces(), (std::vector<float>{-20, 0, -40}));
}

}  // namespace
