/*
 * Checks universal time, local time, the running count and the stopwatch. Some tests put a time of
 * their own in place of the device's, while one compares with the real system clock and can
 * therefore only check bounds.
 */
#include "engine/core/wall_clock.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "support/set_clock.h"

namespace Engine {
namespace {

using namespace std::chrono;
using namespace std::chrono_literals;

// The device's zone, until the end of the test.
class Zone {
 public:
  explicit Zone(const char* name) { setenv("TZ", name, 1); }
  ~Zone() {
    unsetenv("TZ");
    tzset();
  }
};

TEST(WallClockTest, LocalTimeFollowsTheDevicesZone) {
  WallClock clock;
  // 23:00 on January 15; one hour of offset moves the local date to January 16.
  DateTime now = DateTime(sys_days(2024y / January / 15).time_since_epoch()) + 23h;
  clock.source.universal = [&] { return now; };

  const Zone zone("CET-1CEST,M3.5.0,M10.5.0/3");
  EXPECT_EQ(clock.Local() - clock.Universal(), 1h);
  EXPECT_EQ(year_month_day(floor<days>(clock.Local())), 2024y / January / 16);
  // Leads to July 15, within summer time. The source captured now by reference and sees the
  // change.
  now += days(182);
  EXPECT_EQ(clock.Local() - clock.Universal(), 2h);
}

TEST(WallClockTest, TheDevicesClocksRun) {
  WallClock clock;
  // Not by std::time: it may still be in the last second when this clock is in the next.
  const auto device = [] { return floor<seconds>(system_clock::now()).time_since_epoch().count(); };
  const auto before = device();
  // Started before the running count is read, so it must show at least the 2 ms waited for.
  const Stopwatch watch;
  const auto read = floor<seconds>(clock.Universal()).time_since_epoch().count();
  EXPECT_GE(read, before);
  EXPECT_LE(read, device());

  const Ticks start = clock.Running();
  while (clock.Running() - start < 2ms) {
  }
  EXPECT_GE(watch.ElapsedMilliseconds(), 2);
}

TEST(WallClockTest, AStopwatchCountsWholeMillisecondsUntilItIsStopped) {
  WallClock clock;
  SetClock device(DateTime{});
  Stopwatch watch;
  device.Advance(30ms + 999us);
  EXPECT_EQ(watch.ElapsedMilliseconds(), 30);
  watch.Stop();
  device.Advance(1s);
  // A second Stop, one second later, must not add to the measured time.
  watch.Stop();
  EXPECT_EQ(watch.ElapsedMilliseconds(), 30);
}

}  // namespace
}  // namespace Engine
