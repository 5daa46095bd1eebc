/*
 * Checks coroutine tasks: when their steps run, how their waits follow the clock and how they end.
 * A TaskRunner on a scene object starts them; the first step runs within Start, the later ones in
 * the frame's pass for the task's segment. A task ends by returning, by an exception, by a kill or
 * with its runner, and several tests bring this about from inside a running step. The tasks write
 * through pointers into locals of the tests, which have to live as long as the tasks take steps.
 */
#include <gmock/gmock.h>

#include <limits>

#include "engine/tasks/task_runner.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;

using Log = std::vector<std::string>;

class TaskTest : public ApplicationTest {
 protected:
  TaskRunner& runner = NewObject("runner").Add<TaskRunner>();
};

// Endless, so only a kill or the end of its runner stops it.
Task Count(int* steps) {
  for (;;) {
    ++*steps;
    co_await NextFrame();
  }
}

TEST_F(TaskTest, TheFirstStepRunsInsideTheCallAndOneFollowsEachFrame) {
  int steps = 0;
  const TaskHandle task = runner.Start(Count(&steps));
  EXPECT_EQ(steps, 1);
  RunFrames(3);
  EXPECT_EQ(steps, 4);

  // NextFrame counts frames, not time, so a stopped clock doesn't hold it up.
  Clock::Current().SetTimeScale(0);
  RunFrames(1);
  EXPECT_EQ(steps, 5);
  // One frame passes while the task is paused and one while its object is inactive. Neither is
  // made up for later, so the count stays at 5.
  task.Pause();
  RunFrames(1);
  task.Resume();
  runner.Object().SetActive(false);
  RunFrames(1);
  runner.Object().SetActive(true);
  EXPECT_EQ(steps, 5);
  RunFrames(1);
  EXPECT_EQ(steps, 6);
  task.Kill();
  RunFrames(1);
  EXPECT_EQ(steps, 6);
  EXPECT_TRUE(task.IsOver());
}

// The name is taken by value and so kept in the coroutine's frame. A reference to the caller's
// temporary would dangle after the first wait.
Task Sleep(double seconds, std::string name, Log* log) {
  co_await Seconds(seconds);
  log->push_back(std::move(name));
}

TEST_F(TaskTest, SecondsRunOnTheScaledClock) {
  Log log;
  runner.Start(Sleep(1, "long", &log));
  runner.Start(Sleep(0.5, "short", &log));
  // Waits of zero or less still last until the next frame; they don't end within Start.
  runner.Start(Sleep(0, "none", &log));
  runner.Start(Sleep(-1, "negative", &log));
  runner.Start(Sleep(std::numeric_limits<double>::infinity(), "endless", &log));
  EXPECT_THAT(log, ElementsAre());
  RunFrames(1, 0.25);
  EXPECT_THAT(log, ElementsAre("none", "negative"));
  RunFrames(1, 0.25);
  EXPECT_THAT(log, ElementsAre("none", "negative", "short"));

  // Half of the long wait is left: at double speed that is a quarter of a second.
  Clock::Current().SetTimeScale(2);
  RunFrames(1, 0.25);
  EXPECT_THAT(log, ElementsAre("none", "negative", "short", "long"));
}

TEST_F(TaskTest, APausedWaitStandsStill) {
  Log log;
  const TaskHandle task = runner.Start(Sleep(1, "slept", &log));
  // Passes 0.5 of the 1 second. The twenty frames paused or inactive add nothing, then two more of
  // 0.25 complete the wait.
  RunFrames(2, 0.25);
  task.Pause();
  RunFrames(10, 0.25);
  task.Resume();
  runner.Object().SetActive(false);
  RunFrames(10, 0.25);
  runner.Object().SetActive(true);
  RunFrames(1, 0.25);
  EXPECT_THAT(log, ElementsAre());
  RunFrames(1, 0.25);
  EXPECT_THAT(log, ElementsAre("slept"));
}

Task Tick(double seconds, int* ticks) {
  for (;;) {
    co_await Seconds(seconds);
    ++*ticks;
  }
}

TEST_F(TaskTest, FixedWaitsCountSteps) {
  int ticks = 0;
  runner.Start(Tick(0.02, &ticks), Segment::Fixed);
  // Five waits of 0.02 fit into 0.101 seconds; the extra 0.001 keeps rounding from costing the
  // fifth.
  RunFrames(1, 0.101);
  EXPECT_EQ(ticks, 5);
  // Slow motion shortens the steps with the time, so that they come as often.
  const Clock::Hold pace = Clock::Current().ChangePace(0.2f);
  // Ten frames of 0.1 seconds at a fifth of the pace are 0.2 seconds on the clock, or ten waits of
  // 0.02: 5 + 10 = 15.
  RunFrames(10, 0.1);
  EXPECT_EQ(ticks, 15);
}

Task WaitFor(TaskHandle other, Log* log) {
  // A task that failed counts as finished too, so the one waiting for it goes on.
  co_await Finished(other);
  log->push_back("after");
}

Task Fail(Log* log) {
  co_await NextFrame();
  log->push_back("failing");
  throw Exception("no luck");
}

TEST_F(TaskTest, AFailureEndsAndReportsThatTaskAlone) {
  Log log;
  const TaskHandle failing = runner.Start(Fail(&log));
  runner.Start(WaitFor(failing, &log));
  RunFrames(2);
  EXPECT_THAT(log, ElementsAre("failing", "after"));
  EXPECT_THAT(TakeLog(), ElementsAre("exception: Engine::Exception: no luck"));
}

