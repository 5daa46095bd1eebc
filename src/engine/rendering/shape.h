#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/json/optional_member.h"
#include "engine/math/color.h"
#include "engine/rendering/drawing.h"
#include "engine/rendering/material.h"
#include "engine/scene/transform.h"

namespace Engine {

// A flat piece of a model, filled with one colour. What it is follows from its points:
//   one           an ellipse around it, as wide and as high as `widths` says
//   with widths   a line with round ends, so wide at each point: a limb, a rope, a ring
//   without       an outline, with corners unless it is smooth
// Where `widths` or `bones` has fewer entries than there are points, the last one counts for the rest.
struct Shape {
  std::vector<glm::vec2> points{};
  std::vector<float> widths{};
  bool smooth = false;
  float rounding = 0;  // the radius of an outline's corners
  Color color = Color::WHITE;
  std::optional<Color> bottomColor{};  // the colour passes into this one towards the bottom
  int material = 0;                    // the slot of its renderer
  // Where that one's picture lies: so large, and so many times its size left of and below the origin.
  glm::vec2 pictureSize{1};
  glm::vec2 pictureStart{0};
  std::vector<int> bones{};  // on a skinned mesh: whose space each point lies in; without, the object's

  void Members(MemberList& members);
};

// A flat place in the world in which shapes lie.
struct Plane {
  Plane(const glm::vec3& planeOrigin, const glm::vec3& planeRight, const glm::vec3& planeUp)
      : origin(planeOrigin), right(planeRight), up(planeUp) {}
  explicit Plane(const Transform& transform);

  glm::vec3 ToWorld(const glm::vec2& point) const { return origin + right * point.x + up * point.y; }

  glm::vec3 origin;
  glm::vec3 right;
  glm::vec3 up;
};

// The first plane is the object's, the others are its bones'.
void DrawShape(const Shape& shape, std::span<const Plane> planes, const Look& look, Drawing& drawing);

}  // namespace Engine
