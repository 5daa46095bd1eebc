/*
 * Makes rotations from directions or angles and reads angles back from them. Directions need not
 * have length 1; where one is too short to point anywhere, the result is no turn at all.
 * RotationFromDegrees and DegreesFromRotation rely on the same order of axes, so they must change
 * together.
 */
#include "engine/math/rotation.h"

#include <cmath>

namespace Engine {
namespace {

constexpr float tiny = 1e-6f;

// Takes from UP its part along the direction, which must have length 1. Nothing is left where that
// is vertical, and RIGHT serves instead.
glm::vec3 AnyAcross(const glm::vec3& direction) {
  const glm::vec3 across = UP - direction * glm::dot(UP, direction);
  return glm::dot(across, across) > tiny ? glm::normalize(across) : RIGHT;
}

float ReadableDegrees(double radians) {
  constexpr double rounding = 1e-4;
  const double angle = glm::degrees(radians);
  const double whole = std::round(angle);
  const double readable = std::abs(angle - whole) < rounding ? whole : angle;
  return static_cast<float>(readable < 0 ? readable + 360 : readable);
}

}  // namespace

glm::quat RotationBetween(const glm::vec3& from, const glm::vec3& to) {
  const float lengths = glm::length(from) * glm::length(to);
  if (lengths < tiny) return {1, 0, 0, 0};
  const float cosine = glm::dot(from, to) / lengths;
  // At half a turn the cross product vanishes and gives no axis, so one is chosen.
  if (cosine < -1 + tiny) return glm::angleAxis(glm::pi<float>(), AnyAcross(glm::normalize(from)));
  const glm::vec3 axis = glm::cross(from, to) / lengths;
  // Normalizing this sum halves the angle, as a quaternion needs: RIGHT to UP gives (1, 0, 0, 1),
  // a quarter turn about z.
  return glm::normalize(glm::quat(1 + cosine, axis.x, axis.y, axis.z));
}

glm::quat LookRotation(const glm::vec3& forward, const glm::vec3& up) {
  if (glm::dot(forward, forward) < tiny * tiny) return {1, 0, 0, 0};
  const glm::vec3 ahead = glm::normalize(forward);
  const glm::vec3 side = glm::cross(up, ahead);
  // `up` lies along the view and cannot tell where right is.
  if (glm::dot(side, side) < tiny) return RotationBetween(FORWARD, ahead);
  const glm::vec3 right = glm::normalize(side);
  return glm::normalize(glm::quat_cast(glm::mat3(right, glm::cross(ahead, right), ahead)));
}

glm::quat RotationFromDegrees(const glm::vec3& angles) {
  const glm::vec3 radians = glm::radians(angles);
  return glm::angleAxis(radians.y, UP) * glm::angleAxis(radians.x, RIGHT) *
         glm::angleAxis(radians.z, FORWARD);
}

glm::vec3 DegreesFromRotation(const glm::quat& rotation) {
  const glm::dmat3 axes = glm::mat3_cast(glm::normalize(glm::dquat(rotation)));
  const glm::dvec3 &right = axes[0], &up = axes[1], &forward = axes[2];
  const double level = std::hypot(forward.x, forward.z);
  // `level` is never negative, so x stays within 90 degrees of the horizon: (100, 0, 0) reads as
  // (80, 180, 180).
  const double x = std::atan2(-forward.y, level);
  // Looking straight up or down, turns about y and z are the same one: it counts as one about y.
  const bool isUpright = level < tiny;
  const double y = isUpright ? std::atan2(-right.z, right.x) : std::atan2(forward.x, forward.z);
  const double z = isUpright ? 0 : std::atan2(right.y, up.y);
  return {ReadableDegrees(x), ReadableDegrees(y), ReadableDegrees(z)};
}

}  // namespace Engine
