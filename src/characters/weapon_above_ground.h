#pragma once

#include <string_view>

#include "engine/rendering/renderer.h"

class MapColliderBoundariesConfig;

// On a model whose hand holds weapons of all lengths. Where a long one would dip into the ground, it points a
// little out of the picture instead, and so looks shorter.
class WeaponAboveGround final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "WeaponAboveGround";

  void OnEnabled() override;
  void LateUpdate() override;

 private:
  Engine::Renderer* FindWeapon() const;

  Engine::Ref<MapColliderBoundariesConfig> map;
  Engine::Ref<Engine::SceneObject> joint;
  Engine::Ref<Engine::Renderer> weapon;
};
