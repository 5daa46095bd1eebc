#include "engine/core/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void Clock::SetTimeScale(float scale) {
  if (!std::isfinite(scale) || scale < 0)
    throw ArgumentException(fmt::format("Time scale can't be {}", scale));
  timeScale = scale;
}

void Clock::SetFixedStep(float seconds) {
  if (!std::isfinite(seconds) || seconds <= 0)
    throw ArgumentException(fmt::format("Fixed step can't be {}", seconds));
  fixedStep = seconds;
}

void Clock::SetTargetFrameRate(int framesPerSecond) {
  if (framesPerSecond <= 0)
    throw ArgumentException(fmt::format("Target frame rate can't be {}", framesPerSecond));
  targetFrameRate = framesPerSecond;
}

void Clock::Advance(double seconds) {
  unscaledDeltaTime = std::clamp(seconds, 0.0, longestFrame);
  deltaTime = unscaledDeltaTime * timeScale;
  time += deltaTime;
  ++frameCount;
}

bool Clock::TakeFixedStep() {
  if (fixedTime + fixedStep > time) return false;
  fixedTime += fixedStep;
  return true;
}

}  // namespace Engine
