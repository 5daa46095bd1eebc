#pragma once

#include "engine/core/wall_clock.h"

// Stops the device's clocks at a time; they move only when a test says so.
class SetClock {
 public:
  explicit SetClock(Engine::DateTime universal, std::chrono::seconds zone = {}) : now(universal) {
    const auto read = [this] { return now; };
    Engine::WallClock::Current().source = {read, [zone](Engine::DateTime) { return zone; },
                                           [this] { return now.time_since_epoch(); }};
  }

  void Advance(Engine::Ticks time) { now += time; }

 private:
  Engine::DateTime now;
};
