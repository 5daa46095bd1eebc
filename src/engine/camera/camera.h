#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/component.h"

namespace Engine {

// Looks along its object's forward axis, without perspective. The middle of the screen lies at its origin,
// and unless it zooms, the screen's height covers `height` units of its space: so an interface of 720 units
// keeps its proportions, and a wider screen shows more at the sides. One that is squarer than 4:3 shows as
// much at the sides as that, and more above and below.
//
// Points of the view run from (0, 0), lower left, to (1, 1); their z is the distance before the camera.
class Camera final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.Camera";

  float height = 720;
  float zoom = 1;  // 2 shows half as much, twice as large
  int depth = 0;   // the greater draws over the lesser
  std::vector<std::string> layers{"Default"};

  bool Draws(int layer) const;
  glm::vec2 Extent() const;  // the units that the screen covers unless it zooms

  glm::vec3 ViewPoint(const glm::vec3& worldPoint) const;
  glm::vec3 WorldPoint(const glm::vec3& viewPoint) const;
  // In pixels from the screen's lower left corner. The way back gives the point on the plane of the camera.
  glm::vec2 ScreenPoint(const glm::vec3& worldPoint) const;
  glm::vec3 WorldPointAt(const glm::vec2& screenPoint) const;

  // Among running cameras; none where there is none.
  static Camera* ForLayer(int layer);  // the topmost that draws it
  // The running ones, the topmost last. Valid until the next call.
  static const std::vector<Camera*>& InDrawingOrder();
  static Camera* Main();  // the one whose object has the tag "MainCamera"

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void OnDisabled() override;
};

}  // namespace Engine
