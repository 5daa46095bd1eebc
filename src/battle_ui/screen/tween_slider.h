#pragma once

#include <string_view>

#include "engine/core/event.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/motion/tween.h"

// Moves the slider on its object from one value to another.
class TweenSlider final : public Engine::Tween {
 public:
  static constexpr std::string_view TypeName = "TweenSlider";

  float from = 0;
  float to = 0;

  float Value() { return Slider().Value(); }
  void SetValue(float value);

  // Lets the slider trail behind a bar that has gone there at once: after a moment, and a little beyond.
  void TrailTo(float value);
  Engine::Event<float> onChange;  // after every SetValue, also of the same value

  void Fields(Engine::FieldList& fields) override;

 private:
  void Apply(float factor) override;
  Engine::Slider& Slider();

  Engine::Ref<Engine::Slider> slider;
};
