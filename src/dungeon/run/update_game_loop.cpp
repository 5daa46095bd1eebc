/*
 * Reads the frame's time once per pass and hands that same value to the registered observers;
 * Start puts the loop on the shared task runner.
 */
#include "dungeon/run/update_game_loop.h"

#include "engine/core/clock.h"

void UpdateGameLoop::RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer) {
  observers.Register(std::move(observer));
}

void UpdateGameLoop::Start() { RunOn(Engine::TaskRunner::Shared(), ""); }

void UpdateGameLoop::Pass() {
  const float dt = Engine::Clock::Current().DeltaTime();
  observers.CallEach([dt](SimTimeObserver& observer) { observer.OnSimTime(dt); });
}
