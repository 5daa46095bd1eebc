#pragma once

#include <string_view>

#include "engine/core/event.h"
#include "engine/ui/motion/tween.h"

// Makes the button on its object one that is held: a finger that slides onto it presses it, and one that
// slides off releases it. It grows meanwhile.
class DetectInputPress final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DetectInputPress";

  Engine::Ref<Engine::SceneObject> tweenTarget;  // its own object unless the layout names another
  glm::vec3 hover{1};                            // how much it grows under the mouse ...
  glm::vec3 pressed{1.2f};                       // ... and while it is pressed
  float duration = 0.2f;                         // seconds

  Engine::Event<bool> onPress;  // on every change, with whether it is pressed now

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override { SetState(State::Normal); }

 private:
  enum class State { Normal, Hover, Pressed };
  void SetState(State newState);
  State StateWithoutFinger() const;

  State state = State::Normal;
  glm::vec3 scale{1};
  Engine::Ref<Engine::ScaleTween> tween;
};
