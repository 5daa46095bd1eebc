/*
 * Checks that any moment of a week leads back to midnight of the chosen first day.
 */
#include "foundation/time/date_time_extension.h"

#include <gtest/gtest.h>

namespace {

using namespace std::chrono;

TEST(DateTimeExtension, AWeekStartsAtTheMidnightOfItsFirstDay) {
  const local_days monday(2024y / January / 1);
  EXPECT_EQ(DateTimeExtension::StartOfWeek(monday, Monday), monday);
  EXPECT_EQ(DateTimeExtension::StartOfWeek(monday + 13h, Monday), monday);
  EXPECT_EQ(DateTimeExtension::StartOfWeek(monday + days(6) + 23h, Monday), monday);
  EXPECT_EQ(DateTimeExtension::StartOfWeek(monday + days(6) + 23h, Sunday), monday + days(6));
  // Lies before 1970, where day counts are negative and a remainder rounded towards zero would
  // pick the wrong week.
  EXPECT_EQ(DateTimeExtension::StartOfWeek(local_days(1969y / December / 31) + 1h, Monday),
            local_days(1969y / December / 29));
}

}  // namespace
