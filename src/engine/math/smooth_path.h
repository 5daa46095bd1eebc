#pragma once

#include <glm/glm.hpp>
#include <vector>

namespace Engine {

// A smooth open curve through points, to be walked along. Lengths are true to a thousandth.
class SmoothPath {
 public:
  explicit SmoothPath(const std::vector<glm::vec2>& points);

  float Length() const;
  // After a walk of that distance from the first point. Stops at both ends; the origin where there is no
  // point.
  glm::vec2 PointAt(float distance) const;

 private:
  struct Vertex {
    glm::vec2 point;
    float distance;
  };

  void Add(const glm::vec2& point);

  std::vector<Vertex> vertices;
};

}  // namespace Engine
