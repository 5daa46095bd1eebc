/*
 * Checks timers that call a function once their time on the scaled clock is up. The work runs
 * during a frame, not within Start, and timers due in the same frame run in the order they were
 * started. The tests also cover handles whose timer is over, and work that starts, kills or throws
 * while the timers are being run.
 */
#include "engine/tasks/timers.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/tasks/task_runner.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;

class TimersTest : public ApplicationTest {
 protected:
  TimerHandle Start(double seconds, std::string name) {
    return timers.Start(seconds, [this, name = std::move(name)] { log.push_back(name); });
  }
  // Empties the log, so each check sees only what came since the one before.
  std::vector<std::string> Take() { return std::exchange(log, {}); }

  Timers& timers = Timers::Current();
  std::vector<std::string> log;
};

Task Sleep(double seconds, int* frame) {
  co_await Seconds(seconds);
  *frame = Clock::Current().FrameCount();
}

// The game counts clips and hit-stops at 30 frames a second and keeps their lengths to three decimals.
TEST_F(TimersTest, WaitsOfWholeFramesEndWithTheLast) {
  // Rounded lengths can exceed their frames: 0.067 seconds is a little more than 4 frames at 60 a
  // second (0.0667), yet has to end with the 4th and not the 5th. Timers and tasks must agree on
  // this.
  const double lengths[] = {0.033, 0.067, 0.1, 0.133, 0.167, 0.2, 1, 10};
  for (const double length : lengths) {
    int timerEnd = 0;
    int taskEnd = 0;
    const int start = Clock::Current().FrameCount();
    timers.Start(length, [&] { timerEnd = Clock::Current().FrameCount(); });
    TaskRunner::Shared().Start(Sleep(length, &taskEnd));
    const int frames = static_cast<int>(std::lround(length * 60));
    // Two frames more than needed, so that a late end shows as a wrong number of frames.
    RunFrames(frames + 2);
    EXPECT_EQ(timerEnd - start, frames) << length;
    EXPECT_EQ(taskEnd - start, frames) << length;
  }
}

TEST_F(TimersTest, RunOnTheScaledClockInOrderOfTheirStart) {
  Start(0.5, "half");
  Start(-1, "negative");
  Start(0, "none");
  Start(0.25, "quarter");
  const TimerHandle endless = Start(std::numeric_limits<double>::infinity(), "endless");
  EXPECT_THAT(Take(), ElementsAre());
  RunFrames(1, 0.1);
  EXPECT_THAT(Take(), ElementsAre("negative", "none"));
  Clock::Current().SetTimeScale(0);
  RunFrames(10);
  EXPECT_THAT(Take(), ElementsAre());
  Clock::Current().SetTimeScale(2);
  // Adds 0.2 x 2 = 0.4 to the 0.1 from before, which makes both due at once. "half" comes first as
  // it was started first, though its time was up later.
  RunFrames(1, 0.2);
  EXPECT_THAT(Take(), ElementsAre("half", "quarter"));
  EXPECT_FALSE(endless.IsOver());
}

TEST_F(TimersTest, AHandleActsOnItsOwnTimerOnly) {
  const TimerHandle killed = Start(0.1, "killed");
  const TimerHandle paused = Start(0.2, "paused");
  killed.Kill();
  RunFrames(1, 0.1);
  paused.Pause();
  RunFrames(10, 0.1);
  EXPECT_THAT(Take(), ElementsAre());

  // Takes the place of the killed one.
  const TimerHandle next = Start(0.1, "next");
  // An old handle must not reach the timer that now has its place.
  killed.Kill();
  killed.Pause();
  EXPECT_TRUE(killed.IsOver());
  paused.Resume();
  RunFrames(1, 0.1);
  EXPECT_THAT(Take(), ElementsAre("paused", "next"));
  EXPECT_TRUE(next.IsOver());
  // A handle that never had a timer can be killed without effect.
  TimerHandle().Kill();
}

TEST_F(TimersTest, WorkMayStartAndKillOthersAndFail) {
  TimerHandle self;
  TimerHandle victim;
  // The handles are captured by reference, since both get their values only after this Start has
  // returned.
  self = timers.Start(0, [&, text = std::string("kept until the work has been done")] {
    // The work ends its own timer and then starts a hundred more. What it captured must survive
    // both, as `text` is read afterwards. The followers wait for the next frame even with a time
    // of 0.
    self.Kill();
    victim.Kill();
    for (int i = 0; i < 100; ++i) Start(0, "follower");
    log.push_back(text);
    throw Exception("no luck");
  });
  victim = Start(0, "victim");
  Start(0, "bystander");
  RunFrames(1);
  EXPECT_THAT(Take(), ElementsAre("kept until the work has been done", "bystander"));
  EXPECT_THAT(TakeLog(), ElementsAre("exception: Engine::Exception: no luck"));
  RunFrames(1);
  EXPECT_EQ(Take().size(), 100);
}

// Ends its timer when it goes, as the animation of a character does.
struct Owner {
  ~Owner() { timer.Kill(); }
  TimerHandle timer;
};

TEST_F(TimersTest, KeptWorkGoesWithTheTimerOrTheApplication) {
  const auto kept = std::make_shared<int>();
  timers.Start(1, [kept] {}).Kill();
  EXPECT_EQ(kept.use_count(), 1);
  // The owner is destroyed after End, so its Kill comes when the application is gone and must do
  // nothing then.
  const Owner owner{timers.Start(1, [kept] {})};
  End();
  EXPECT_EQ(kept.use_count(), 1);
}

}  // namespace
}  // namespace Engine
