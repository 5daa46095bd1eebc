#pragma once

#include "engine/core/event.h"
#include "engine/ui/pictures/sprite.h"

namespace Engine {

// A sprite that hears touches; without a sprite's name, a bare touch area. Only the topmost button under a
// finger hears it, and only while it is visible.
//
// It belongs to the finger that is on it or has pressed it; others do nothing to it meanwhile.
// Handlers may do anything, even destroy the button.
class Button : public Sprite {
 public:
  static constexpr std::string_view TypeName = "UI.Button";

  Button() { size = {200, 64}; }

  // Something to drag, such as a joystick: a finger that has moved far doesn't click it.
  bool isForDragging = false;

  // True when a finger goes down on it; false when that finger is lifted, wherever it then is, even if the
  // button has been hidden meanwhile.
  Event<bool> press;
  // The finger was lifted on it. One that has scrolled a view meanwhile doesn't click.
  Event<> click;
  // The finger that pressed it has moved, by so many units of the interface.
  Event<glm::vec2> drag;
  // A held finger slides onto it and off it. One that was pressed elsewhere also slides off when it is
  // lifted.
  Event<> dragOver;
  Event<> dragOut;
  // The mouse comes over it and leaves it, pressed or not.
  Event<bool> hover;
  // The mouse's wheel is turned over it.
  Event<float> scroll;

  bool IsPressed() const { return isPressed; }
  bool IsHovered() const { return isHovered; }
  glm::vec3 TouchPoint() const { return touchPoint; }  // in the world, where it was last pressed or dragged

  std::string Content() const override;

 protected:
  // For what a kind of button does itself, before its handlers hear it.
  virtual void OnClick() {}

 private:
  friend class TouchRouter;

  bool isPressed = false;
  bool isHovered = false;
  glm::vec3 touchPoint{0};
};

}  // namespace Engine
