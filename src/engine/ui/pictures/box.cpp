/*
 * Measures the room that widgets take, by growing upright rectangles around their corners. An
 * empty box has its limits the wrong way round at infinity, so adding it to another changes
 * nothing.
 */
#include "engine/ui/pictures/box.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/widget.h"

namespace Engine {

void Box::Add(const glm::vec2& point) {
  low = glm::min(low, point);
  high = glm::max(high, point);
}

void Box::Add(const Box& box) {
  low = glm::min(low, box.low);
  high = glm::max(high, box.high);
}

Box BoxOf(const Widget& widget, const Transform* space) {
  Box box;
  // All four corners, because a turned widget may have its extremes at any of them.
  for (const glm::vec2 corner : {glm::vec2(0, 0), glm::vec2(1, 0), glm::vec2(0, 1), glm::vec2(1, 1)}) {
    const glm::vec3 point = widget.WorldPoint(corner);
    box.Add(space == nullptr ? point : space->ToLocal(point));
  }
  return box;
}

Box BoxOfAll(const SceneObject& object, const Transform* space) {
  Box box;
  // This leaves out the children too, while a widget switched off leaves out only itself.
  if (!object.IsSwitchedOn()) return box;
  const Widget* const widget = object.Find<Widget>();
  if (widget != nullptr && widget->IsSwitchedOn()) box.Add(BoxOf(*widget, space));
  for (std::size_t i = 0; i < object.ChildCount(); ++i) box.Add(BoxOfAll(object.Child(i), space));
  return box;
}

}  // namespace Engine
