/*
 * Drives two time engines from one task that makes a pass in each frame. The task holds the loop
 * only weakly and ends by itself once the loop is gone.
 */
#include "foundation/time/game_loop.h"

#include "engine/scene/scene_object.h"
#include "foundation/dlog.h"

GameLoop::GameLoop(std::string loopName, int fps)
    : name(std::move(loopName)),
      simTimeEngine(1.0f / static_cast<float>(fps)),
      viewTimeEngine(VIEW_PHYSICS_TIME_PER_FRAME) {}

void GameLoop::RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer) {
  simTimeEngine.RegisterSimTimeObserver(std::move(observer));
}

void GameLoop::Start() { RunOn(Engine::NewObject("Timing").Add<Engine::TaskRunner>(), name); }

void GameLoop::ShutDown() {
  simTimeEngine.UnregisterAll();
  // Only the observers go; the task keeps making its passes.
  viewTimeEngine.UnregisterAll();
}

void GameLoop::Scale(float scale) { simTimeEngine.ScaleTime(scale); }

void GameLoop::RunOn(Engine::TaskRunner& runner, std::string tag) {
  timing = runner;
  // shared_from_this needs a shared_ptr that already owns the loop, so this can't be called from
  // the constructor.
  taskHandle = runner.Start(Run(shared_from_this()), Engine::Segment::Update, std::move(tag));
}

void GameLoop::Pass() {
  // Simulation observers run before the view's, so the view sees this frame's result.
  simTimeEngine.OnUpdate();
  viewTimeEngine.OnUpdate();
}

Engine::Task GameLoop::Run(std::weak_ptr<GameLoop> loop) {
  while (PassOf(loop)) co_await Engine::NextFrame();
}

bool GameLoop::PassOf(const std::weak_ptr<GameLoop>& loop) {
  // Held for this one pass only. A shared pointer kept in the coroutine would live on across the
  // wait and keep the loop from being destroyed.
  const std::shared_ptr<GameLoop> held = loop.lock();
  if (held == nullptr) return false;
  // An exception ends this pass and is logged, but not the task: the next frame tries again. If
  // the simulation throws, the view's update is skipped for that frame.
  try {
    held->Pass();
  } catch (...) {
    const Engine::Failure failure = Engine::Describe(std::current_exception());
    DLog::LogError(fmt::format("{}\n {}", failure.message, failure.trace));
  }
  return true;
}
