#pragma once

#include <bitset>
#include <cstdint>
#include <glm/glm.hpp>
#include <string>
#include <vector>

#include "engine/core/application_part.h"

namespace Engine {

// The keys that the game listens to. Letters, digits and function keys lie in a row: F1 + 2 is F3.
// clang-format off
enum class Key : std::uint8_t {
  A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
  Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
  Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
  KeypadPeriod, KeypadEnter,
  F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
  Left, Right, Up, Down, Insert, Home, PageUp,
  Escape, Return, Space, Minus, Comma, Period, Slash,
  LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
};
// clang-format on

// Something that a finger does, at a point of the screen in pixels from its lower left corner. A Cancel lifts
// all fingers at once, and none of them clicks.
struct TouchEvent {
  enum class Kind { Press, Move, Release, Scroll, Cancel };

  Kind kind;
  int finger;
  glm::vec2 point;
  float amount = 0;  // of a scroll
};

// The number of the mouse among the fingers. It alone also moves while it isn't pressed, and scrolls.
inline constexpr int MOUSE = 0;

// What the player does, as it stands for the whole of a frame.
class Input : public ApplicationPart<Input> {
 public:
  // A tap that falls between two frames counts in the next one as all three.
  bool IsHeld(Key key) const { return held[At(key)]; }
  bool WasPressed(Key key) const { return pressed[At(key)]; }
  bool WasReleased(Key key) const { return released[At(key)]; }

  // In the order in which they happened. The widgets hear them from TouchRouter.
  const std::vector<TouchEvent>& TouchEvents() const { return touches; }
  const std::string& TypedText() const { return typed; }  // a backspace is "\b"
  // What is being put together out of several keys, as Japanese is, and will be typed when it is ready.
  const std::string& ComposedText() const { return composed; }

  // The host's side, at any time. A key that repeats while it is down was pressed once.
  void Press(Key key);
  void Release(Key key);
  void PressFinger(int finger, const glm::vec2& point);
  void MoveFinger(int finger, const glm::vec2& point);
  void ReleaseFinger(int finger, const glm::vec2& point);
  void TurnWheel(const glm::vec2& point, float amount);
  // For when the device may never tell that keys and fingers are lifted.
  void ReleaseAll();
  void Type(std::string_view text) { nextTyped += text; }
  void Compose(std::string_view text) { nextComposed = text; }  // in place of what it was

  // The frame's side: what the host told since the last call becomes the state of the frame that begins.
  void Sample();

 private:
  using Keys = std::bitset<static_cast<std::size_t>(Key::RightAlt) + 1>;
  static std::size_t At(Key key) { return static_cast<std::size_t>(key); }

  Keys held, pressed, released;
  Keys down, wentDown, wentUp;

  std::vector<TouchEvent> touches, nextTouches;
  std::string typed, nextTyped;
  std::string composed, nextComposed;
};

}  // namespace Engine
