#pragma once

#include <chrono>

#include "engine/core/wall_clock.h"

namespace DateTimeExtension {

// The midnight that began the latest such day, which may be today.
inline Engine::DateTime StartOfWeek(Engine::DateTime date, std::chrono::weekday startOfWeek) {
  const auto day = std::chrono::floor<std::chrono::days>(date);
  return day - (std::chrono::weekday(day) - startOfWeek);
}

}  // namespace DateTimeExtension
