/*
 * Checks the current time in whole seconds, shifted to the local time zone, and the various short
 * ways of writing a duration.
 */
#include "foundation/time/time_utils.h"

#include <gtest/gtest.h>

#include "support/application_test.h"
#include "support/set_clock.h"

namespace {

using TimeUtilsTest = ApplicationTest;

TEST_F(TimeUtilsTest, CountsOnTheLocalClock) {
  using namespace std::chrono;
  // The 0.9 s is cut off, not rounded, and seven hours are added: 25200 + 100.
  SetClock clock(Engine::DateTime(seconds(100) + milliseconds(900)), hours(7));
  EXPECT_EQ(TimeUtils::CurrentTimeInSecond(), 7 * 3600 + 100);

  // 30000 days are 2,592,000,000 seconds, more than an int can hold, so a wrapped result would
  // turn negative.
  clock.Advance(days(30000));
  EXPECT_GT(TimeUtils::CurrentTimeInSecond(), 30000 * 7) << "later than all time stamps, not before them";
}

TEST(TimeUtils, WritesDurations) {
  using namespace TimeUtils;
  EXPECT_EQ(TimeToString(0), "00:00");
  EXPECT_EQ(TimeToString(75), "01:15");
  EXPECT_EQ(TimeToString(6000), "100:00");

  // The flag leaves out the minutes when there are none. From an hour on the seconds are dropped,
  // so 7500 gives "2h5m".
  EXPECT_EQ(TimeToStringHmFormat(59, true), "59s");
  EXPECT_EQ(TimeToStringHmFormat(45, false), "0m45s");
  EXPECT_EQ(TimeToStringHmFormat(60, true), "1m0s");
  EXPECT_EQ(TimeToStringHmFormat(303, true), "5m3s");
  EXPECT_EQ(TimeToStringHmFormat(3600, false), "1h0m");
  EXPECT_EQ(TimeToStringHmFormat(7500, true), "2h5m");

  EXPECT_EQ(TimeToHoursFormat(59), "0m");
  EXPECT_EQ(TimeToHoursFormat(2700), "45m");
  EXPECT_EQ(TimeToHoursFormat(3600), "1h 0m");
  EXPECT_EQ(TimeToHoursFormat(7500), "2h 5m");
}

}  // namespace
