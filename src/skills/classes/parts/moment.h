#pragma once

#include <utility>

#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {

// Where on a skill's timeline something happens once. The speed of the cast moves it only when it is given.
class Moment {
 public:
  explicit Moment(int frame, float scaleTime = 1)
      : at(FrameAndSecondsConverter::_30Fps.FramesToSeconds(frame) / scaleTime) {}

  bool IsReached(float elapsed) const { return elapsed >= at; }
  // True once, at the first question after it was reached.
  bool Comes(float elapsed) { return IsReached(elapsed) && !std::exchange(hasCome, true); }

 private:
  float at;
  bool hasCome = false;
};

}  // namespace Skills
