#pragma once

#include <string>

#include "engine/core/wall_clock.h"

namespace TimeUtils {

// The device's local time.
Engine::DateTime CurrentTime();
// Since 1970 on the local clock, so it jumps when the device changes its zone: for comparing with its like.
int CurrentTimeInSecond();

std::string TimeToString(int second);  // 75 is 01:15, 6000 is 100:00

// 303 is 5m3s, 7500 is 2h5m. Below a minute 0m45s, or 45s with the flag.
std::string TimeToStringHmFormat(int second, bool changeToSecondFormat);

std::string TimeToHoursFormat(int second);  // 2700 is 45m, 7500 is 2h 5m

}  // namespace TimeUtils
