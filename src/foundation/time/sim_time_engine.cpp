#include "foundation/time/sim_time_engine.h"

#include <cmath>

#include "engine/core/clock.h"

SimTimeEngine::SimTimeEngine(float secondsPerStep) : timePerFrame(secondsPerStep), timeLast(Now()) {}

float SimTimeEngine::Now() const { return Engine::Clock::Current().Time(); }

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
  const float now = Now();
  const float step = timePerFrame * scale;
  if (!(step > 0)) return;
  while (timeLast < now) {
    observers.CallEach([step](SimTimeObserver& observer) { observer.OnSimTime(step); });
    // After days a float no longer moves by so little; without this the pass would never end.
    const float next = timeLast + step;
    timeLast = next > timeLast ? next : now;
  }
}
