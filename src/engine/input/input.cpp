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

void Input::PressFinger(int finger, const glm::vec2& point) {
  nextTouches.push_back({TouchEvent::Kind::Press, finger, point});
}

// Of moves in a row only the last counts: a frame sees where the finger is, not how it came there.
void Input::MoveFinger(int finger, const glm::vec2& point) {
  const auto isItsMove = [&](const TouchEvent& event) {
    return event.kind == TouchEvent::Kind::Move && event.finger == finger;
  };
  if (nextTouches.empty() || !isItsMove(nextTouches.back())) {
    nextTouches.push_back({TouchEvent::Kind::Move, finger, point});
  } else {
    nextTouches.back().point = point;
  }
}

void Input::ReleaseFinger(int finger, const glm::vec2& point) {
  nextTouches.push_back({TouchEvent::Kind::Release, finger, point});
}

void Input::TurnWheel(const glm::vec2& point, float amount) {
  nextTouches.push_back({TouchEvent::Kind::Scroll, MOUSE, point, amount});
}

void Input::ReleaseAll() {
  wentUp |= std::exchange(down, {});
  nextTouches.push_back({.kind = TouchEvent::Kind::Cancel});
}

void Input::Sample() {
  held = down | wentDown;
  pressed = std::exchange(wentDown, {});
  released = std::exchange(wentUp, {});

  // Swapped, not replaced, so that their memory serves on.
  touches.swap(nextTouches);
  nextTouches.clear();
  typed.swap(nextTyped);
  nextTyped.clear();
  composed = nextComposed;
}

}  // namespace Engine
