#pragma once

#include <vector>

namespace Engine {

// A point that a curve passes through, and its slope before and after it.
struct CurveKey {
  float time = 0;
  float value = 0;
  float inTangent = 0;
  float outTangent = 0;

  bool operator==(const CurveKey&) const = default;
};

// How a curve goes on outside its keys. Any other number counts as Clamp.
enum class WrapMode { Clamp, Loop, PingPong };

// A value over time, smooth between keys. The keys are in order of time.
struct Curve {
  std::vector<CurveKey> keys;
  WrapMode preWrapMode = WrapMode::Clamp;
  WrapMode postWrapMode = WrapMode::Clamp;

  static Curve Linear(float startTime, float startValue, float endTime, float endValue);

  // 0 for a curve without keys.
  float Evaluate(float time) const;

  bool operator==(const Curve&) const = default;
};

}  // namespace Engine
