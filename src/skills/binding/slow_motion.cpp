/*
 * Holds the engine clock at a changed pace for a while and passes the clock's pace on to the game
 * loop at the start and end of each request.
 */
#include "skills/binding/slow_motion.h"

#include "engine/tasks/timers.h"
#include "foundation/time/game_loop.h"

namespace Skills {

SlowMotion::SlowMotion(std::weak_ptr<GameLoop> loop) : gameLoop(std::move(loop)) {}

// With a scale of 0.5 for 2 seconds, the timer gets 1 second, which lasts 2 at half pace.
void SlowMotion::Perform(float timeScale, float duration) {
  const float* const pace = running.emplace_back(Engine::Clock::Current().ChangePace(timeScale)).get();
  ScaleLoop();
  // The wait slows down too.
  Engine::Timers::Current().Start(timeScale * duration, [self = Engine::Ref(*this), pace] {
    if (self) self->End(pace);
  });
}

void SlowMotion::End(const float* pace) {
  std::erase_if(running, [pace](const auto& held) { return held.get() == pace; });
  ScaleLoop();
}

void SlowMotion::ScaleLoop() const {
  if (const auto loop = gameLoop.lock()) loop->Scale(Engine::Clock::Current().Pace());
}

}  // namespace Skills
