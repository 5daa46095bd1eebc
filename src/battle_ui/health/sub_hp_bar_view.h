#pragma once

#include "battle_ui/screen/tween_slider.h"

// Lets the slider on its object trail behind another one, of whatever is shown there.
class SubHpBarView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SubHpBarView";

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnEnabled() override;

 private:
  Engine::Ref<Engine::Slider> target;
  Engine::Ref<TweenSlider> tweenSlider;
};
