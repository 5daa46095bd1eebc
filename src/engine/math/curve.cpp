/*
 * Finds the value of a curve at a time in two steps: a time outside the keys is first brought back
 * among them by the wrap mode of that side, then the two keys around it are joined by a cubic.
 */
#include "engine/math/curve.h"

#include <cmath>

namespace Engine {
namespace {

float Wrapped(float time, float start, float end, WrapMode mode) {
  const float length = end - start;
  if (length <= 0 || (mode != WrapMode::Loop && mode != WrapMode::PingPong)) {
    return time < start ? start : end;
  }
  const float period = mode == WrapMode::Loop ? length : 2 * length;
  float passed = std::fmod(time - start, period);
  // std::fmod keeps the sign of its first argument: with a period of 2, -0.5 becomes 1.5.
  if (passed < 0) passed += period;
  // The second half of a PingPong period runs backwards: for keys from 0 to 2, time 3 gives 4 - 3
  // = 1.
  return start + (passed <= length ? passed : period - passed);
}

// A cubic Hermite piece. Tangents are slopes per unit of time, hence the factor `length`, which
// must not be 0.
float Between(const CurveKey& left, const CurveKey& right, float time) {
  const float length = right.time - left.time;
  const float t = (time - left.time) / length;
  const float t2 = t * t;
  const float t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * left.value + (t3 - 2 * t2 + t) * length * left.outTangent +
         (3 * t2 - 2 * t3) * right.value + (t3 - t2) * length * right.inTangent;
}

}  // namespace

Curve Curve::Linear(float startTime, float startValue, float endTime, float endValue) {
  const float length = endTime - startTime;
  const float slope = length == 0 ? 0 : (endValue - startValue) / length;
  return {.keys = {{startTime, startValue, slope, slope}, {endTime, endValue, slope, slope}}};
}

float Curve::Evaluate(float time) const {
  if (keys.empty()) return 0;
  const float start = keys.front().time;
  const float end = keys.back().time;
  if (time < start) time = Wrapped(time, start, end, preWrapMode);
  if (time > end) time = Wrapped(time, start, end, postWrapMode);

  // Keys may share a time, which makes a step: the last of them counts from there on.
  const auto next =
      std::find_if(keys.begin(), keys.end(), [&](const CurveKey& key) { return key.time > time; });
  if (next == keys.begin()) return next->value;
  if (next == keys.end()) return keys.back().value;
  return Between(*std::prev(next), *next, time);
}

}  // namespace Engine
