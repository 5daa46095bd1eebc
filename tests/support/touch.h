#pragma once

#include "engine/input/input.h"
#include "engine/ui/widget.h"

// The player's finger. What it does is heard in the next frame.

// Goes down and up where the widget's middle is: whatever lies on top there is tapped.
inline void Tap(const Engine::Widget& widget) {
  const glm::vec2 point = widget.ScreenPoint();
  Engine::Input::Current().PressFinger(1, point);
  Engine::Input::Current().ReleaseFinger(1, point);
}
