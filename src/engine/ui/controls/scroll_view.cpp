/*
 * Scrolls by moving the object itself while offset sums up the moves, and LocalRect takes them off
 * again so that the window stays. Hold, Drag and LetGo follow the fingers; Update makes a velocity
 * of the dragged distance, glides on with it once let go, and springs back when the content is out
 * of bounds. Each change of place goes through Move, which keeps offset, transform and the moved
 * event in step.
 */
#include "engine/ui/controls/scroll_view.h"

#include "engine/core/clock.h"
#include "engine/math/spring.h"
#include "engine/ui/panel.h"

namespace Engine {
namespace {

constexpr float SPRING_STRENGTH = 8;
constexpr float GLIDE_STRENGTH = 9;

constexpr float WHEEL_STEP = 60;  // units for one notch

constexpr float STANDS_STILL = 10;  // units a second
constexpr float HAS_ARRIVED = 0.5f;

}  // namespace

// ---- moving ----

void ScrollView::ResetPosition() {
  isSpringing = false;
  velocity = 0;
  if (offset != 0) Move(-offset);
}

void ScrollView::SpringBack() {
  velocity = 0;
  isSpringing = WayIntoBounds() != 0;
}

void ScrollView::Hold() {
  isHeld = true;
  isSpringing = false;
  dragged = 0;
}

void ScrollView::Drag(float distance) {
  const float scale = Object().transform.Scale().y;
  if (scale == 0) return;
  dragged += distance / scale;
  Move(distance / scale);
}

void ScrollView::LetGo() {
  // Inside the bounds the velocity of the last held frame stays, and Update glides on with it.
  isHeld = false;
  if (WayIntoBounds() != 0) SpringBack();
}

// Never beyond the ends: a wheel isn't let go, so nothing would bring the content back.
void ScrollView::TurnWheel(float amount) {
  isSpringing = false;
  velocity = 0;
  Move(-amount * WHEEL_STEP);
  if (const float way = WayIntoBounds(); way != 0) Move(way);
}

void ScrollView::Move(float distance) {
  offset += distance;
  Transform& transform = Object().transform;
  transform.SetLocalPosition(transform.LocalPosition() +
                             glm::vec3(0, distance * transform.LocalScale().y, 0));
  moved.Raise();
}

void ScrollView::Update() {
  const float seconds = Clock::Current().UnscaledDeltaTime();
  if (isHeld) {
    // 12 units dragged in 0.02 seconds give 600 units a second. A frame without length leaves
    // dragged for the next one.
    velocity = seconds > 0 ? std::exchange(dragged, 0.0f) / seconds : 0;
  } else if (isSpringing) {
    const float way = WayIntoBounds();
    // The last half unit is covered in one step, since a fraction of the way would never quite
    // arrive.
    isSpringing = std::abs(way) > HAS_ARRIVED;
    Move(isSpringing ? way * SpringFraction(SPRING_STRENGTH, seconds) : way);
  } else if (velocity != 0) {
    glm::vec3 speed{0, velocity, 0};
    Move(SpringDampen(speed, GLIDE_STRENGTH, seconds).y);
    velocity = speed.y;
    if (std::abs(velocity) < STANDS_STILL || WayIntoBounds() != 0) SpringBack();
  }
}

// ---- places ----

// The object moves, the window stays.
Rect ScrollView::LocalRect() const {
  Rect rect = Button::LocalRect();
  rect.y -= offset;
  return rect;
}

float ScrollView::WayIntoBounds() const {
  Box content;
  for (std::size_t i = 0; i < Object().ChildCount(); ++i) {
    content.Add(BoxOfAll(Object().Child(i), &Object().transform));
  }
  if (content.IsEmpty()) return -offset;
  const Rect window = LocalRect();
  // With a window from -200 to 200, content from -500 to 150 has to go up 50, and content from
  // -100 to 500 down 100.
  const float wayToTop = window.y + window.height - content.high.y;
  const float wayToBottom = window.y - content.low.y;
  // Content that is lower than the window hangs from its top.
  return wayToTop > 0 || content.Size().y <= window.height ? wayToTop : std::min(wayToBottom, 0.0f);
}

void ScrollView::OnCreated() {
  Panel* panel = Object().Find<Panel>();
  if (panel == nullptr) panel = &Object().Add<Panel>();
  panel->clips = true;
}

}  // namespace Engine
