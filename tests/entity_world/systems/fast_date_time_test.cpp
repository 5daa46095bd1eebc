/*
 * Pins down how time spans and the current time are written as text and how ticks are converted.
 */
#include "entity_world/systems/fast_date_time.h"

#include "support/application_test.h"
#include "support/set_clock.h"

namespace {

using namespace std::chrono_literals;

class FastDateTimeTest : public ApplicationTest {};

TEST_F(FastDateTimeTest, WritesTimes) {
  // Fractions are rounded to hundredths, so 456 ms gives 46. Hours wrap at a full day, so 25 h
  // reads 01.
  EXPECT_EQ(FastDateTime::ToString(1h + 2min + 3456ms), "01:02:03.46");
  EXPECT_EQ(FastDateTime::ToString(999ms), "00:00:00.100");
  EXPECT_EQ(FastDateTime::ToString(25h + 45ms), "01:00:00.05");
  EXPECT_DOUBLE_EQ(FastDateTime::GetMicroSeconds(Engine::Ticks(15)), 1.5);
  EXPECT_DOUBLE_EQ(FastDateTime::GetNanoSeconds(Engine::Ticks(15)), 1500);
}

TEST_F(FastDateTimeTest, NeverJumpsWithTheZone) {
  // 30 h is 06:00 on the second day, and less the 2 h of the zone 04:00. Moving the zone to 5 h
  // leaves the text alone.
  const SetClock clock(Engine::DateTime(30h + 1us), 2h);
  EXPECT_EQ(FastDateTime::ToString(), "04:00:00.000001");
  Engine::WallClock::Current().source.zone = [](Engine::DateTime) { return 5h; };
  EXPECT_EQ(FastDateTime::ToString(), "04:00:00.000001");
}

}  // namespace
