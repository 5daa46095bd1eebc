#pragma once

#include "engine/ui/controls/button.h"

namespace Engine {

// A window on what lies below its object, which the player drags up and down; also by the buttons in it; the
// mouse's wheel moves it as well. A clipping panel beside it is made when there is none.
//
// To scroll, the object itself moves; the window's rectangle stays where it was.
class ScrollView final : public Button {
 public:
  static constexpr std::string_view TypeName = "UI.ScrollView";

  ScrollView() { size = {600, 400}; }

  // The content has moved under the window.
  Event<> moved;

  void ResetPosition();  // back to the start at once
  // Glides to the nearest place at which the content fills the window from the top. Does so by itself when
  // the player lets go.
  void SpringBack();

  // For the one who hears the fingers.
  void Hold();
  void Drag(float distance);
  void LetGo();
  void TurnWheel(float amount);  // up is positive

  Rect LocalRect() const override;

  void OnCreated() override;
  void Update() override;

 private:
  void Move(float distance);
  float WayIntoBounds() const;

  float offset = 0;    // how far the content is above its start
  float dragged = 0;   // in this frame
  float velocity = 0;  // units a second
  bool isHeld = false;
  bool isSpringing = false;
};

}  // namespace Engine
