#pragma once

#include <algorithm>

namespace Modifiers {

// Which part of its time something has made, from 0 to 1. Without any time it is there at once.
inline float Progress(float elapsed, float duration) {
  return duration > 0 ? std::clamp(elapsed / duration, 0.0f, 1.0f) : 1;
}

}  // namespace Modifiers
