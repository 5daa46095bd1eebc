/*
 * Reads the device's clock and turns counts of seconds into short texts, with integer division
 * dropping what is smaller than the last unit shown.
 */
#include "foundation/time/time_utils.h"

#include "foundation/text/integer_extension.h"

namespace TimeUtils {

Engine::DateTime CurrentTime() { return Engine::WallClock::Current().Local(); }

int CurrentTimeInSecond() {
  const auto time = std::chrono::duration_cast<std::chrono::seconds>(CurrentTime().time_since_epoch());
  return IntegerExtension::Clamp(time.count());
}

std::string TimeToString(int second) { return fmt::format("{:02}:{:02}", second / 60, second % 60); }

std::string TimeToStringHmFormat(int second, bool changeToSecondFormat) {
  if (second < 60 && changeToSecondFormat) return fmt::format("{}s", second % 60);
  if (second < 3600) return fmt::format("{}m{}s", second / 60, second % 60);
  // From an hour on the seconds are left out: 3725 is 1h2m.
  return fmt::format("{}h{}m", second / 3600, second % 3600 / 60);
}

std::string TimeToHoursFormat(int second) {
  // Less than a minute gives 0m, as seconds are not shown here.
  if (second < 3600) return fmt::format("{}m", second / 60);
  return fmt::format("{}h {}m", second / 3600, second % 3600 / 60);
}

}  // namespace TimeUtils
