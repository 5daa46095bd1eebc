/*
 * Turns points into a chain of short straight pieces along cubic Bezier curves. The constructor
 * does all the work and stores with each vertex its distance from the start; PointAt then needs
 * only a binary search and a blend between two vertices.
 */
#include "engine/math/smooth_path.h"

#include <algorithm>

namespace Engine {
namespace {

constexpr int STEPS_BETWEEN_POINTS = 64;

// The way in which the curve passes a point: as from the one before it to the one after it.
glm::vec2 DirectionAt(const std::vector<glm::vec2>& points, std::size_t i) {
  // Needs a neighbour on both sides, so the constructor asks for inner points only.
  const glm::vec2 way = points[i + 1] - points[i - 1];
  const float length = glm::length(way);
  // Neighbours in the same place give no direction; the zero vector avoids a division by 0 and
  // puts the handle on the point itself.
  return length > 0 ? way / length : way;
}

glm::vec2 Bezier(const glm::vec2& a, const glm::vec2& b, const glm::vec2& c, const glm::vec2& d, float t) {
  const float rest = 1 - t;
  return rest * rest * rest * a + 3 * rest * rest * t * b + 3 * rest * t * t * c + t * t * t * d;
}

}  // namespace

SmoothPath::SmoothPath(const std::vector<glm::vec2>& points) {
  if (!points.empty()) Add(points.front());
  for (std::size_t i = 0; i + 1 < points.size(); ++i) {
    const glm::vec2 &from = points[i], &to = points[i + 1];
    // With handles at a third, evenly spaced points on a line are passed at constant speed.
    const float reach = glm::distance(from, to) / 3;
    const bool isFirst = i == 0, isLast = i + 2 == points.size();
    glm::vec2 leaving = isFirst ? from : from + DirectionAt(points, i) * reach;
    glm::vec2 arriving = isLast ? to : to - DirectionAt(points, i + 1) * reach;
    // An end is free to look where the rest of the curve goes.
    if (isFirst) leaving = glm::mix(from, arriving, 0.5f);
    // Uses the `leaving` that was just set, so the order matters. With only two points the handles
    // lie at 1/2 and 3/4 of the way, which keeps the line straight.
    if (isLast) arriving = glm::mix(to, leaving, 0.5f);
    // Starts at 1 because `from` is already there; `to` is added as given, free of rounding.
    for (int step = 1; step < STEPS_BETWEEN_POINTS; ++step) {
      Add(Bezier(from, leaving, arriving, to, static_cast<float>(step) / STEPS_BETWEEN_POINTS));
    }
    Add(to);
  }
}

void SmoothPath::Add(const glm::vec2& point) {
  const float distance = vertices.empty() ? 0 : Length() + glm::distance(vertices.back().point, point);
  vertices.push_back({point, distance});
}

float SmoothPath::Length() const { return vertices.empty() ? 0 : vertices.back().distance; }

glm::vec2 SmoothPath::PointAt(float distance) const {
  if (vertices.empty()) return {0, 0};
  const auto isBefore = [](const Vertex& vertex, float wanted) { return vertex.distance < wanted; };
  // Finds the first vertex at or beyond the distance. The one before it is strictly nearer, so the
  // division below is never by 0, even where vertices coincide.
  const auto next = std::lower_bound(vertices.begin(), vertices.end(), distance, isBefore);
  if (next == vertices.begin()) return vertices.front().point;
  if (next == vertices.end()) return vertices.back().point;
  const Vertex& last = *std::prev(next);
  return glm::mix(last.point, next->point, (distance - last.distance) / (next->distance - last.distance));
}

}  // namespace Engine
