#pragma once

#include <functional>
#include <string_view>

#include "battle_ui/screen/tween_slider.h"
#include "engine/ui/pictures/label.h"

// The loading screen. It stays over the scenes that change beneath it until it is destroyed.
class LoadingSceneView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "LoadingSceneView";

  void Active();
  void EnableTip();
  void ForceDestroy();

  // Moves the bar on by a part of its whole length, from what it shows now, in as many seconds. Takes the
  // place of a move that is on its way, whose end is then never told.
  void UpdateProgressBar(float amount, std::function<void(float)> progressCallBack,
                         std::function<void()> finish);
  void UpdateTextProgress(float value);

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  Engine::Ref<Engine::SceneObject> container;
  Engine::Ref<Engine::Slider> ProgressBar;
  Engine::Ref<Engine::Label> text;
  Engine::Ref<Engine::Label> lb_tip;
  Engine::Ref<::TweenSlider> TweenSlider;
};
