#pragma once

#include <glm/glm.hpp>
#include <optional>

namespace Engine {

// What is nearer than this touches, and what runs along a surface this near to it only brushes it. It evens
// out the rounding of positions and turns, and lies well below the promised exactness.
inline constexpr double TOUCH = 2e-5;

// The one shape behind all colliders: a box with everything within a radius of it. A sphere is one around a
// point, a capsule one around a line along y. In double precision, where squares of any float fit.
struct RoundedBox {
  glm::dvec3 center{0};
  glm::dmat3 axes{1};  // the box's own, as columns
  glm::dvec3 half{0};  // of the box without the rounding
  double radius = 0;

  double Reach() const { return glm::length(half) + radius; }
};

struct Impact {
  double distance;
  glm::dvec3 normal;
};

// Where a sphere that moves along a unit direction first meets the shape. One that touches it already, or
// only brushes it, doesn't.
std::optional<Impact> Cast(const RoundedBox& shape, const glm::dvec3& origin, const glm::dvec3& direction,
                           double radius);

// Both may be sharp boxes; of two others, one must be a sphere or a capsule.
bool Touches(const RoundedBox& a, const RoundedBox& b);

// The place of a surface that is nearest to a point.
struct NearestSurface {
  glm::dvec3 place;
  glm::dvec3 normal;
  double distance;  // negative for a point inside
};
NearestSurface FindNearestSurface(const RoundedBox& shape, const glm::dvec3& point);

}  // namespace Engine
