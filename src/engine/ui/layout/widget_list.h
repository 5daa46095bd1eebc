#pragma once

#include <string>
#include <vector>

#include "engine/core/application_part.h"
#include "engine/ui/controls/button.h"

namespace Engine {

// The running widgets of the whole interface.
class WidgetList : public ApplicationPart<WidgetList> {
 public:
  // What is visible, in the order in which it is drawn: by the depth of camera, panel and widget, then by
  // hierarchy. Valid until the next call.
  const std::vector<const Widget*>& InDrawingOrder() const;

  // The same for people without a screen: a line for each that shows something, with its path, its
  // rectangle on the screen (left, bottom, width and height in pixels) and its text or picture.
  std::string Describe() const;

  // The topmost visible button there, if any.
  Button* ButtonAt(const glm::vec2& screenPoint) const;

  // The frame's side: after a change of the screen's size all anchors take hold again.
  void FollowScreen();

  // Told by the widgets.
  void Enter(Widget& widget) { widgets.push_back(&widget); }
  void Leave(Widget& widget);

 private:
  std::vector<Widget*> widgets;
  mutable std::vector<const Widget*> inDrawingOrder;  // only its memory lasts
  glm::vec2 screenSize{0};
};

}  // namespace Engine
