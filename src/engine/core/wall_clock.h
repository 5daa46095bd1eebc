#pragma once

#include <chrono>
#include <cstdint>
#include <functional>
#include <optional>
#include <ratio>

#include "engine/core/application_part.h"

namespace Engine {

// 100 nanoseconds.
using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;

// A date and time as a calendar and a clock on the wall show it, whatever the zone. The standard library's
// year_month_day, weekday and hh_mm_ss take it apart; time_since_epoch() counts from 1970 on the same clock.
using DateTime = std::chrono::local_time<Ticks>;

// The device's clocks: real time, which the game's own clock doesn't follow.
class WallClock : public ApplicationPart<WallClock> {
 public:
  DateTime Universal() const { return source.universal(); }
  // Jumps when the device changes its zone or to daylight-saving time.
  DateTime Local() const { return Universal() + source.zone(Universal()); }
  // Never jumps. Only differences mean something.
  Ticks Running() const { return source.running(); }

  struct Source {
    std::function<DateTime()> universal;
    std::function<std::chrono::seconds(DateTime universal)> zone;  // how far local time is ahead
    std::function<Ticks()> running;
  };
  // The device's own until a test, which can't wait for Monday, sets another.
  Source source = DeviceSource();

 private:
  static Source DeviceSource();
};

// Runs from its creation until it is stopped.
class Stopwatch {
 public:
  void Stop();  // a second one is nothing
  std::int64_t ElapsedMilliseconds() const;

 private:
  Ticks start = WallClock::Current().Running();
  std::optional<Ticks> end;
};

}  // namespace Engine
