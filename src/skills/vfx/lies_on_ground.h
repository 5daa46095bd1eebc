#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"

class MapColliderBoundariesConfig;

// Puts its object on the ground, below wherever the effect is that it belongs to.
class LiesOnGround final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "LiesOnGround";

  void OnCreated() override;
  void Animate() override;

 private:
  Engine::Ref<MapColliderBoundariesConfig> map;
};
