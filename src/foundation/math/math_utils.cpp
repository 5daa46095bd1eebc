/*
 * Wraps numbers and angles into a range and rescales them, without clamping.
 */
#include "foundation/math/math_utils.h"

#include <cmath>

namespace MathUtils {

float FloatMod(float value, float end) { return value - std::floor(value / end) * end; }

float Normalize(float value, float start, float end) {
  const float range = end - start;
  // Rounding down also lifts values below start: -1 in 0 to 4 gives floor(-0.25) = -1, so 3.
  return value - range * std::floor((value - start) / range);
}

float WrapAngle(float angle) { return Normalize(angle, 0, TWO_PI); }

float MinAngle(float current, float target) {
  const float distance = WrapAngle(target - current);
  return current + (distance > TWO_PI / 2 ? distance - TWO_PI : distance);
}

float NormalizeRange(float value, float min, float max) { return (value - min) / (max - min); }

float NormalizeRange(float value, float min, float max, float newMin, float newMax) {
  return NormalizeRange(value, min, max) * (newMax - newMin) + newMin;
}

// In 64 bits, since val * 1414 leaves int beyond about 1.5 million. 10 gives 14.
int IntMultSqrt2(int val) { return static_cast<int>(std::int64_t{val} * 1414 / 1000); }

}  // namespace MathUtils
