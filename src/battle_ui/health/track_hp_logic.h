#pragma once

#include <functional>
#include <memory>

#include "battle_ui/screen/tween_slider.h"
#include "engine/ui/pictures/label.h"

class Entity;
class HealthComponent;

// Follows a fighter's health: a text and a front bar at once, and behind that one a bar that trails.
class TrackHpLogic final {
 public:
  // Shows a part of the whole health, and gives the part of the front bar that is filled by it.
  using FrontBar = std::function<float(double health)>;
  TrackHpLogic(Engine::Ref<Engine::Label> percentage, Engine::Ref<TweenSlider> trailingBar, FrontBar front)
      : lb_hp(std::move(percentage)), tweenSlider(std::move(trailingBar)), showFront(std::move(front)) {}

  void Track(const Entity& entity);
  void TrackHp();  // every frame

 private:
  Engine::Ref<Engine::Label> lb_hp;
  Engine::Ref<TweenSlider> tweenSlider;
  FrontBar showFront;
  std::shared_ptr<const HealthComponent> healthComponent;
  int curHealth = 0;  // in the last frame
};
