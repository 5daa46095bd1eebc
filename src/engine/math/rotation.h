#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine {

// x points right, y up, z away from the viewer.
inline constexpr glm::vec3 RIGHT{1, 0, 0};
inline constexpr glm::vec3 UP{0, 1, 0};
inline constexpr glm::vec3 FORWARD{0, 0, 1};

// The shortest turn that takes one direction to the other. Opposite directions turn half way about the
// y axis where that does it: a figure that faces the other way keeps its head up.
glm::quat RotationBetween(const glm::vec3& from, const glm::vec3& to);

// Takes FORWARD to `forward` with the head as near to `up` as can be.
glm::quat LookRotation(const glm::vec3& forward, const glm::vec3& up = UP);

// Turns by degrees about z, then x, then y.
glm::quat RotationFromDegrees(const glm::vec3& angles);

// The same angles back, each from 0 up to but not including 360. What rounding left beside a whole degree is
// taken off: no turn reads exactly (0, 0, 0), half a turn to the left (0, 180, 0).
glm::vec3 DegreesFromRotation(const glm::quat& rotation);

}  // namespace Engine
