/*
 * Drives the two time engines by hand and checks which steps their observers get. SimTimeEngine
 * hands out steps of a fixed size until it has caught up with the clock, while ViewTimeEngine
 * splits the passed time into short physics steps, passes it on whole once per frame, and ticks
 * its clock observers at regular times. Pass moves the engine clock on by one frame and then
 * updates the engine, so each check knows exactly how much time went by.
 */
#include <gmock/gmock.h>

#include "foundation/time/sim_time_engine.h"
#include "foundation/time/view_time_engine.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::FloatEq;
using testing::FloatNear;
using testing::IsEmpty;

constexpr float STEP = 0.1f;

// Notes each call and the time it brought; then does what it was told.
struct Observer final : SimTimeObserver, ViewPhysicsTimeObserver, ViewFrameTimeObserver, ClockTimeObserver {
  explicit Observer(std::function<void(float)> todo = {}) : work(std::move(todo)) {}

  void OnSimTime(float dt) override { Note(dt); }
  void OnViewPhysicsTime(float dt) override { Note(dt); }
  void OnViewFrameTime(float dt) override { Note(dt); }
  void OnViewClockTime(float dt) override { Note(dt); }

  std::vector<float> Take() { return std::exchange(times, {}); }

 private:
  void Note(float dt) {
    // Noted before the work runs, so a call that throws leaves its mark as well.
    times.push_back(dt);
    if (work) work(dt);
  }

  std::function<void(float)> work;
  std::vector<float> times;
};

std::shared_ptr<Observer> Make(std::function<void(float)> work = {}) {
  return std::make_shared<Observer>(std::move(work));
}

class TimeEnginesTest : public ApplicationTest {
 protected:
  // The order matters: the engine compares itself with the clock, so the clock has to move first.
  // OnUpdate called without this means that no time has passed.
  template <class TimeEngine>
  void Pass(TimeEngine& engine, double seconds) {
    RunFrames(1, seconds);
    engine.OnUpdate();
  }
};

TEST_F(TimeEnginesTest, SimStepsCatchUpWithTheClock) {
  SimTimeEngine engine(STEP);
  const auto observer = Make();
  engine.RegisterSimTimeObserver(observer);
  // Registering the same observer again and registering null must both change nothing; otherwise
  // the lists below would hold each step twice.
  engine.RegisterSimTimeObserver(observer);
  engine.RegisterSimTimeObserver(nullptr);

  engine.OnUpdate();
  EXPECT_THAT(observer->Take(), IsEmpty());
  Pass(engine, 0.25);
  // A step runs whenever the engine is behind the clock, so 0.25 s takes three and leaves it at
  // 0.3. The clock at 0.27 then brings none, and at 0.33 it brings one more.
  EXPECT_THAT(observer->Take(), ElementsAre(STEP, STEP, STEP));
  Pass(engine, 0.02);
  EXPECT_THAT(observer->Take(), IsEmpty());
  Pass(engine, 0.06);
  EXPECT_THAT(observer->Take(), ElementsAre(STEP));

  engine.UnregisterAll();
  Pass(engine, 0.3);
  EXPECT_THAT(observer->Take(), IsEmpty());
}

// Each row: who acts in the first of two steps, and the calls of both.
TEST_F(TimeEnginesTest, SimObserversComeAndGoDuringAStep) {
  // The digits in calls are the indexes of the observers in the order they were called, with a
  // blank between the two steps. Observer 3 exists from the start but is registered only by the
  // rows that add it.
  struct Case {
    const char* what;
    std::function<void(SimTimeEngine&, const std::vector<std::shared_ptr<Observer>>&)> act;
    std::string calls;
  };
  const Case cases[] = {
      {"leaves itself", [](auto& engine, auto& all) { engine.UnregisterSimTimeObserver(*all[1]); }, "012 02"},
      {"removes an earlier one", [](auto& engine, auto& all) { engine.UnregisterSimTimeObserver(*all[0]); },
       "012 12"},
      {"removes a later one", [](auto& engine, auto& all) { engine.UnregisterSimTimeObserver(*all[2]); },
       "01 01"},
      {"removes all", [](auto& engine, auto&) { engine.UnregisterAll(); }, "01 "},
      {"adds one", [](auto& engine, auto& all) { engine.RegisterSimTimeObserver(all[3]); }, "012 0123"},
      {"adds one and takes it back",
       [](auto& engine, auto& all) {
         engine.RegisterSimTimeObserver(all[3]);
         engine.UnregisterSimTimeObserver(*all[3]);
       },
       "012 012"},
  };
  for (const Case& one : cases) {
    SimTimeEngine engine(STEP);
    std::string calls;
    std::vector<std::shared_ptr<Observer>> all;
    for (int i = 0; i < 4; ++i) {
      all.push_back(Make([&, i](float) {
        calls += std::to_string(i);
        // Only in the first step is the text two characters long when observer 1 is called, namely
        // "01", so the action happens once, with one observer already served and one still
        // waiting.
        if (i == 1 && calls.size() == 2) one.act(engine, all);
      }));
      if (i < 3) engine.RegisterSimTimeObserver(all.back());
    }
    // Gives one step, which takes the engine to 0.1. The next pass brings the clock to 0.15 and so
    // one step more. Each row builds its own engine on a clock that has already moved, and the
    // engine counts from there.
    Pass(engine, 0.05);
    calls += ' ';
    Pass(engine, 0.1);
    EXPECT_EQ(calls, one.calls) << one.what;
  }
}

