/*
 * Turns touches on the object's button into an offset in radii, joyStickPos, and moves the knob
 * along. Press, Drag and Release follow the button's signals; while isPressed is set, LateUpdate
 * hands the offset to the listeners. After a release SpringBack takes the knob home, with Update
 * repeating it frame by frame. Both Drag and SpringBack go through Place, which keeps knob and
 * offset in step, whereas the wheel's Glide moves the knob alone.
 */
#include "battle_ui/input/joy_stick.h"

#include "engine/core/clock.h"
#include "engine/math/spring.h"
#include "engine/scene/field_list.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/panel.h"

void JoyStick::Fields(Engine::FieldList& fields) {
  fields.Part("target", target);
  fields.Part("mbackground", mbackground);
  fields.Part("container", container);
  fields("ClampRadius", ClampRadius);
  fields("ignoreTimeScale", ignoreTimeScale);
  fields("restrictWithinPanel", restrictWithinPanel);
  fields("scrollWheelFactor", scrollWheelFactor);
  fields("scale", scale);
}

void JoyStick::OnCreated() {
  auto& touchArea = Object().Require<Engine::Button>();
  touchArea.isForDragging = true;
  touchArea.press.Subscribe([this, &touchArea](bool isDown) {
    if (isDown) {
      Press(touchArea.TouchPoint());
    } else {
      Release();
    }
  });
  touchArea.drag.Subscribe([this, &touchArea](const glm::vec2&) { Drag(touchArea.TouchPoint()); });
  touchArea.scroll.Subscribe([this](float amount) { TurnWheel(amount); });
  SetEnableJoystick(true);
}

void JoyStick::OnStarted() {
  // When a finish has listeners, Release restores these values, so a place or alpha given to the
  // container later lasts only until then.
  cachePosition = container->Object().transform.LocalPosition();
  cacheAlpha = container->color.a;
}

void JoyStick::SetEnableJoystick(bool enable) {
  target->SetActive(enable);
  mbackground->SetActive(enable);
  if (enable) joyStickPos = {0, 0};
}

void JoyStick::Press(const glm::vec3& point) {
  if (!IsRunning()) return;
  isPressed = true;
  isSpringingBack = false;
  scroll = 0;
  momentum = glm::vec3(0);
  onStartDelegate.Raise();
  // Has to follow isPressed being set, since Drag ignores points without a press.
  Drag(point);
}

void JoyStick::Drag(const glm::vec3& point) {
  if (!isPressed) return;
  // Setting the point in the world and reading it back locally gives a way in the parent's space.
  // With a ClampRadius of 100, a way of (300, 400) is 500 long and shrinks to (60, 80).
  target->transform.SetPosition(point);
  const glm::vec3 way = target->transform.LocalPosition() - mbackground->transform.LocalPosition();
  const float length = glm::length(way);
  Place(length > ClampRadius ? way * (ClampRadius / length) : way);
}

void JoyStick::Release() {
  // OnDisabled comes here too, so without a press nothing may happen.
  if (!std::exchange(isPressed, false)) return;
  isSpringingBack = true;
  if (restrictWithinPanel) BringIntoPanel();
  if (!onFinishDelegate.IsEmpty()) {
    container->Object().transform.SetLocalPosition(cachePosition);
    container->color.a = cacheAlpha;
    onFinishDelegate.Raise();
  }
  SpringBack();
}

void JoyStick::Update() {
  if (isSpringingBack) SpringBack();
}

void JoyStick::SpringBack() {
  constexpr float STRENGTH = 10;
  const Engine::Clock& clock = Engine::Clock::Current();
  const float seconds = ignoreTimeScale ? clock.UnscaledDeltaTime() : clock.DeltaTime();
  const glm::vec3 way = target->transform.LocalPosition() - mbackground->transform.LocalPosition();
  // A thousandth of the first way back, such as 0.1 for 100, is near enough to snap home and end
  // the springing.
  if (snapDistance == 0) snapDistance = 0.001f * glm::length(way);

  const glm::vec3 left = way * (1 - Engine::SpringFraction(STRENGTH, seconds));
  isSpringingBack = glm::length(left) > snapDistance;
  Place(isSpringingBack ? left : glm::vec3(0));
}

void JoyStick::Place(const glm::vec3& offset) {
  target->transform.SetLocalPosition(mbackground->transform.LocalPosition() + offset);
  joyStickPos = glm::vec2(offset) / ClampRadius;
}

void JoyStick::BringIntoPanel() {
  const Engine::Panel* const panel = target->FindInParents<Engine::Panel>();
  const Engine::Widget* const window = panel == nullptr ? nullptr : Engine::Panel::WindowOn(panel->Object());
  const Engine::Box knob = Engine::BoxOfAll(*target, nullptr);
  if (window == nullptr || knob.IsEmpty()) return;
  const Engine::Box room = Engine::BoxOf(*window, nullptr);
  // Each term is zero unless the knob sticks out on that side: in a room from 0 to 100, a knob
  // from 90 to 110 gives 0 - 10 and moves back by 10.
  const glm::vec2 way = glm::max(room.low - knob.low, 0.0f) + glm::min(room.high - knob.high, 0.0f);
  target->transform.SetPosition(target->transform.Position() + glm::vec3(way, 0));
}

void JoyStick::TurnWheel(float amount) {
  if (!IsRunning() || isPressed) return;
  // A turn the other way drops what is left of the earlier one instead of working it off first.
  if (scroll * amount < 0) scroll = 0;
  scroll += scrollWheelFactor * amount;
}

void JoyStick::Glide() {
  constexpr float PUSH = -0.05f;
  constexpr float SCROLL_STRENGTH = 20;
  constexpr float GLIDE_STRENGTH = 9;
  constexpr float STANDS_STILL = 0.0001f;
  const float seconds = Engine::Clock::Current().UnscaledDeltaTime();
  momentum += glm::vec3(scale * (scroll * PUSH), 0);
  scroll *= 1 - Engine::SpringFraction(SCROLL_STRENGTH, seconds);

  const bool moves =
      glm::length(momentum) > STANDS_STILL && target->FindInParents<Engine::Panel>() != nullptr;
  const glm::vec3 way = Engine::SpringDampen(momentum, GLIDE_STRENGTH, seconds);
  if (moves) {
    target->transform.SetPosition(target->transform.Position() + way);
  } else {
    scroll = 0;
  }
}

void JoyStick::LateUpdate() {
  if (!isPressed) return Glide();
  if (joyStickPos.x != 0 && joyStickPos.y != 0) onDragDelegate.Raise(joyStickPos);
}
