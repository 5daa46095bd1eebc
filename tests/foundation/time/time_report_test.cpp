/*
 * Builds a small tree of timed operations on a wall clock that the test sets by hand, and checks
 * the printed durations and each one's share of its parent.
 */
#include "foundation/time/time_report.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace {

struct TimeReportTest : ApplicationTest {
  TimeReportTest() {
    Engine::WallClock::Current().source.running = [this] {
      return Engine::Ticks(std::chrono::milliseconds(now));
    };
  }

  int now = 0;
};

TEST_F(TimeReportTest, PrintsTheTreeWithEachShareOfItsParent) {
  TimeReport report;
  const auto load = report.Start("Load");
  const auto parse = report.StartSubOperation(load, "Parse");
  now = 30;
  report.Stop(parse);
  // Started at 30 under a parent that has already stopped and never stopped itself, so it ends
  // with the whole report at 120: 90 millis, or 300% of the parent's 30.
  report.StartSubOperation(parse, "Late");
  now = 120;
  const auto full = report.Stop(load);
  // Printing later must not lengthen anything.
  now = 500;
  TakeLog();
  full.Print();
  EXPECT_THAT(TakeLog(), testing::ElementsAre("info: Time report for 'Load': 120 millis\n"
                                              "\t'Parse': 30 millis (25%)\n"
                                              "\t\t'Late': 90 millis (300%)\n"));
}

}  // namespace
