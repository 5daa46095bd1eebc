/*
 * Reads the system's clocks for WallClock and measures spans for Stopwatch, which uses the running
 * clock so that a change of date or zone doesn't disturb it.
 */
#include "engine/core/wall_clock.h"

#include <ctime>

namespace Engine {

using namespace std::chrono;

WallClock::Source WallClock::DeviceSource() {
  const auto universal = [] {
    return DateTime(duration_cast<Ticks>(system_clock::now().time_since_epoch()));
  };
  const auto zone = [](DateTime time) {
    // Floor also rounds down before 1970, where a cast would round up towards zero.
    const std::time_t second = floor<seconds>(time).time_since_epoch().count();
    return seconds(std::localtime(&second)->tm_gmtoff);
  };
  const auto running = [] { return duration_cast<Ticks>(steady_clock::now().time_since_epoch()); };
  return {universal, zone, running};
}

void Stopwatch::Stop() {
  if (!end) end = WallClock::Current().Running();
}

std::int64_t Stopwatch::ElapsedMilliseconds() const {
  return duration_cast<milliseconds>(end.value_or(WallClock::Current().Running()) - start).count();
}

}  // namespace Engine
