#pragma once

#include <glm/glm.hpp>
#include <string>
#include <vector>

// Cuts a cone into rectangles along its axis, each a little wider than the one before, because that is what
// collision queries know.
class ConeShapeSimulator {
 public:
  struct Rect {
    glm::vec2 size;  // along the axis, and across it
    glm::vec2 worldPosOfCenter;

    std::string ToString() const;
  };

  ConeShapeSimulator(float widthTop, float widthBottom, float height, int n, const glm::vec2& right,
                     const glm::vec2& worldPosOfOrigin);

  // From the narrow end, where the cone starts.
  int Count() const { return n; }
  Rect RectAt(int index) const;
  std::vector<Rect> CreateRects() const;

 private:
  float widthTop;
  float widthBottom;
  float height;
  int n;
  glm::vec2 right;
  glm::vec2 worldPosOfOrigin;
};
