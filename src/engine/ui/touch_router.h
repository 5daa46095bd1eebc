#pragma once

#include <vector>

#include "engine/core/application_part.h"
#include "engine/input/input.h"
#include "engine/ui/controls/scroll_view.h"
#include "engine/ui/controls/text_input.h"

namespace Engine {

// Passes what the fingers do on to the widgets under them.
class TouchRouter : public ApplicationPart<TouchRouter> {
 public:
  // The one that takes what is typed, if any: while there is one, the host shows its keyboard.
  TextInput* Writing() const { return writing && writing->IsRunning() ? writing.Get() : nullptr; }

  // The frame's side: tells of everything that happened since the last frame, in its order.
  void Hear();

 private:
  // One that is held on the screen.
  struct Finger {
    int number;
    glm::vec2 pressedAt;       // on the screen
    glm::vec2 point;           // likewise, now
    Ref<Button> pressed = {};  // none when it went down beside all buttons, or on another finger's
    Ref<Button> over = {};     // what it is on now
    Ref<ScrollView> scrolled = {};
    bool hasMovedFar = false;
    bool isSecondTap = false;  // what lies there now has come with the first one

    bool MayClick() const {
      return !isSecondTap && (!hasMovedFar || !(scrolled || (pressed && pressed->isForDragging)));
    }
  };

  void Hear(const TouchEvent& event);
  static void Scroll(const TouchEvent& event);
  void Press(const TouchEvent& event);
  void Move(Finger& finger, const glm::vec2& point);
  void Drag(const Finger& finger, const glm::vec2& last);
  bool Scrolls(const Finger& finger) const;
  void Slide(Finger& finger);
  void Lift(std::vector<Finger>::iterator place, bool mayClick);
  void Hover(const glm::vec2& point);
  Button* FreeButtonAt(const Finger& finger) const;
  bool IsSecondTap(const glm::vec2& point) const;

  std::vector<Finger> fingers;
  Ref<Button> hovered;  // by the mouse
  struct {
    Ref<Button> button;
    glm::vec2 point{0};
    float age = 0;  // in seconds of real time
  } lastClick;
  Ref<TextInput> writing;
};

}  // namespace Engine
