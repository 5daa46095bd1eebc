/*
 * Keeps the running widgets in no particular order and sorts the visible ones when asked. Drawn
 * carries the sort key, and drawing and clicks share it, so the button found at a point is the one
 * drawn last among those there. Anchors are applied again from here when the screen's size
 * changes.
 */
#include "engine/ui/layout/widget_list.h"

#include <tuple>

#include "engine/camera/camera.h"
#include "engine/core/per_application.h"
#include "engine/ui/panel.h"
#include "engine/ui/screen.h"

namespace Engine {
namespace {

int DepthOf(const SceneObject& object) {
  int depth = 0;
  for (const SceneObject* above = object.Parent(); above != nullptr; above = above->Parent()) ++depth;
  return depth;
}

// Steps below 1 change nothing, so for depths 5 and 3 the first object climbs two and the second
// stays.
const SceneObject* Climb(const SceneObject* object, int steps) {
  while (steps-- > 0) object = object->Parent();
  return object;
}

// Parents come before their children, and children in their order.
bool ComesBefore(const SceneObject& a, const SceneObject& b) {
  const int depthOfA = DepthOf(a), depthOfB = DepthOf(b);
  const SceneObject* left = Climb(&a, depthOfA - depthOfB);
  const SceneObject* right = Climb(&b, depthOfB - depthOfA);
  // Here one object is the other or lies above it; the shallower comes first, and an object never
  // comes before itself, as sorting requires.
  if (left == right) return depthOfA < depthOfB;
  // Both are equally deep now and climb together until they share a parent, or are both roots.
  while (left->Parent() != right->Parent()) {
    left = left->Parent();
    right = right->Parent();
  }
  const SceneObject* const parent = left->Parent();
  // Separate trees have no order of their own; any will do, as long as it stays.
  if (parent == nullptr) return std::tie(left->name, left) < std::tie(right->name, right);
  std::size_t i = 0;
  while (&parent->Child(i) != left && &parent->Child(i) != right) ++i;
  return &parent->Child(i) == left;
}

// The depths are looked up once for each widget, not at every comparison; the hierarchy is
// searched only when they are equal.
struct Drawn {
  explicit Drawn(const Widget& drawn) : widget(&drawn) {
    const Camera* const camera = Camera::ForLayer(drawn.Object().Layer());
    const Panel* const panel = drawn.Object().FindInParents<Panel>();
    // Compared from left to right: a camera of depth 1 puts its widgets after all those of depth
    // 0, whatever their panels say. A missing camera or panel counts as 0.
    depths = {camera == nullptr ? 0 : camera->depth, panel == nullptr ? 0 : panel->depth, drawn.depth};
  }

  bool operator<(const Drawn& other) const {
    return depths != other.depths ? depths < other.depths
                                  : ComesBefore(widget->Object(), other.widget->Object());
  }

  const Widget* widget;
  std::tuple<int, int, int> depths;
};

const PerApplication<std::vector<Drawn>> visible;  // only its memory lasts

bool IsUnder(const Widget& widget, const glm::vec2& screenPoint) {
  const Camera* const camera = Camera::ForLayer(widget.Object().Layer());
  if (camera == nullptr) return false;
  const glm::vec3 point = camera->WorldPointAt(screenPoint);
  if (!widget.Covers(point)) return false;
  // The point must lie in every window on the way up, or a button scrolled out of sight would
  // still take clicks.
  for (const SceneObject* object = &widget.Object(); object != nullptr; object = object->Parent()) {
    const Widget* const window = Panel::WindowOn(*object);
    if (window != nullptr && !window->Covers(point)) return false;
  }
  return true;
}

std::string PathOf(const SceneObject& object) {
  return object.Parent() == nullptr ? object.name : PathOf(*object.Parent()) + "/" + object.name;
}

}  // namespace

const std::vector<const Widget*>& WidgetList::InDrawingOrder() const {
  visible->clear();
  for (const Widget* const widget : widgets) {
    if (widget->IsVisible()) visible->emplace_back(*widget);
  }
  std::sort(visible->begin(), visible->end());
  inDrawingOrder.clear();
  for (const Drawn& drawn : *visible) inDrawingOrder.push_back(drawn.widget);
  return inDrawingOrder;
}

// Fills the list of InDrawingOrder anew, so a reference taken from that earlier shows the new
// content.
std::string WidgetList::Describe() const {
  std::string lines;
  for (const Widget* const widget : InDrawingOrder()) {
    const std::string content = widget->Content();
    if (content.empty()) continue;
    const glm::vec2 low = widget->ScreenPoint({0, 0});
    const glm::vec2 size = widget->ScreenPoint({1, 1}) - low;
    lines += fmt::format("{} ({:.0f}, {:.0f}, {:.0f} x {:.0f}) {}\n", PathOf(widget->Object()), low.x, low.y,
                         size.x, size.y, content);
  }
  return lines;
}

Button* WidgetList::ButtonAt(const glm::vec2& screenPoint) const {
  std::optional<Drawn> topmost;
  for (const Widget* const widget : widgets) {
    // Other widgets are passed over, so a picture lying on top of a button doesn't keep clicks
    // from it. This check also makes the cast at the end valid.
    if (ComponentAs<Button>(const_cast<Widget&>(*widget), widget->Type()) == nullptr) continue;
    if (!IsUnder(*widget, screenPoint) || !widget->IsVisible()) continue;
    const Drawn drawn(*widget);
    if (!topmost || *topmost < drawn) topmost = drawn;
  }
  return topmost ? static_cast<Button*>(const_cast<Widget*>(topmost->widget)) : nullptr;
}

void WidgetList::FollowScreen() {
  const glm::vec2 size{Screen::Current().width, Screen::Current().height};
  // Stores the new size while comparing the old. That starts at 0, so the first call with a real
  // size applies the anchors.
  if (std::exchange(screenSize, size) == size) return;
  // Twice: in the first round a widget may be measured on one that hasn't moved yet.
  for (int round = 1; round <= 2; ++round) {
    for (Widget* const widget : widgets) widget->UpdateAnchors();
  }
}

// The last widget takes the free place, which is quicker than closing the gap and does change the
// order. The widget must have entered before.
void WidgetList::Leave(Widget& widget) {
  const auto place = std::find(widgets.begin(), widgets.end(), &widget);
  *place = widgets.back();
  widgets.pop_back();
}

}  // namespace Engine
