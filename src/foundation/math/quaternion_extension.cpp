/*
 * Blends quaternions and raises them to powers as plain sets of four numbers. Pow splits one into
 * magnitude and angle and rebuilds it through Exp.
 */
#include "foundation/math/quaternion_extension.h"

#include <cmath>

namespace QuaternionExtension {
namespace {

glm::vec3 VectorPart(const glm::quat& q) { return {q.x, q.y, q.z}; }

glm::vec3 Direction(const glm::vec3& v) {
  const float length = glm::length(v);
  return length == 0 ? v : v / length;
}

}  // namespace

glm::quat Interpolate(const glm::quat& p, const glm::quat& q, const Easing& easing, float t, bool shortWay) {
  const float k = easing(0, 1, t);
  // p and -p are the same rotation; a negative dot product means that -p is nearer to q.
  const glm::quat start = shortWay && glm::dot(p, q) < 0 ? -p : p;
  return start * (1 - k) + q * k;
}

glm::quat ScalarMultiply(const glm::quat& q, float s) { return q * s; }

float Magnitude(const glm::quat& q) { return glm::length(q); }

glm::quat Exp(const glm::quat& q) {
  const glm::vec3 v = VectorPart(q);
  const float angle = glm::length(v);
  return glm::quat(std::cos(angle), Direction(v) * std::sin(angle)) * std::exp(q.w);
}

glm::quat Pow(const glm::quat& q, float p) {
  const float magnitude = Magnitude(q);
  if (magnitude == 0) return q;
  // Rounding can push the ratio just past 1, where acos gives NaN.
  const float angle = std::acos(std::clamp(q.w / magnitude, -1.0f, 1.0f));
  // Magnitude 4 and angle 0.6 to the power 0.5 become 2 and 0.3.
  return Exp(glm::quat(0, Direction(VectorPart(q)) * (angle * p))) * std::pow(magnitude, p);
}

}  // namespace QuaternionExtension