TEST_F(TimeEnginesTest, SimScaleChangesTheStepsButNotTheTimeThatTheyCover) {
  SimTimeEngine engine(STEP);
  const auto observer = Make();
  engine.RegisterSimTimeObserver(observer);

  engine.ScaleTime(2);
  Pass(engine, 0.3);
  // Two steps of 0.2 take the engine to 0.4 while the clock shows 0.3. At half scale the clock's
  // 0.5 is then reached with two steps of 0.05.
  EXPECT_THAT(observer->Take(), ElementsAre(2 * STEP, 2 * STEP));
  engine.ScaleTime(0.5f);
  Pass(engine, 0.2);
  EXPECT_THAT(observer->Take(), ElementsAre(STEP / 2, STEP / 2));

  for (const float stopped : {0.0f, -0.5f}) {
    engine.ScaleTime(stopped);
    Pass(engine, 0.3);
    EXPECT_THAT(observer->Take(), IsEmpty());
    engine.ScaleTime(1);
    Pass(engine, 0.05);
    // Had the pause been kept as a debt, the 0.35 s since the last step would bring four steps
    // here.
    EXPECT_THAT(observer->Take(), ElementsAre(STEP)) << "what was missed must not be caught up";
  }
}

TEST_F(TimeEnginesTest, SimStepThatFailedRunsAgain) {
  SimTimeEngine engine(STEP);
  bool fails = true;
  const auto first = Make();
  const auto second = Make([&](float) {
    if (fails) throw std::runtime_error("no");
  });
  engine.RegisterSimTimeObserver(first);
  engine.RegisterSimTimeObserver(second);

  EXPECT_THROW(Pass(engine, 0.15), std::runtime_error);
  // The first observer had its call before the second one threw. Since the step was not completed,
  // the engine's time stays put and the whole step is due again.
  EXPECT_EQ(first->Take().size(), 1u);
  fails = false;
  second->Take();
  // No new time is needed: the repeated step and the next one cover the 0.15 s. The first observer
  // thus sees the failed step a second time.
  engine.OnUpdate();
  EXPECT_EQ(first->Take().size(), 2u);
  EXPECT_EQ(second->Take().size(), 2u);
}

// After a week a float can't take such small steps any more.
TEST_F(TimeEnginesTest, SimStepsKeepUpHoweverLateItIs) {
  // One frame of 0.1 s at this scale puts the clock near 1,000,000 s, where neighbouring floats
  // are 0.0625 apart. Adding 1/60 to such a float would change nothing, and the engine would never
  // catch up.
  Engine::Clock::Current().SetTimeScale(1e7f);
  RunFrames(1, 0.1);
  Engine::Clock::Current().SetTimeScale(1);
  SimTimeEngine engine(1.0f / 60);
  const auto observer = Make();
  engine.RegisterSimTimeObserver(observer);
  for (int i = 0; i < 60; ++i) Pass(engine, 1.0 / 60);
  EXPECT_NEAR(static_cast<double>(observer->Take().size()), 60, 1);
}

TEST_F(TimeEnginesTest, ViewGivesShortStepsAndTheWhole) {
  ViewTimeEngine engine(0.033f);
  const auto physics = Make();
  const auto frame = Make();
  engine.RegisterPhysicsTimeObserver(physics);
  engine.RegisterFrameTimeObserver(frame);

  Pass(engine, 0.05);
  EXPECT_THAT(physics->Take(), ElementsAre(0.033f, FloatNear(0.017f, 1e-6f)));
  EXPECT_THAT(frame->Take(), ElementsAre(FloatEq(0.05f)));
  Pass(engine, 0.2);
  // Five steps cover 0.165 s, and the other 0.035 s is dropped, not saved up: the update that
  // follows brings no physics step. The frame observer still gets the whole 0.2 s.
  EXPECT_THAT(physics->Take(), ElementsAre(0.033f, 0.033f, 0.033f, 0.033f, 0.033f));
  EXPECT_THAT(frame->Take(), ElementsAre(FloatEq(0.2f)));
  engine.OnUpdate();
  EXPECT_THAT(physics->Take(), IsEmpty());
  EXPECT_THAT(frame->Take(), ElementsAre(0));
}

TEST_F(TimeEnginesTest, ViewClocksOfOneSizeTickTogether) {
  // Starts the clock between two multiples of 0.1, to show that ticks fall on multiples of their
  // size and not at a fixed distance from the registration.
  RunFrames(1, 0.27);
  ViewTimeEngine engine(0.033f);
  const auto early = Make();
  const auto late = Make();
  engine.RegisterClockTimeObserver(early, 0.1f);
  Pass(engine, 0.02);
  EXPECT_THAT(early->Take(), IsEmpty());
  engine.RegisterClockTimeObserver(late, 0.1f);
  // The observer is already registered, so the second size is ignored. Otherwise it would tick far
  // more often below.
  engine.RegisterClockTimeObserver(late, 0.01f);

  Pass(engine, 0.02);  // past 0.3 s on the clock
  EXPECT_THAT(early->Take(), ElementsAre(0.1f));
  EXPECT_THAT(late->Take(), ElementsAre(0.1f));
  engine.UnregisterClockTimeObserver(*early);
  // The clock goes from 0.31 to 0.56 and passes 0.4 and 0.5, hence two ticks in a single update.
  Pass(engine, 0.25);
  EXPECT_THAT(early->Take(), IsEmpty());
  EXPECT_THAT(late->Take(), ElementsAre(0.1f, 0.1f));

  EXPECT_THROW(engine.RegisterClockTimeObserver(early, 0), Engine::ArgumentException);
}

}  // namespace
