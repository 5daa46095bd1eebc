/*
 * Reads the wall clock with an offset that is kept for the application, and turns ticks into
 * smaller units and text. The conversions rest on a tick of 100 nanoseconds.
 */
#include "entity_world/systems/fast_date_time.h"

#include <fmt/format.h>

#include <chrono>
#include <cmath>

#include "engine/core/per_application.h"

namespace {

struct LocalUtcOffset {
  // Universal minus local: where local time is two hours ahead this is minus two hours, and Now
  // gives 10:00 at 12:00 universal time.
  Engine::Ticks value = Engine::WallClock::Current().Universal() - Engine::WallClock::Current().Local();
};
const Engine::PerApplication<LocalUtcOffset> localUtcOffset;

}  // namespace

namespace FastDateTime {

Engine::DateTime Now() { return Engine::WallClock::Current().Universal() + localUtcOffset->value; }

double GetMicroSeconds(Engine::Ticks ticks) { return static_cast<double>(ticks.count()) * 0.1; }

double GetNanoSeconds(Engine::Ticks ticks) { return static_cast<double>(ticks.count()) * 100; }

std::string ToString(Engine::Ticks span) {
  // Whole days are dropped: a span of 25 hours prints as 01:00:00.00.
  const std::chrono::hh_mm_ss parts(span % std::chrono::days(1));
  const auto milliseconds = std::chrono::duration_cast<std::chrono::milliseconds>(parts.subseconds());
  return fmt::format("{:02}:{:02}:{:02}.{:02}", parts.hours().count(), parts.minutes().count(),
                     parts.seconds().count(), std::lround(static_cast<double>(milliseconds.count()) * 0.1));
}

std::string ToString() {
  const Engine::DateTime now = Now();
  const std::chrono::hh_mm_ss time(now - std::chrono::floor<std::chrono::days>(now));
  // The subseconds are ticks, ten to a microsecond: 1234567 of them print as 123456.
  return fmt::format("{:02}:{:02}:{:02}.{:06}", time.hours().count(), time.minutes().count(),
                     time.seconds().count(), time.subseconds().count() / 10);
}

}  // namespace FastDateTime
