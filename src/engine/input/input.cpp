#include "engine/input/input.h"

namespace Engine {

void Input::Press(Key key) {
  if (!down[At(key)]) wentDown.set(At(key));
  down.set(At(key));
}

void Input::Release(Key key) {
  if (down[At(key)]) wentUp.set(At(key));
  down.reset(At(key));
}

void Input::Sample() {
  held = down | wentDown;
  pressed = std::exchange(wentDown, {});
  released = std::exchange(wentUp, {});
}

}  // namespace Engine
