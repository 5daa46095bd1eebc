/*
 * Runs a GameLoop at 60 steps per second inside a test application and compares the steps its
 * observers receive with the time on the engine's clock. Two counters share each loop, the first
 * registered before Start and the second after it, so a test can also see whether both are served
 * alike and in which order.
 */
#include "foundation/time/game_loop.h"

#include <gmock/gmock.h>

#include "engine/core/clock.h"
#include "foundation/scene/persistent_scene_object.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::StartsWith;

// Counts the step before it throws, so a failed call is counted too.
struct Counter final : SimTimeObserver {
  void OnSimTime(float dt) override {
    ++steps;
    time += dt;
    if (fails) throw Engine::Exception("broken");
  }
  int TakeSteps() { return std::exchange(steps, 0); }

  int steps = 0;
  float time = 0;
  bool fails = false;
};

class GameLoopTest : public ApplicationTest {
 protected:
  GameLoopTest() {
    loop->RegisterSimTimeObserver(first);
    loop->Start();
    loop->RegisterSimTimeObserver(second);
  }

  std::shared_ptr<GameLoop> loop = std::make_shared<GameLoop>("GameLoop", 60);
  const std::shared_ptr<Counter> first = std::make_shared<Counter>();
  const std::shared_ptr<Counter> second = std::make_shared<Counter>();
};

TEST_F(GameLoopTest, KeepsPaceWhateverTheFramesDo) {
  for (const double frame : {1.0 / 30, 1.0 / 144, 0.25, 0.001, 0.1}) RunFrames(7, frame);
  // Frames longer and shorter than a step may leave the loop at most one step away from the clock.
  EXPECT_NEAR(first->time, Engine::Clock::Current().Time(), 1.0f / 60);
  EXPECT_EQ(first->steps, second->steps);
}

TEST_F(GameLoopTest, StandsStillWithTheClock) {
  RunFrames(2);
  Engine::Clock::Current().SetTimeScale(0);
  first->TakeSteps();
  RunFrames(60);
  EXPECT_EQ(first->TakeSteps(), 0);
  Engine::Clock::Current().SetTimeScale(1);
  RunFrames(1);
  // The sixty frames that passed at time scale 0 must not be made up for once the clock runs
  // again.
  EXPECT_LE(first->TakeSteps(), 2);
}

TEST_F(GameLoopTest, GoesOnAfterAFailure) {
  first->fails = true;
  RunFrames(2);
  // The first observer throws before the second has its turn. Each of the two frames logs one
  // error and the loop survives.
  EXPECT_EQ(second->steps, 0);
  EXPECT_THAT(TakeLog(),
              ElementsAre(StartsWith("error: broken\n   at "), StartsWith("error: broken\n   at ")));
  first->fails = false;
  RunFrames(1);
  // The steps that failed are still owed, so a single frame brings at least two.
  EXPECT_GE(second->steps, 2);
}

TEST_F(GameLoopTest, ScalesItsSteps) {
  RunFrames(1);
  loop->Scale(0.5f);
  first->TakeSteps();
  RunFrames(10);
  // Steps of half the length have to come twice as often to cover the same ten frames.
  EXPECT_NEAR(first->TakeSteps(), 20, 1);
}

TEST_F(GameLoopTest, TakesNewObserversAfterAShutDown) {
  loop->ShutDown();
  RunFrames(3);
  // Shutting down lets go of the observers but leaves the loop able to serve new ones.
  EXPECT_EQ(first->steps + second->steps, 0);
  loop->RegisterSimTimeObserver(second);
  RunFrames(3);
  EXPECT_GT(second->steps, 0);
}

TEST_F(GameLoopTest, LivesThroughChangesOfScenesAndEndsWithItsOwner) {
  WriteAsset("Scenes/Title.scene", "[]");
  // Keeps the object that carries the loop's timing from being destroyed along with the old scene.
  loop->Timing()->Object().Add<PersistentSceneObject>();
  Engine::SceneManager::Current().Load("Title");
  RunFrames(2);
  first->TakeSteps();
  RunFrames(10);
  EXPECT_NEAR(first->TakeSteps(), 10, 1);

  // The handle is taken before the loop is released, as it is the only way left to see that the
  // task ended with its owner.
  const Engine::TaskHandle task = loop->TaskHandle();
  loop.reset();
  RunFrames(2);
  EXPECT_TRUE(task.IsOver());
}

}  // namespace
