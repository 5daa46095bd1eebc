/*
 * Converts between a rectangle's middle and its bottom left corner by adding or taking away half
 * its size.
 */
#include "skills/config/projectiles/rect_pivot_position.h"

namespace Skills {

RectPivotPosition::RectPivotPosition(PivotType type, const glm::vec2& pivotPosition,
                                     const glm::vec2& dimension)
    : pivotType(type),
      pivotRelativePosition(pivotPosition),
      rectDimension(dimension),
      centerPivotRelativePosition(type == PivotType::Center ? pivotPosition
                                                            : pivotPosition + dimension / 2.f) {}

// The pivot given at construction comes back unchanged. For a middle at (0, 2) and size (2, 2),
// BottomLeft gives (-1, 1).
glm::vec2 RectPivotPosition::RelativePositionOfPivotAt(PivotType type) const {
  if (type == pivotType) return pivotRelativePosition;
  if (type == PivotType::Center) return centerPivotRelativePosition;
  return centerPivotRelativePosition - rectDimension / 2.f;
}

RectPivotPosition& RectPivotPosition::ChangeDimension(const glm::vec2& newDimension) {
  // Growing from (2, 2) to (4, 2) moves the middle by (1, 0).
  centerPivotRelativePosition += (newDimension - rectDimension) / 2.f;
  return *this;
}

}  // namespace Skills
