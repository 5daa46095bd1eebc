#pragma once

#include <functional>
#include <glm/gtc/quaternion.hpp>

namespace QuaternionExtension {

// The value between start and end for a t from 0 to 1.
using Easing = std::function<float(float start, float end, float t)>;

// Straight from p to q, component by component: the result is no unit quaternion on the way. The short way
// never turns by more than half.
glm::quat Interpolate(const glm::quat& p, const glm::quat& q, const Easing& easing, float t, bool shortWay);

glm::quat ScalarMultiply(const glm::quat& q, float s);
float Magnitude(const glm::quat& q);
glm::quat Exp(const glm::quat& q);
glm::quat Pow(const glm::quat& q, float p);

}  // namespace QuaternionExtension
