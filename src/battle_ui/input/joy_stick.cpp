#include "battle_ui/input/joy_stick.h"

#include "engine/core/clock.h"
#include "engine/math/spring.h"
#include "engine/scene/field_list.h"
#include "engine/ui/controls/button.h"

void JoyStick::Fields(Engine::FieldList& fields) {
  fields.Part("target", target);
  fields.Part("mbackground", mbackground);
  fields.Part("container", container);
  fields("ClampRadius", ClampRadius);
  fields("ignoreTimeScale", ignoreTimeScale);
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
  SetEnableJoystick(true);
}

void JoyStick::OnStarted() {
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
  onStartDelegate.Raise();
  Drag(point);
}

void JoyStick::Drag(const glm::vec3& point) {
  if (!isPressed) return;
  target->transform.SetPosition(point);
  const glm::vec3 way = target->transform.LocalPosition() - mbackground->transform.LocalPosition();
  const float length = glm::length(way);
  Place(length > ClampRadius ? way * (ClampRadius / length) : way);
}

void JoyStick::Release() {
  if (!std::exchange(isPressed, false)) return;
  isSpringingBack = true;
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
  if (snapDistance == 0) snapDistance = 0.001f * glm::length(way);

  const glm::vec3 left = way * (1 - Engine::SpringFraction(STRENGTH, seconds));
  isSpringingBack = glm::length(left) > snapDistance;
  Place(isSpringingBack ? left : glm::vec3(0));
}

void JoyStick::Place(const glm::vec3& offset) {
  target->transform.SetLocalPosition(mbackground->transform.LocalPosition() + offset);
  joyStickPos = glm::vec2(offset) / ClampRadius;
}

void JoyStick::LateUpdate() {
  if (isPressed && joyStickPos.x != 0 && joyStickPos.y != 0) onDragDelegate.Raise(joyStickPos);
}
