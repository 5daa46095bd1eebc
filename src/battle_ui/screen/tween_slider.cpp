/*
 * Drives a slider by a tween and reports each value it sets.
 */
#include "battle_ui/screen/tween_slider.h"

#include "engine/scene/field_list.h"

void TweenSlider::SetValue(float value) {
  Slider().SetValue(value);
  onChange.Raise(value);
}

void TweenSlider::TrailTo(float value) {
  constexpr float BEYOND = 0.005f;
  // Starts from where the slider is now, so a new trail in the middle of an old one doesn't jump.
  // For a value of 0.6 it ends at 0.595.
  from = Value();
  to = value - BEYOND;
  duration = 0.5f;
  delay = 0.2f;
  ResetToBeginning();
  PlayForward();
}

void TweenSlider::Apply(float factor) { SetValue((1 - factor) * from + factor * to); }

Engine::Slider& TweenSlider::Slider() {
  if (!slider) slider = Object().Require<Engine::Slider>();
  return *slider;
}

void TweenSlider::Fields(Engine::FieldList& fields) {
  Tween::Fields(fields);
  fields("from", from);
  fields("to", to);
}
