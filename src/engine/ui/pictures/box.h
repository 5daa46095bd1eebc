#pragma once

#include <glm/glm.hpp>
#include <limits>

namespace Engine {

class SceneObject;
class Transform;
class Widget;

// An upright rectangle that grows to hold what is added. A new one holds nothing.
struct Box {
  glm::vec2 low{std::numeric_limits<float>::infinity()};
  glm::vec2 high{-std::numeric_limits<float>::infinity()};

  bool IsEmpty() const { return low.x > high.x || low.y > high.y; }
  glm::vec2 Size() const { return IsEmpty() ? glm::vec2(0) : high - low; }
  void Add(const glm::vec2& point);
  void Add(const Box& box);
};

// In the space of a transform, or in the world without one.
Box BoxOf(const Widget& widget, const Transform* space);
// Of all widgets on and below an object, except what is switched off.
Box BoxOfAll(const SceneObject& object, const Transform* space);

}  // namespace Engine
