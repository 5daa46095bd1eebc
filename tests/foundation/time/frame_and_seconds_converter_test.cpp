/*
 * Converts between frames and seconds at 30 frames per second and checks the rounding: seconds
 * come out with three decimals, and frames that are too many for an int end at its maximum.
 */
#include "foundation/time/frame_and_seconds_converter.h"

#include <gtest/gtest.h>

#include <limits>

namespace {

TEST(FrameAndSecondsConverter, RoundsHalvesToTheEvenNeighbour) {
  constexpr const FrameAndSecondsConverter& converter = FrameAndSecondsConverter::_30Fps;
  for (const auto& [frames, seconds] :
       {std::pair(0, 0.0f), {1, 0.033f}, {2, 0.067f}, {4, 0.133f}, {5, 0.167f}, {7, 0.233f}, {15, 0.5f}}) {
    EXPECT_EQ(converter.FramesToSeconds(frames), seconds) << frames;
  }
  EXPECT_EQ(converter.FloatFramesToSeconds(7.5f), 0.25f);
  // Times 30 these give 1.5, 4.5 and 7.5, which go to 2, 4 and 8.
  for (const auto& [seconds, frames] :
       {std::pair(0.05f, 2), {0.15f, 4}, {0.25f, 8}, {0.5f, 15}, {-0.05f, -2}}) {
    EXPECT_EQ(converter.SecondsToFrames(seconds), frames) << seconds;
  }
  EXPECT_EQ(converter.SecondsToFrames(std::numeric_limits<float>::infinity()),
            std::numeric_limits<int>::max());
}

}  // namespace
