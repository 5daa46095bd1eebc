/*
 * Works out where a widget lies, how faint it is and whether it can be seen. LocalRect turns size,
 * aspect and pivot into a rectangle in the object's own units, on which the points, the hit test
 * and the anchors build. Alpha and clipping are found anew at each call by walking up the parents.
 * Anchors work the other way round: following them writes size and position, so later calls see
 * the new rectangle.
 */
#include "engine/ui/widget.h"

#include "engine/camera/camera.h"
#include "engine/scene/field_list.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/panel.h"

namespace Engine {
namespace {

// What is fainter can't be seen.
constexpr float LEAST_ALPHA = 0.001f;

}  // namespace

// ---- what is drawn ----

glm::vec2 Widget::DrawnSize() const {
  // With Width and a ratio of 2, a size of (200, 50) is drawn as (200, 100): size.y is ignored but
  // stays stored.
  if (aspectSource == AspectSource::Width) return {size.x, size.x / aspectRatio};
  if (aspectSource == AspectSource::Height) return {size.y * aspectRatio, size.y};
  return size;
}

Rect Widget::LocalRect() const {
  // A drawn size of (100, 40) with the pivot in the middle puts the lower left corner at (-50,
  // -20).
  const glm::vec2 drawn = DrawnSize();
  return {-pivot.x * drawn.x, -pivot.y * drawn.y, drawn.x, drawn.y};
}

float Widget::DrawnAlpha() const {
  float alpha = 1;
  // The walk starts at the object itself, so the widget's own alpha is in the product: 0.5 under a
  // panel of 0.5 gives 0.25.
  for (const SceneObject* above = &Object(); above != nullptr; above = above->Parent()) {
    if (const Widget* const widget = above->Find<Widget>()) alpha *= widget->color.a;
    if (const Panel* const panel = above->Find<Panel>()) alpha *= panel->alpha;
  }
  return alpha;
}

// DrawnAlpha already holds color.a; multiplying by it here would count it twice.
Color Widget::DrawnColor() const { return {color.r, color.g, color.b, DrawnAlpha()}; }

void Widget::Draw(Drawing&) const {}

bool Widget::IsVisible() const {
  return IsRunning() && DrawnAlpha() >= LEAST_ALPHA && Camera::ForLayer(Object().Layer()) != nullptr &&
         !IsClippedAway();
}

bool Widget::IsClippedAway() const {
  Box shown = BoxOf(*this, nullptr);
  for (const SceneObject* above = &Object(); above != nullptr; above = above->Parent()) {
    const Widget* const window = Panel::WindowOn(*above);
    if (window == nullptr) continue;
    const Box box = BoxOf(*window, nullptr);
    // What is left after one window is cut by the next, so a widget that reaches into two windows
    // which don't overlap each other is hidden too.
    shown = {glm::max(shown.low, box.low), glm::min(shown.high, box.high)};
    if (shown.IsEmpty()) return true;
  }
  return false;
}

std::string Widget::Content() const { return {}; }

// ---- points ----

glm::vec3 Widget::WorldPoint(const glm::vec2& fraction) const {
  const Rect rect = LocalRect();
  return Object().transform.ToWorld({rect.x + fraction.x * rect.width, rect.y + fraction.y * rect.height, 0});
}

glm::vec2 Widget::ScreenPoint(const glm::vec2& fraction) const {
  const Camera* const camera = Camera::ForLayer(Object().Layer());
  if (camera == nullptr) throw NullReferenceException(fmt::format("No camera draws '{}'", Object().name));
  return camera->ScreenPoint(WorldPoint(fraction));
}

bool Widget::Covers(const glm::vec3& worldPoint) const {
  // Testing in the object's own units takes care of turn and scale. The z is ignored, and the
  // edges count as inside.
  const glm::vec3 point = Object().transform.ToLocal(worldPoint);
  const Rect rect = LocalRect();
  return point.x >= rect.x && point.x <= rect.x + rect.width && point.y >= rect.y &&
         point.y <= rect.y + rect.height;
}

// ---- anchors ----

void Widget::UpdateAnchors() {
  FollowAnchors();
  FollowAnchorsBelow(Object());
}

void Widget::FollowAnchorsBelow(const SceneObject& object) {
  // A parent comes before its children, whose anchors may be measured on the size it has just been
  // given. Objects without a widget are still searched for widgets further down.
  for (std::size_t i = 0; i < object.ChildCount(); ++i) {
    const SceneObject& child = object.Child(i);
    if (Widget* const widget = child.Find<Widget>()) widget->FollowAnchors();
    FollowAnchorsBelow(child);
  }
}

// In the parent's space; empty where there is nothing to measure on.
Box Widget::AnchorBox() const {
  const SceneObject* const parent = Object().Parent();
  const Transform* const space = parent == nullptr ? nullptr : &parent->transform;
  if (anchorTarget) return BoxOf(anchorTarget->Require<Widget>(), space);
  Box screen;
  if (const Camera* const camera = Camera::ForLayer(Object().Layer())) {
    for (const glm::vec3 corner : {glm::vec3(0, 0, 0), glm::vec3(1, 1, 0)}) {
      const glm::vec3 point = camera->WorldPoint(corner);
      screen.Add(space == nullptr ? point : space->ToLocal(point));
    }
  }
  return screen;
}

void Widget::FollowAnchors() {
  const std::array<const std::optional<Anchor>*, 2> lows{&anchors.left, &anchors.bottom};
  const std::array<const std::optional<Anchor>*, 2> highs{&anchors.right, &anchors.top};
  if (!anchors.left && !anchors.right && !anchors.bottom && !anchors.top) return;
  const Box target = AnchorBox();
  // With nothing to measure on, the widget keeps the size and place it had.
  if (target.IsEmpty()) return;

  Transform& transform = Object().transform;
  glm::vec3 position = transform.LocalPosition();
  for (int axis = 0; axis < 2; ++axis) {
    const auto place = [&](const Anchor& anchor) {
      return target.low[axis] + anchor.relative * target.Size()[axis] + anchor.absolute;
    };
    const std::optional<Anchor>& low = *lows[axis];
    const std::optional<Anchor>& high = *highs[axis];
    const float scale = transform.LocalScale()[axis];
    // This must come before LocalRect, which reads size. On a target from 0 to 200, with anchors
    // 10 inside both ends and a scale of 2, the size becomes (190 - 10) / 2 = 90. A scale of 0
    // can't be divided by and leaves the size alone.
    if (low && high && scale != 0) size[axis] = (place(*high) - place(*low)) / scale;

    const Rect rect = LocalRect();
    // How far the rectangle's side lies from the object's origin, in the parent's units. Taking it
    // off below puts the side on the anchor, and not the pivot.
    const float start = scale * (axis == 0 ? rect.x : rect.y);
    const float length = scale * (axis == 0 ? rect.width : rect.height);
    if (low && high) {
      // A widget that keeps its aspect can be larger or smaller than its room: then it stands in the middle.
      position[axis] = (place(*low) + place(*high) - length) / 2 - start;
    } else if (low) {
      position[axis] = place(*low) - start;
    } else if (high) {
      position[axis] = place(*high) - length - start;
    }
  }
  transform.SetLocalPosition(position);
}

// ---- hooks ----

void Widget::Fields(FieldList& fields) {
  fields("color", color);
  fields("depth", depth);
  fields("size", size);
  fields("pivot", pivot);
  fields("aspectSource", aspectSource);
  fields("aspectRatio", aspectRatio);
  fields("anchors", anchors);
  fields("anchorTarget", anchorTarget);
}

// Paired with the Leave in OnDisabled.
void Widget::OnEnabled() {
  WidgetList::Current().Enter(*this);
  FollowAnchors();
}

// Again, now that everything that it can be measured on is there.
void Widget::OnStarted() { FollowAnchors(); }

void Widget::OnDisabled() { WidgetList::Current().Leave(*this); }

}  // namespace Engine
