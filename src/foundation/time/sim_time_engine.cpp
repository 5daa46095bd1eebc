/*
 * Turns the time that has passed on the clock into equal steps of timePerFrame times scale,
 * calling the observers until timeLast has caught up.
 */
#include "foundation/time/sim_time_engine.h"

#include <cmath>

#include "engine/core/clock.h"

SimTimeEngine::SimTimeEngine(float secondsPerStep) : timePerFrame(secondsPerStep), timeLast(Now()) {}

double SimTimeEngine::Now() const { return Engine::Clock::Current().PreciseTime(); }

void SimTimeEngine::ScaleTime(float newScale) {
  // What was slowed down or stopped is not caught up.
  if (newScale > 0 && std::trunc(scale) == 0) timeLast = Now();
  scale = newScale;
}

void SimTimeEngine::RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer) {
  observers.Register(std::move(observer));
}

void SimTimeEngine::UnregisterSimTimeObserver(const SimTimeObserver& observer) {
  observers.Unregister(observer);
}

void SimTimeEngine::UnregisterAll() { observers.UnregisterAll(); }

void SimTimeEngine::OnUpdate() {
  const double now = Now();
  const float step = timePerFrame * scale;
  // A step of 0 would never move timeLast, and the loop below would not end. NaN fails this test
  // too.
  if (!(step > 0)) return;
  while (timeLast < now) {
    observers.CallEach([step](SimTimeObserver& observer) { observer.OnSimTime(step); });
    // With steps of 0.02 and 0.05 s due, three run; timeLast is then 0.01 ahead, which delays the
    // next step.
    timeLast += step;
  }
}
