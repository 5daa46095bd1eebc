#include "skills/binding/slow_motion.h"

#include "engine/core/clock.h"
#include "engine/tasks/timers.h"
#include "foundation/time/game_loop.h"

namespace Skills {

SlowMotion::SlowMotion(std::weak_ptr<GameLoop> loop) : gameLoop(std::move(loop)) {}

SlowMotion::~SlowMotion() {
  if (running > 0) Set(normal);
}

void SlowMotion::Perform(float timeScale, float duration) {
  const Pace before = Present();
  Set({timeScale, before.fixedStep * timeScale});
  if (running++ == 0) normal = before;
  // The wait slows down too.
  Engine::Timers::Current().Start(timeScale * duration, [self = Engine::Ref(*this), before] {
    if (self) self->End(before);
  });
}

void SlowMotion::End(const Pace& before) { Set(--running > 0 ? before : normal); }

SlowMotion::Pace SlowMotion::Present() {
  const Engine::Clock& clock = Engine::Clock::Current();
  return {clock.TimeScale(), clock.FixedStep()};
}

void SlowMotion::Set(const Pace& pace) const {
  Engine::Clock& clock = Engine::Clock::Current();
  clock.SetTimeScale(pace.timeScale);
  // While time stands still no step comes due, however long it is.
  if (pace.fixedStep > 0) clock.SetFixedStep(pace.fixedStep);
  if (const auto loop = gameLoop.lock()) loop->Scale(pace.timeScale);
}

}  // namespace Skills
