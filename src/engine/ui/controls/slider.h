#pragma once

#include "engine/core/event.h"
#include "engine/ui/pictures/sprite.h"

namespace Engine {

// A bar that is filled from the left by its value.
class Slider final : public Sprite {
 public:
  static constexpr std::string_view TypeName = "UI.Slider";

  Slider() { size = {200, 20}; }

  Ref<Sprite> foreground;  // laid over the whole slider when that is enabled

  float Value() const { return value; }
  void SetValue(float newValue);  // clamped to 0..1

  Event<float> changed;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;

 private:
  float value = 1;
};

}  // namespace Engine
