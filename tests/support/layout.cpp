/*
 * Looks for faults in the interface by comparing the boxes of its texts and buttons on the screen.
 * LayoutFaults goes through the widgets in drawing order, checks each for itself and then against
 * those drawn before it. The small functions above it decide what counts as holding, touching and
 * being in the way.
 */
#include "support/layout.h"

#include "engine/ui/controls/scroll_view.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "engine/ui/screen.h"

namespace {

struct Item {
  std::string name;
  Engine::Box box;  // on the screen
  bool isText;
  bool isBare;  // a touch area that shows nothing: texts may pass over it
};

bool Holds(const Engine::Box& outer, const Engine::Box& inner) {
  // Boxes that stick out by up to one pixel still count as held, so rounding isn't reported.
  constexpr float SLACK = 1;
  return outer.low.x <= inner.low.x + SLACK && outer.low.y <= inner.low.y + SLACK &&
         outer.high.x >= inner.high.x - SLACK && outer.high.y >= inner.high.y - SLACK;
}

bool Touch(const Engine::Box& a, const Engine::Box& b) {
  // Strict comparisons: a box that ends at 100 and one that begins at 100 lie side by side and
  // don't touch.
  return a.low.x < b.high.x && b.low.x < a.high.x && a.low.y < b.high.y && b.low.y < a.high.y;
}

bool IsInTheWay(const Item& a, const Item& b) {
  if (!Touch(a.box, b.box) || (a.isText && b.isBare) || (a.isBare && b.isText)) return false;
  // Two texts may not overlap at all, not even when one holds the other. For other pairs only a
  // partial overlap counts: a label within its button is fine, one across the button's edge is
  // not.
  return (a.isText && b.isText) || (!Holds(a.box, b.box) && !Holds(b.box, a.box));
}

Engine::Box BoxOnScreen(const Engine::Widget& widget) {
  return {widget.ScreenPoint({0, 0}), widget.ScreenPoint({1, 1})};
}

bool IsPartlyScrolledAway(const Engine::Widget& widget) {
  const auto* const window = widget.Object().FindInParents<Engine::ScrollView>();
  // Also true for what is scrolled out of view completely. The scroll view itself is excepted, as
  // it may be found as its own parent.
  return window != nullptr && window != &widget && !Holds(BoxOnScreen(*window), BoxOnScreen(widget));
}

}  // namespace

bool IsMissing(const Engine::Sprite& sprite) {
  // A sprite without an atlas or a name asks for no picture, so it isn't missing one.
  return sprite.atlas != nullptr && !sprite.spriteName.empty() &&
         sprite.atlas->Find(sprite.spriteName) == nullptr;
}

std::vector<std::string> LayoutFaults() {
  const Engine::Screen& screen = Engine::Screen::Current();
  // Sizes are meant for a screen of 960 x 720. At 1920 x 1080 the unit is min(1.5, 2) = 1.5, so a
  // button must measure at least 90 pixels both ways.
  const float unit = std::min(screen.height / 720, screen.width / 960);
  const Engine::Box wholeScreen{{0, 0}, {screen.width, screen.height}};

  std::vector<std::string> faults;
  std::vector<Item> items;
  for (const Engine::Widget* const widget : Engine::WidgetList::Current().InDrawingOrder()) {
    const auto* const sprite = dynamic_cast<const Engine::Sprite*>(widget);
    // Checked before the filters below, so that pictures which are neither text nor button, or are
    // scrolled away, are covered too.
    if (sprite != nullptr && IsMissing(*sprite))
      faults.push_back(widget->Object().name + " shows nothing: there is no sprite " + sprite->spriteName);
    const auto* const label = dynamic_cast<const Engine::Label*>(widget);
    const auto* const button = dynamic_cast<const Engine::Button*>(widget);
    if (label == nullptr && button == nullptr) continue;
    if (label != nullptr && label->text.empty()) continue;
    if (IsPartlyScrolledAway(*widget)) continue;

    const Item item{widget->Object().name, BoxOnScreen(*widget), label != nullptr,
                    button != nullptr && button->spriteName.empty() && button->Object().ChildCount() == 0};
    const glm::vec2 size = item.box.Size();
    if (!Holds(wholeScreen, item.box)) faults.push_back(item.name + " is cut by the screen");
    // The object's own scale counts: a font size of 24 at a scale of 0.8 gives 19.2 and is
    // reported. Unlike the limit for buttons, 20 isn't multiplied by the unit.
    if (label != nullptr && label->PrintedFontSize() * label->Object().transform.Scale().y < 20)
      faults.push_back(item.name + " is hard to read: " + label->text);
    if (label == nullptr && std::min(size.x, size.y) < 60 * unit)
      faults.push_back(item.name + " is hard to hit");
    // Behind a mask there is nothing to hit or read.
    if (Holds(item.box, wholeScreen)) items.clear();
    // Holds only what was drawn earlier, so each pair is compared once and the message names the
    // upper one first.
    for (const Item& other : items) {
      if (IsInTheWay(item, other)) faults.push_back(item.name + " lies on " + other.name);
    }
    items.push_back(item);
  }
  return faults;
}
