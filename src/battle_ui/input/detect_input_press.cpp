/*
 * Follows the button's events through three states and lets the target grow or shrink to the size
 * of each. The events only choose the state; SetState alone starts the tween and raises onPress.
 */
#include "battle_ui/input/detect_input_press.h"

#include "engine/scene/field_list.h"
#include "engine/ui/controls/button.h"

void DetectInputPress::Fields(Engine::FieldList& fields) {
  fields("tweenTarget", tweenTarget);
  fields("hover", hover);
  fields("pressed", pressed);
  fields("duration", duration);
}

void DetectInputPress::OnCreated() {
  Engine::SceneObject& growing = tweenTarget ? *tweenTarget : Object();
  // The sizes are reckoned from this one, so that they don't add up over many presses.
  scale = growing.transform.LocalScale();
  tween = growing.Add<Engine::ScaleTween>();
  tween->curve = {{{0, 0}, {1, 1}}};  // slow at both ends

  const auto change = [this](State newState) {
    if (IsRunning()) SetState(newState);
  };
  auto& button = Object().Require<Engine::Button>();
  button.press.Subscribe(
      [this, change](bool isDown) { change(isDown ? State::Pressed : StateWithoutFinger()); });
  button.dragOver.Subscribe([change] { change(State::Pressed); });
  button.dragOut.Subscribe([change] { change(State::Normal); });
  button.hover.Subscribe([this, change](bool) {
    // A hover event during a press is passed over, or it would count as a release.
    if (state != State::Pressed) change(StateWithoutFinger());
  });
}

void DetectInputPress::OnEnabled() {
  SetState(Object().Require<Engine::Button>().IsPressed() ? State::Pressed : StateWithoutFinger());
}

DetectInputPress::State DetectInputPress::StateWithoutFinger() const {
  return Object().Require<Engine::Button>().IsHovered() ? State::Hover : State::Normal;
}

void DetectInputPress::SetState(State newState) {
  // The same state again neither restarts the tween nor raises the event.
  if (std::exchange(state, newState) == newState) return;
  // Starts from the size it has right now, so that a change in mid-tween doesn't jump.
  tween->from = tween->Object().transform.LocalScale();
  tween->to = scale * (state == State::Pressed ? pressed : state == State::Hover ? hover : glm::vec3(1));
  tween->duration = duration;
  tween->ResetToBeginning();
  tween->PlayForward();
  onPress.Raise(state == State::Pressed);
}
