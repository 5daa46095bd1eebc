/*
 * Moves game time on once a frame and lets fixed steps catch up with it. Advance scales the
 * frame's real length by whatever pause and pace hold at that moment. Both are kept here as weak
 * pointers, so they end by themselves when the last holder lets go.
 */
#include "engine/core/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

float Checked(float scale) {
  if (!std::isfinite(scale) || scale < 0)
    throw ArgumentException(fmt::format("Time scale can't be {}", scale));
  return scale;
}

}  // namespace

void Clock::SetTimeScale(float scale) {
  timeScale = Checked(scale);
  pause.reset();
  paces.clear();
}

Clock::Hold Clock::Pause() {
  if (Hold held = pause.lock()) return held;
  paces.clear();
  const auto begun = std::make_shared<const float>(0.0f);
  pause = begun;
  return begun;
}

Clock::Hold Clock::ChangePace(float scale) {
  std::erase_if(paces, [](const auto& pace) { return pace.expired(); });
  const auto begun = std::make_shared<const float>(Checked(scale));
  paces.push_back(begun);
  return begun;
}

float Clock::Pace() const {
  for (auto pace = paces.rbegin(); pace != paces.rend(); ++pace) {
    if (const Hold held = pace->lock()) return *held;
  }
  return 1;
}

void Clock::SetTargetFrameRate(int framesPerSecond) {
  if (framesPerSecond <= 0)
    throw ArgumentException(fmt::format("Target frame rate can't be {}", framesPerSecond));
  targetFrameRate = framesPerSecond;
}

void Clock::Advance(double seconds) {
  unscaledDeltaTime = std::clamp(seconds, 0.0, longestFrame);
  deltaTime = unscaledDeltaTime * TimeScale();
  time += deltaTime;
  ++frameCount;
}

bool Clock::TakeFixedStep() {
  const double step = FixedStep();
  // At pace 0 a step of no length would come due for ever. With time at 0.05 and a step of 0.02,
  // two are taken and the remaining 0.01 waits for later frames.
  if (step == 0 || fixedTime + step > time) return false;
  fixedTime += step;
  return true;
}

}  // namespace Engine
