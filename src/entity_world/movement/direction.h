#pragma once

#include <glm/glm.hpp>

#include "foundation/text/enum_names.h"

// The horizontal ones are the sign of x.
enum class Direction { Left = -1, Right = 1, Up = 2, Down = -2 };

template <>
inline constexpr std::pair<Direction, std::string_view> ENUM_NAMES<Direction>[] = {
    {Direction::Left, "Left"},
    {Direction::Right, "Right"},
    {Direction::Up, "Up"},
    {Direction::Down, "Down"},
};

namespace DirectionMethods {

// Zero for what isn't one of the four.
constexpr glm::vec2 ToNormalizedVector2(Direction direction) {
  switch (direction) {
    case Direction::Right:
      return {1, 0};
    case Direction::Left:
      return {-1, 0};
    case Direction::Up:
      return {0, 1};
    case Direction::Down:
      return {0, -1};
  }
  return {0, 0};
}

// Of left and right.
constexpr Direction Opposite(Direction direction) {
  return direction == Direction::Left ? Direction::Right : Direction::Left;
}

}  // namespace DirectionMethods

namespace VectorExtension {

// Right for an x of 0.
constexpr Direction ToLeftOrRightDirectionEnum(const glm::vec2& v) {
  return v.x < 0 ? Direction::Left : Direction::Right;
}

// What was meant for one direction, as it is for the other: x is mirrored when they differ.
constexpr glm::vec2 FlipFollowDirection(const glm::vec2& v, Direction newDirection,
                                        Direction currentDirection) {
  return {newDirection == currentDirection ? v.x : -v.x, v.y};
}
constexpr glm::vec3 FlipFollowDirection(const glm::vec3& v, Direction newDirection,
                                        Direction currentDirection) {
  return {newDirection == currentDirection ? v.x : -v.x, v.y, v.z};
}

}  // namespace VectorExtension
