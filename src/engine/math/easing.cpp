/*
 * Builds every easing from a few basic shapes that run from 0 to 1. Templates turn a shape
 * backwards or join it to its mirror image, and Ease scales the result to the caller's start and
 * end. Each combination becomes a plain function without state, which a table lists by name for
 * EasingNamed to find.
 */
#include "engine/math/easing.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <glm/glm.hpp>
#include <glm/gtc/constants.hpp>
#include <utility>

#include "engine/core/exception.h"

namespace Engine {
namespace {

// Each kind is the part of the way that is done at a part of the time, both from 0 to 1.
using Kind = float (*)(float t);

float Linear(float t) { return t; }

template <int power>
float Power(float t) {
  return std::pow(t, static_cast<float>(power));
}

float Sine(float t) { return 1 - std::cos(t * glm::half_pi<float>()); }
// Starts at 2^-10, about 0.001, rather than 0; Ease hides this by giving the exact start at 0.
float Expo(float t) { return std::exp2(10 * (t - 1)); }
float Circ(float t) { return 1 - std::sqrt(1 - t * t); }

// Draws back by a tenth of the way, and the others by more.
constexpr float BACK = 1.70158f;
// Draws back by about 0.2 instead of 0.1. InOut halves its shape, so EaseInOutBack needs this one
// to draw back by a tenth too.
constexpr float FURTHER_BACK = BACK * 1.525f;
float Back(float t) { return t * t * ((BACK + 1) * t - BACK); }
float BackFurther(float t) { return t * t * ((FURTHER_BACK + 1) * t - FURTHER_BACK); }

// A sine wave that grows with Expo. The shift by a quarter period makes the sine -1 at t = 1, so
// that the shape ends at 1.
float Elastic(float t) {
  constexpr float period = 0.3f;
  return -Expo(t) * std::sin((t - 1 - period / 4) * glm::two_pi<float>() / period);
}

// Parabolas over 4, 4, 2 and 1 elevenths of the time; the first is only half of one.
float BounceOut(float t) {
  constexpr float steepness = 7.5625f;  // 11² / 4²
  const struct {
    // `end` and `middle` are in elevenths of the time, `low` is the height at the middle. Each arc
    // ends at 1: the second gives 7.5625 * (2/11)² + 0.75 = 1.
    float end, middle, low;
  } arcs[] = {{4, 0, 0}, {8, 6, 0.75f}, {10, 9, 0.9375f}, {11, 10.5f, 0.984375f}};
  // Stops at the last arc even for t = 1, so the search never leaves the array.
  const auto* arc = arcs;
  while (arc != std::end(arcs) - 1 && t * 11 >= arc->end) ++arc;
  const float fromMiddle = t - arc->middle / 11;
  return steepness * fromMiddle * fromMiddle + arc->low;
}
float Bounce(float t) { return 1 - BounceOut(1 - t); }

// The swing fades to nothing and the last factor falls to 1 as t reaches 1, so it ends at 1.
float Spring(float t) {
  const float swing = std::sin(t * glm::pi<float>() * (0.2f + 2.5f * t * t * t));
  return (swing * std::pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
}

// An ease-out is the ease-in backwards, an ease-in-out one after the other.
template <Kind in>
float Out(float t) {
  return 1 - in(1 - t);
}
template <Kind in>
float InOut(float t) {
  // With Power<2>, 0.25 gives 0.5² / 2 = 0.125 and 0.75 gives 1 - 0.125 = 0.875; both halves meet
  // at 0.5.
  return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

template <Kind kind>
float Ease(float start, float end, float t) {
  // The ends are returned without computing, since not every shape hits 0 and 1 exactly and
  // rounding could miss them.
  if (t <= 0) return start;
  return t < 1 ? glm::mix(start, end, kind(t)) : end;
}

constexpr std::pair<std::string_view, Easing> easings[] = {
    {"EaseInQuad", Ease<Power<2>>},
    {"EaseOutQuad", Ease<Out<Power<2>>>},
    {"EaseInOutQuad", Ease<InOut<Power<2>>>},
    {"EaseInCubic", Ease<Power<3>>},
    {"EaseOutCubic", Ease<Out<Power<3>>>},
    {"EaseInOutCubic", Ease<InOut<Power<3>>>},
    {"EaseInQuart", Ease<Power<4>>},
    {"EaseOutQuart", Ease<Out<Power<4>>>},
    {"EaseInOutQuart", Ease<InOut<Power<4>>>},
    {"EaseInQuint", Ease<Power<5>>},
    {"EaseOutQuint", Ease<Out<Power<5>>>},
    {"EaseInOutQuint", Ease<InOut<Power<5>>>},
    {"EaseInSine", Ease<Sine>},
    {"EaseOutSine", Ease<Out<Sine>>},
    {"EaseInOutSine", Ease<InOut<Sine>>},
    {"EaseInExpo", Ease<Expo>},
    {"EaseOutExpo", Ease<Out<Expo>>},
    {"EaseInOutExpo", Ease<InOut<Expo>>},
    {"EaseInCirc", Ease<Circ>},
    {"EaseOutCirc", Ease<Out<Circ>>},
    {"EaseInOutCirc", Ease<InOut<Circ>>},
    {"Linear", Ease<Linear>},
    {"Spring", Ease<Spring>},
    {"EaseInBounce", Ease<Bounce>},
    {"EaseOutBounce", Ease<Out<Bounce>>},
    {"EaseInOutBounce", Ease<InOut<Bounce>>},
    {"EaseInBack", Ease<Back>},
    {"EaseOutBack", Ease<Out<Back>>},
    {"EaseInOutBack", Ease<InOut<BackFurther>>},
    {"EaseInElastic", Ease<Elastic>},
    {"EaseOutElastic", Ease<Out<Elastic>>},
    {"EaseInOutElastic", Ease<InOut<Elastic>>},
    {"EaseInBack2", Ease<BackFurther>},
};

}  // namespace

// Compares the names in turn, with case. The result points to a function, so it stays valid and
// can be kept instead of searching again.
Easing EasingNamed(std::string_view name) {
  for (const auto& [known, easing] : easings) {
    if (known == name) return easing;
  }
  throw ArgumentException(fmt::format("There is no easing '{}'", name));
}

}  // namespace Engine