// Notes when the task's frame is taken down.
struct Closing {
  Log* log;
  // Runs also when a waiting coroutine is destroyed, so the log must outlive the task. The tests
  // end such tasks before their log goes out of scope.
  ~Closing() { log->push_back("closed"); }
};

Task HoldOpen(Log* log) {
  const Closing closing{log};
  co_await Until([] { return false; });
}

Task EndItself(TaskRunner* runner, Log* log) {
  const Closing closing{log};
  co_await NextFrame();
  // The task is killed by its tag and then loses its runner while it is running. Its frame can't
  // be taken down before it suspends again, so "still here" is noted first, then "closed", and
  // "never" isn't reached.
  TaskScheduler::Current().KillTagged("own");
  DestroyImmediate(runner->Object());
  log->push_back("still here");
  co_await NextFrame();
  log->push_back("never");
}

TEST_F(TaskTest, TasksEndWithTheirRunnerAlsoFromInside) {
  Log log;
  runner.Start(HoldOpen(&log), Segment::LateUpdate);
  // Takes effect in the course of the frame, unlike DestroyImmediate, hence the frame that
  // follows.
  Destroy(runner.Object());
  RunFrames(1);
  EXPECT_THAT(log, ElementsAre("closed"));

  log.clear();
  TaskRunner& other = NewObject("other").Add<TaskRunner>();
  other.Start(EndItself(&other, &log), Segment::Update, "own");
  RunFrames(3);
  EXPECT_THAT(log, ElementsAre("still here", "closed"));

  log.clear();
  TaskRunner::Shared().Start(HoldOpen(&log));
  End();
  EXPECT_THAT(log, ElementsAre("closed"));
}

Task EndAndFail(TaskRunner* runner) {
  co_await NextFrame();
  DestroyImmediate(runner->Object());
  // Thrown when the runner is already gone; the exception still has to reach the log.
  throw Exception("last words");
}

TEST_F(TaskTest, ARunnerThatGoesInAnyWayLeavesTheOthersAlone) {
  int steps = 0;
  int lost = 0;
  SceneObject& asleep = NewObject("asleep");
  asleep.SetActive(false);
  // The first step runs within Start even though the object is inactive, so `lost` becomes 1. No
  // further step follows.
  const TaskHandle neverRan = asleep.Add<TaskRunner>().Start(Count(&lost));
  TaskRunner& failing = NewObject("failing").Add<TaskRunner>();
  failing.Start(EndAndFail(&failing));
  runner.Start(Count(&steps));
  Destroy(asleep);
  RunFrames(2);
  EXPECT_EQ(steps, 3);
  EXPECT_EQ(lost, 1);
  EXPECT_TRUE(neverRan.IsOver());
  EXPECT_THAT(TakeLog(), ElementsAre("exception: Engine::Exception: last words"));
}

// Takes a pointer because the list still grows after this task has started, and by then includes
// the task itself.
Task KillAll(const std::vector<TaskHandle>* tasks) {
  co_await NextFrame();
  for (const TaskHandle& task : *tasks) task.Kill();
}

bool KillAndAgree(const std::vector<TaskHandle>& tasks) {
  for (const TaskHandle& task : tasks) task.Kill();
  return true;
}

Task WaitForItsEnd(const std::vector<TaskHandle>* tasks, int* steps) {
  // The condition kills its own task and then says yes. The step after the wait must not run all
  // the same.
  co_await Until([tasks] { return KillAndAgree(*tasks); });
  ++*steps;
}

TEST_F(TaskTest, AKilledTaskTakesNoFurtherStepInThePass) {
  int steps = 0;
  // The killer stands between two counters. Both count once at the start, then the first counts
  // again in the frame before the killer's turn: 1 + 1 + 1 = 3. The last one, killed in the same
  // pass, must not step.
  std::vector<TaskHandle> victims{runner.Start(Count(&steps))};
  victims.push_back(runner.Start(KillAll(&victims)));
  victims.push_back(runner.Start(Count(&steps)));
  RunFrames(2);
  EXPECT_EQ(steps, 3);

  victims = {runner.Start(WaitForItsEnd(&victims, &steps))};
  RunFrames(2);
  EXPECT_EQ(steps, 3);
}

Task Mark(std::string name, Log* log) {
  co_await NextFrame();
  log->push_back(std::move(name));
}

class Updating : public Component {
 public:
  explicit Updating(Log* target) : log(target) {}
  void Update() override { log->push_back("component"); }
  void LateUpdate() override { log->push_back("late component"); }

 private:
  Log* log;
};

TEST_F(TaskTest, TheSegmentsHaveTheirPlacesInTheFrame) {
  Log log;
  NewObject("component").Add<Updating>(&log);
  // Started first but noted last: the segment decides before the order of starting does. Within a
  // segment tasks run in the order they were started, after the components' own Update or
  // LateUpdate.
  runner.Start(Mark("late", &log), Segment::LateUpdate);
  runner.Start(Mark("second", &log));
  runner.Start(Mark("fixed", &log), Segment::Fixed);
  runner.Start(Mark("third", &log));
  RunFrames(1, 0.03);  // a fixed step comes due
  EXPECT_THAT(log, ElementsAre("fixed", "component", "second", "third", "late component", "late"));
}

}  // namespace
}  // namespace Engine
