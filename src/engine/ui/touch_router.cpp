#include "engine/ui/touch_router.h"

#include "engine/camera/camera.h"
#include "engine/core/clock.h"
#include "engine/core/guarded.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/screen.h"

namespace Engine {
namespace {

// In parts of the screen's height. A finger that moves less than this trembles: it means a tap.
constexpr float FAR = 1.0f / 30;

// How soon after a click, and how near to it, another tap is the second one of a double tap.
constexpr float DOUBLE_TAP_SECONDS = 0.4f, DOUBLE_TAP_REACH = 1.0f / 15;

template <class... Args>
void Tell(const Ref<Button>& button, const Event<Args...> Button::*event,
          const std::type_identity_t<Args>&... args) {
  if (button) Guarded(&button->Object(), [&] { ((*button).*event).Raise(args...); });
}

// In the frame in which a button appears, whoever answers it may not have started yet. It hides what lies
// below it all the same.
Button* StartedButtonAt(const glm::vec2& point) {
  Button* const button = WidgetList::Current().ButtonAt(point);
  return button != nullptr && button->HasStarted() ? button : nullptr;
}

}  // namespace

void TouchRouter::Hear() {
  lastClick.age += Clock::Current().UnscaledDeltaTime();
  for (const TouchEvent& event : Input::Current().TouchEvents()) Hear(event);
  const Input& heard = Input::Current();
  TextInput* const input = Writing();
  if (input == nullptr) return;
  input->Compose(heard.ComposedText());
  if (!heard.TypedText().empty()) Guarded(&input->Object(), [&] { input->Write(heard.TypedText()); });
}

void TouchRouter::Hear(const TouchEvent& event) {
  if (event.kind == TouchEvent::Kind::Cancel) {
    while (!fingers.empty()) Lift(fingers.begin(), false);
    return;
  }
  if (event.finger == MOUSE) Hover(event.point);
  if (event.kind == TouchEvent::Kind::Scroll) return Scroll(event);

  const auto isItsFinger = [&](const Finger& finger) { return finger.number == event.finger; };
  const auto finger = std::find_if(fingers.begin(), fingers.end(), isItsFinger);
  const bool isHeld = finger != fingers.end();
  if (event.kind == TouchEvent::Kind::Press) {
    // The device has kept its release to itself: that was no tap.
    if (isHeld) Lift(finger, false);
    Press(event);
  } else if (isHeld) {
    if (event.point != finger->point) Move(*finger, event.point);
    if (event.kind == TouchEvent::Kind::Release) Lift(finger, finger->MayClick());
  }
}

void TouchRouter::Scroll(const TouchEvent& event) {
  Button* const button = StartedButtonAt(event.point);
  if (button == nullptr) return;
  const Ref<ScrollView> view = button->Object().FindInParents<ScrollView>();
  Tell(button, &Button::scroll, event.amount);
  if (view) Guarded(&view->Object(), [&] { view->TurnWheel(event.amount); });
}

void TouchRouter::Press(const TouchEvent& event) {
  Finger finger{.number = event.finger, .pressedAt = event.point, .point = event.point};
  const Ref<Button> button = FreeButtonAt(finger);
  finger.pressed = finger.over = button;
  finger.isSecondTap = IsSecondTap(event.point);
  if (button) finger.scrolled = button->Object().FindInParents<ScrollView>();
  fingers.push_back(finger);

  const Ref<TextInput> before = std::exchange(writing, dynamic_cast<TextInput*>(button.Get()));
  if (before && before != writing) Guarded(&before->Object(), [&] { before->WriteComposed(); });
  if (finger.scrolled) finger.scrolled->Hold();
  if (!button) return;
  button->isPressed = true;
  button->touchPoint = Camera::ForLayer(button->Object().Layer())->WorldPointAt(event.point);
  Tell(button, &Button::press, true);
}

void TouchRouter::Move(Finger& finger, const glm::vec2& point) {
  const glm::vec2 last = std::exchange(finger.point, point);
  const float far = FAR * Screen::Current().height;
  finger.hasMovedFar = finger.hasMovedFar || glm::distance(finger.pressedAt, point) > far;

  if (finger.pressed) Drag(finger, last);
  Slide(finger);
}

void TouchRouter::Drag(const Finger& finger, const glm::vec2& last) {
  const Camera* const camera = Camera::ForLayer(finger.pressed->Object().Layer());
  if (camera == nullptr) return;
  const glm::vec3 point = camera->WorldPointAt(finger.point);
  const glm::vec2 way = point - camera->WorldPointAt(last);
  // A button that has scrolled out of sight goes on scrolling.
  if (Scrolls(finger)) {
    Guarded(&finger.scrolled->Object(), [&] { finger.scrolled->Drag(way.y); });
  }
  if (!finger.pressed || !finger.pressed->IsRunning()) return;
  finger.pressed->touchPoint = point;
  Tell(finger.pressed, &Button::drag, way);
}

// Of several fingers that drag a view the latest scrolls it; one that only rests on it doesn't count.
bool TouchRouter::Scrolls(const Finger& finger) const {
  const auto drags = [&](const Finger& one) { return one.hasMovedFar && one.scrolled == finger.scrolled; };
  const auto latest = std::find_if(fingers.rbegin(), fingers.rend(), drags);
  return finger.scrolled && latest != fingers.rend() && &*latest == &finger;
}

void TouchRouter::Slide(Finger& finger) {
  const Ref<Button> now = FreeButtonAt(finger);
  const Ref<Button> before = std::exchange(finger.over, now);
  if (before == now) return;
  Tell(before, &Button::dragOut);
  Tell(now, &Button::dragOver);
}

void TouchRouter::Lift(std::vector<Finger>::iterator place, bool mayClick) {
  const Finger finger = std::move(*place);
  fingers.erase(place);
  const Ref<Button>& button = finger.pressed;
  // Asked before anyone hears of it: something may have come between the finger and the button.
  const bool isClick = button && mayClick && WidgetList::Current().ButtonAt(finger.point) == button.Get();

  const auto holdsItToo = [&](const Finger& other) { return other.scrolled == finger.scrolled; };
  if (finger.scrolled && std::none_of(fingers.begin(), fingers.end(), holdsItToo)) finger.scrolled->LetGo();
  if (button) button->isPressed = false;
  Tell(button, &Button::press, false);
  if (finger.over != button) Tell(finger.over, &Button::dragOut);
  if (!isClick || !button) return;
  lastClick = {button, finger.point, 0};
  Guarded(&button->Object(), [&] { button->OnClick(); });
  Tell(button, &Button::click);
}

void TouchRouter::Hover(const glm::vec2& point) {
  const Ref<Button> now = StartedButtonAt(point);
  const Ref<Button> before = std::exchange(hovered, now);
  if (before == now) return;
  if (before) before->isHovered = false;
  Tell(before, &Button::hover, false);
  if (now) now->isHovered = true;
  Tell(now, &Button::hover, true);
}

// What lies there, unless it is another finger's.
Button* TouchRouter::FreeButtonAt(const Finger& finger) const {
  Button* const button = StartedButtonAt(finger.point);
  const auto isOthers = [&](const Finger& other) {
    return other.number != finger.number && (other.pressed.Get() == button || other.over.Get() == button);
  };
  return std::any_of(fingers.begin(), fingers.end(), isOthers) ? nullptr : button;
}

// Of a double tap on a button over which the first one has opened a box: the box wasn't meant.
bool TouchRouter::IsSecondTap(const glm::vec2& point) const {
  return lastClick.age < DOUBLE_TAP_SECONDS &&
         glm::distance(point, lastClick.point) < DOUBLE_TAP_REACH * Screen::Current().height &&
         lastClick.button && lastClick.button->IsRunning() &&
         WidgetList::Current().ButtonAt(lastClick.point) != lastClick.button.Get();
}

}  // namespace Engine
