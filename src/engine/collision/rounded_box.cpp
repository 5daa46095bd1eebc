#include "engine/collision/rounded_box.h"

#include <cmath>
#include <limits>

namespace Engine {
namespace {

constexpr double miss = std::numeric_limits<double>::infinity();

// Rounds the edges of a sharp box by a hair, and gives a flat one that thickness. So every shape has a depth
// that tells a hit from a brush, and flat ones in one plane meet however their turns were rounded.
RoundedBox Softened(RoundedBox shape) {
  constexpr double hair = 2 * TOUCH;
  if (shape.radius < hair) {
    shape.half = glm::max(shape.half - hair, 0.0);
    shape.radius = hair;
  }
  return shape;
}

glm::dvec3 ToLocal(const RoundedBox& shape, const glm::dvec3& point) {
  return (point - shape.center) * shape.axes;
}

// From the nearest point of a box around the origin.
glm::dvec3 AwayFrom(const glm::dvec3& half, const glm::dvec3& point) {
  return point - glm::clamp(point, -half, half);
}

// The stretch of a ray, by distances, within something convex; empty when it ends before it begins.
struct Stretch {
  double begin;
  double end;
};

Stretch Within(const glm::dvec3& half, const glm::dvec3& origin, const glm::dvec3& direction) {
  Stretch inside{0, miss};
  for (int i = 0; i < 3; ++i) {
    if (direction[i] == 0) {
      if (std::abs(origin[i]) <= half[i]) continue;
      return {miss, 0};
    }
    const double one = (-half[i] - origin[i]) / direction[i];
    const double other = (half[i] - origin[i]) / direction[i];
    inside.begin = std::max(inside.begin, std::min(one, other));
    inside.end = std::min(inside.end, std::max(one, other));
  }
  return inside;
}

// Where the ray next passes one of the six planes of the box's faces.
double NextPlane(const glm::dvec3& half, const glm::dvec3& origin, const glm::dvec3& direction,
                 Stretch rest) {
  double next = rest.end;
  for (int i = 0; i < 3; ++i) {
    if (direction[i] == 0) continue;
    for (const double plane : {-half[i], half[i]}) {
      const double passed = (plane - origin[i]) / direction[i];
      if (passed > rest.begin && passed < next) next = passed;
    }
  }
  return next;
}

// The part of a stretch between two such planes that lies within the radius of the box. There the squared
// distance from the box is one quadratic function: a t² + 2 b t + c.
Stretch WithinRadius(const glm::dvec3& half, double radius, const glm::dvec3& origin,
                     const glm::dvec3& direction, Stretch part) {
  const glm::dvec3 middle = origin + direction * ((part.begin + part.end) / 2);
  double a = 0, b = 0, c = -radius * radius;
  for (int i = 0; i < 3; ++i) {
    if (std::abs(middle[i]) <= half[i]) continue;
    const double away = origin[i] - std::copysign(half[i], middle[i]);
    a += direction[i] * direction[i];
    b += direction[i] * away;
    c += away * away;
  }
  if (a == 0) return c <= 0 ? part : Stretch{miss, 0};
  const double discriminant = b * b - a * c;
  if (!(discriminant >= 0)) return {miss, 0};
  const double root = std::sqrt(discriminant);
  return {std::max(part.begin, (-b - root) / a), std::min(part.end, (-b + root) / a)};
}

// How far a ray from outside goes until it is within the radius of a box around the origin.
double Entry(const glm::dvec3& half, double radius, const glm::dvec3& origin, const glm::dvec3& direction) {
  const Stretch around = Within(half + radius, origin, direction);
  if (!(around.begin <= around.end)) return miss;
  // From here on near the box, so that a far origin costs no exactness.
  const glm::dvec3 start = origin + direction * around.begin;
  Stretch rest{0, around.end - around.begin};
  while (true) {
    const Stretch part{rest.begin, NextPlane(half, start, direction, rest)};
    const Stretch inside = WithinRadius(half, radius, start, direction, part);
    if (inside.begin <= inside.end) return around.begin + inside.begin;
    if (!(part.end < rest.end)) return miss;
    rest.begin = part.end;
  }
}

bool IsLine(const RoundedBox& shape) { return shape.half.x == 0 && shape.half.z == 0; }

bool LineTouches(const RoundedBox& line, const RoundedBox& other) {
  const RoundedBox soft = Softened(other);
  const double radius = line.radius + soft.radius + TOUCH;
  const glm::dvec3 halfLine = line.axes[1] * line.half.y;
  const glm::dvec3 start = ToLocal(soft, line.center - halfLine);
  if (glm::length(AwayFrom(soft.half, start)) <= radius) return true;
  const double length = 2 * line.half.y;
  return length > 0 && Entry(soft.half, radius, start, line.axes[1] * soft.axes) <= length;
}

// Two boxes are apart when they are along one of their axes or across a pair of them.
bool BoxesTouch(const RoundedBox& a, const RoundedBox& b) {
  const glm::dvec3 between = b.center - a.center;
  // In a crowd most lie deep within one another, which takes no more than a look.
  if (AwayFrom(a.half, between * a.axes) == glm::dvec3(0)) return true;
  const auto meetAlong = [&](const glm::dvec3& axis) {
    const double halves =
        glm::dot(glm::abs(axis * a.axes), a.half) + glm::dot(glm::abs(axis * b.axes), b.half);
    return std::abs(glm::dot(between, axis)) <= halves + TOUCH;
  };
  for (int i = 0; i < 3; ++i) {
    if (!meetAlong(a.axes[i]) || !meetAlong(b.axes[i])) return false;
  }
  // Of two that lie in one plane, as in a fight, all other axes are among these.
  if (std::abs(glm::dot(a.axes[2], b.axes[2])) > 1 - 1e-12) return true;
  for (int i = 0; i < 3; ++i) {
    for (int j = 0; j < 3; ++j) {
      const glm::dvec3 across = glm::cross(a.axes[i], b.axes[j]);
      const double length = glm::length(across);
      // For edges that are as good as parallel the faces have decided.
      if (length > 1e-6 && !meetAlong(across / length)) return false;
    }
  }
  return true;
}

}  // namespace

std::optional<Impact> Cast(const RoundedBox& shape, const glm::dvec3& origin, const glm::dvec3& direction,
                           double radius) {
  const RoundedBox soft = Softened(shape);
  const double reach = soft.radius + radius;
  const glm::dvec3 start = ToLocal(soft, origin);
  const glm::dvec3 ahead = direction * soft.axes;
  if (glm::length(AwayFrom(soft.half, start)) <= reach + TOUCH) return std::nullopt;
  const double distance = Entry(soft.half, reach, start, ahead);
  if (distance == miss || Entry(soft.half, reach - TOUCH, start, ahead) == miss) return std::nullopt;
  const glm::dvec3 away = AwayFrom(soft.half, start + ahead * distance);
  return Impact{distance, soft.axes * glm::normalize(away)};
}

bool Touches(const RoundedBox& a, const RoundedBox& b) {
  if (IsLine(a)) return LineTouches(a, b);
  if (IsLine(b)) return LineTouches(b, a);
  return BoxesTouch(a, b);
}

NearestSurface FindNearestSurface(const RoundedBox& shape, const glm::dvec3& point) {
  const glm::dvec3 local = ToLocal(shape, point);
  const glm::dvec3 away = AwayFrom(shape.half, local);
  const double fromBox = glm::length(away);
  glm::dvec3 normal{0};
  double distance = fromBox - shape.radius;
  if (fromBox > 0) {
    normal = away / fromBox;
  } else {
    int nearest = 0;
    const glm::dvec3 depth = shape.half - glm::abs(local);
    for (int i = 1; i < 3; ++i) {
      if (depth[i] < depth[nearest]) nearest = i;
    }
    normal[nearest] = std::copysign(1.0, local[nearest]);
    distance -= depth[nearest];
  }
  return {shape.center + shape.axes * (local - normal * distance), shape.axes * normal, distance};
}

}  // namespace Engine
