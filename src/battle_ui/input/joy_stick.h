#pragma once

#include <string_view>

#include "engine/core/event.h"
#include "engine/scene/component.h"
#include "engine/ui/widget.h"

// The virtual stick. Its knob follows the finger that has pressed the button on its object, within a circle
// around the base, and glides back when that is lifted.
class JoyStick final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "JoyStick";

  Engine::Ref<Engine::SceneObject> target;       // the knob
  Engine::Ref<Engine::SceneObject> mbackground;  // the base, which has the same parent
  Engine::Ref<Engine::Widget> container;         // put back to its place and alpha after every press

  float ClampRadius = 100;  // of the circle
  bool ignoreTimeScale = false;
  bool restrictWithinPanel = false;  // a knob that is let go is first brought into its panel, if that clips

  // The mouse's wheel lets the knob glide while no finger holds it. That steers nobody.
  float scrollWheelFactor = 0;
  glm::vec2 scale{1, 1};  // of that glide, along each axis

  Engine::Event<> onStartDelegate;
  // In every frame while it is held: the knob's way from the base in radii. Not while that is straight.
  Engine::Event<glm::vec2> onDragDelegate;
  Engine::Event<> onFinishDelegate;

  void SetEnableJoystick(bool enable);

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnStarted() override;
  void OnDisabled() override { Release(); }
  void Update() override;
  void LateUpdate() override;

 private:
  void Press(const glm::vec3& point);
  void Drag(const glm::vec3& point);
  void Release();
  void SpringBack();
  void Place(const glm::vec3& offset);  // from the base
  void TurnWheel(float amount);
  void Glide();
  void BringIntoPanel();

  glm::vec2 joyStickPos{0};  // in radii
  bool isPressed = false;
  bool isSpringingBack = false;
  float snapDistance = 0;  // fixed by the first release
  float scroll = 0;        // what is left of the wheel's turns
  glm::vec3 momentum{0};   // units of the world a second
  glm::vec3 cachePosition{0};
  float cacheAlpha = 1;
};
