/*
 * Checks how a scene file is loaded over several frames: its progress, the moment at which its
 * objects appear, and what happens if it is broken or overtaken by another scene. With a loading
 * time of zero the work is split evenly over the frames, so the tests can count them.
 */
#include <gmock/gmock.h>

#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Loads one piece a frame.
class SceneLoadingTest : public ApplicationTest {
 protected:
  SceneLoadingTest() {
    app->SetLoadingTime(0);
    WriteAsset("Scenes/Large.scene", "[{'name': 'first'}, {'name': 'second'}]");
    WriteAsset("Scenes/Broken.scene", "[{'name': 'first'}, {'layer': 'Nowhere'}]");
    WriteAsset("Scenes/Small.scene", "[]");
  }

  SceneManager& scenes = SceneManager::Current();
};

TEST_F(SceneLoadingTest, IsSpreadOverFramesAndComesAsAWhole) {
  const auto load = scenes.LoadAsync("Large", SceneMode::Single);
  // Three frames of work take the progress to 0.9 in steps of 0.3, and the fourth puts all objects
  // in place together.
  for (const float progress : {0.3f, 0.6f, 0.9f}) {
    RunFrames(1);
    EXPECT_FLOAT_EQ(load->Progress(), progress);
    EXPECT_EQ(scenes.FindObject("first"), nullptr);
  }
  RunFrames(1, 0.1);
  EXPECT_TRUE(load->IsDone());
  EXPECT_NE(scenes.FindObject("second"), nullptr);
  RunFrames(2, 0.1);
  // The frame that brought the scene counts as well: 0.1 + 2 * 0.1 = 0.3.
  EXPECT_NEAR(scenes.SecondsSinceLoad(), 0.3f, 1e-6f);
}

TEST_F(SceneLoadingTest, ABrokenFileSettlesTheLoadAndIsToldOnce) {
  auto load = scenes.LoadAsync("Broken", SceneMode::Single);
  RunFrames(3);
  EXPECT_TRUE(load->IsDone());
  EXPECT_THROW(load->ThrowIfFailed(), Exception);
  load = nullptr;
  EXPECT_THAT(TakeLog(), ElementsAre());

  // Nobody keeps this load or asks for its failure, so the failure goes to the log instead.
  scenes.LoadAsync("Broken", SceneMode::Additive);
  RunFrames(5);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("There is no layer 'Nowhere'")));
}

TEST_F(SceneLoadingTest, WhatIsStillOnItsWayDoesntComeBesideALaterScene) {
  const auto overtaken = scenes.LoadAsync("Large", SceneMode::Additive);
  RunFrames(1);
  scenes.Load("Small");
  RunFrames(5);
  // The overtaken load is settled, so whoever waits for it doesn't wait forever, but it brings no
  // objects.
  EXPECT_TRUE(overtaken->IsDone());
  EXPECT_EQ(scenes.FindObject("first"), nullptr);
}

}  // namespace
}  // namespace Engine
