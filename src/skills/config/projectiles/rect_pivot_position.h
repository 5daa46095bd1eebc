#pragma once

#include <glm/glm.hpp>

#include "foundation/text/enum_names.h"

namespace Skills {

// Where a rectangle lies, seen from its owner, by its middle or its bottom left corner.
class RectPivotPosition {
 public:
  enum class PivotType { Center, BottomLeft };

  RectPivotPosition(PivotType type, const glm::vec2& pivotPosition, const glm::vec2& dimension);

  glm::vec2 RelativePositionOfPivotAt(PivotType type) const;

  // The middle moves by half of what the rectangle grows; what it was made of stays as it is.
  RectPivotPosition& ChangeDimension(const glm::vec2& newDimension);

 private:
  PivotType pivotType;
  glm::vec2 pivotRelativePosition;
  glm::vec2 rectDimension;
  glm::vec2 centerPivotRelativePosition;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::RectPivotPosition::PivotType, std::string_view>
    ENUM_NAMES<Skills::RectPivotPosition::PivotType>[] = {
        {Skills::RectPivotPosition::PivotType::Center, "Center"},
        {Skills::RectPivotPosition::PivotType::BottomLeft, "BottomLeft"},
};
