#pragma once

#include <deque>
#include <glm/glm.hpp>
#include <optional>

namespace Skills {

// Picks places to teleport to: cells of a grid around a target, never close to where it has just been.
class Grid2 {
 public:
  struct Layout {
    int rowCount = 3;
    int columnCount = 3;
    float width = 3;
    float height = 3;
    glm::vec2 relativePosOfCenter{0, 0};  // from the target
    float mostLeft = 0;                   // of the stage; the grid stays within
    float mostRight = 0;
    float blacklistRadius = 0;
  };

  explicit Grid2(const Layout& gridLayout) : layout(gridLayout) {}

  // The centre of a free cell, or none.
  std::optional<glm::vec2> ObtainFirstTime(const glm::vec2& pivot, const glm::vec2& startPosition);
  std::optional<glm::vec2> Obtain(const glm::vec2& pivot);

 private:
  glm::vec2 BottomLeft(const glm::vec2& pivot) const;
  bool IsFree(const glm::vec2& cell) const;

  // To developers.
  void ShowGrid(const glm::vec2& bottomLeft) const;
  void ShowPlace(const glm::vec2& place) const;

  Layout layout;
  std::deque<glm::vec2> lastTwoPlaces;  // the cells picked last, and before those where it started
};

}  // namespace Skills
