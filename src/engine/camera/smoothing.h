#pragma once

#include <algorithm>

#include "engine/math/spring.h"

namespace Engine {

// The part of the remaining way that is made in some time by what needs `smoothness` seconds for about two
// thirds of it. 0 makes all of it at once.
inline float SmoothFraction(float smoothness, float seconds) {
  return SpringFraction(1 / std::max(smoothness, 0.001f), seconds);
}

}  // namespace Engine
