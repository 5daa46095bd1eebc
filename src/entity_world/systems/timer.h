#pragma once

#include "engine/core/wall_clock.h"

// Tells when a delay has passed, again and again; what goes beyond it counts for the next time.
class Timer {
 public:
  explicit Timer(Engine::Ticks delay) : delayTicks(delay) {}

  // One reach at most, however much time is added.
  bool IsReached(Engine::Ticks delta);
  void Reset() { accumulatedTicks = Engine::Ticks(0); }

  Engine::Ticks accumulatedTicks{0};

 private:
  Engine::Ticks delayTicks;
};
