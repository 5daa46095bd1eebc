#include "engine/math/spring.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// What is left after some time.
float Remainder(float strength, float seconds) {
  const float milliseconds = std::round(std::clamp(seconds, 0.0f, 1.0f) * 1000);
  return std::pow(1 - strength * 0.001f, milliseconds);
}

}  // namespace

float SpringFraction(float strength, float seconds) { return 1 - Remainder(strength, seconds); }

glm::vec3 SpringDampen(glm::vec3& velocity, float strength, float seconds) {
  const float left = Remainder(strength, seconds);
  // The sum of a velocity that shrinks by the same part in each millisecond.
  const glm::vec3 way = velocity * ((1 - left) / strength);
  velocity *= left;
  return way;
}

}  // namespace Engine
