/*
 * Measures the time since the last pass and deals it out to three lists in a fixed order: physics,
 * frames, clocks. timeLast moves on before anyone is called, so an observer that throws doesn't
 * cause the same time to be measured again. What a clock has left over stays in its accumulator
 * for the next pass.
 */
#include "foundation/time/view_time_engine.h"

#include "engine/core/clock.h"
#include "foundation/math/math_utils.h"

ViewTimeEngine::ViewTimeEngine(float longestPhysicsStep)
    : timePerFrame(longestPhysicsStep), timeLast(Now()) {}

float ViewTimeEngine::Now() const { return Engine::Clock::Current().Time(); }

void ViewTimeEngine::RegisterPhysicsTimeObserver(std::shared_ptr<ViewPhysicsTimeObserver> observer) {
  physTimeObservers.Register(std::move(observer));
}

void ViewTimeEngine::UnregisterPhysicsTimeObserver(const ViewPhysicsTimeObserver& observer) {
  physTimeObservers.Unregister(observer);
}

void ViewTimeEngine::RegisterFrameTimeObserver(std::shared_ptr<ViewFrameTimeObserver> observer) {
  frameTimeObservers.Register(std::move(observer));
}

void ViewTimeEngine::UnregisterFrameTimeObserver(const ViewFrameTimeObserver& observer) {
  frameTimeObservers.Unregister(observer);
}

void ViewTimeEngine::RegisterClockTimeObserver(std::shared_ptr<ClockTimeObserver> observer, float tickSize) {
  // A size of 0 would keep the tick loop in OnUpdate from ending. Written as a negation, the test
  // refuses NaN as well.
  if (!(tickSize > 0))
    throw Engine::ArgumentException(fmt::format("A clock can't tick every {} s", tickSize));
  // An observer has one clock at most: registering it again changes nothing, even with another
  // tick size.
  if (observer == nullptr || FindClock(*observer) != nullptr) return;
  const auto* const inStep =
      clockTimeObservers.Find([&](const ViewClockTimeObserver& clock) { return clock.tickSize == tickSize; });
  // Without a clock to copy from, the phase comes from timeLast, because the next pass adds the
  // time since then. At 7.3 s a tick size of 1 starts with 0.3, and the first tick is due 0.7 s
  // later.
  const float accumulator = inStep != nullptr ? inStep->accumulator : MathUtils::FloatMod(timeLast, tickSize);
  clockTimeObservers.Register(std::make_shared<ViewClockTimeObserver>(
      ViewClockTimeObserver{std::move(observer), tickSize, accumulator}));
}

void ViewTimeEngine::UnregisterClockTimeObserver(const ClockTimeObserver& observer) {
  if (const auto* const clock = FindClock(observer)) clockTimeObservers.Unregister(*clock);
}

ViewTimeEngine::ViewClockTimeObserver* ViewTimeEngine::FindClock(const ClockTimeObserver& observer) const {
  return clockTimeObservers.Find(
      [&](const ViewClockTimeObserver& clock) { return clock.observer.get() == &observer; });
}

void ViewTimeEngine::UnregisterAll() {
  physTimeObservers.UnregisterAll();
  frameTimeObservers.UnregisterAll();
  clockTimeObservers.UnregisterAll();
}

void ViewTimeEngine::OnUpdate() {
  const float now = Now();
  const float dt = now - timeLast;
  timeLast = now;

  float remaining = dt;
  // With steps of 0.033 at the longest, 0.05 s become 0.033 and 0.017. Of 0.5 s only five steps
  // are handed out, 0.165 s in all.
  for (int i = 0; i < MAX_PHYS_FRAMES_PER_VIEW_FRAME && remaining > 0; ++i) {
    const float step = std::min(remaining, timePerFrame);
    physTimeObservers.CallEach(
        [step](ViewPhysicsTimeObserver& observer) { observer.OnViewPhysicsTime(step); });
    remaining -= step;
  }

  frameTimeObservers.CallEach([dt](ViewFrameTimeObserver& observer) { observer.OnViewFrameTime(dt); });

  clockTimeObservers.CallEach([dt](ViewClockTimeObserver& clock) {
    float time = clock.accumulator + dt;
    // A long frame can hold several ticks: 0.3 in the accumulator and 2 s more make two ticks of 1
    // s and leave 0.3.
    for (; time >= clock.tickSize; time -= clock.tickSize) clock.observer->OnViewClockTime(clock.tickSize);
    clock.accumulator = time;
  });
}
