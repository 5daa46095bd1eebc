/*
 * Converts by dividing or multiplying by the frame rate and then rounding, which absorbs small
 * errors on the way to seconds and back.
 */
#include "foundation/time/frame_and_seconds_converter.h"

#include <cmath>

#include "foundation/text/integer_extension.h"

float FrameAndSecondsConverter::FramesToSeconds(int frame) const {
  return FloatFramesToSeconds(static_cast<float>(frame));
}

float FrameAndSecondsConverter::FloatFramesToSeconds(float frame) const {
  // At 30 frames per second, 10 frames are 0.3333 seconds, rounded to 0.333; SecondsToFrames makes
  // 9.99 of that and rounds it to 10.
  const double seconds = frame / static_cast<float>(fps);
  return static_cast<float>(std::nearbyint(seconds * 1000) / 1000);
}

int FrameAndSecondsConverter::SecondsToFrames(float seconds) const {
  return IntegerExtension::ToInt(std::nearbyint(static_cast<float>(fps) * seconds));
}
