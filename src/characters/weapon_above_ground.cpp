#include "characters/weapon_above_ground.h"

#include "engine/scene/scene_manager.h"
#include "entity_world/movement/map_collider_boundaries_config.h"

namespace {

constexpr float DEPTH_OF_GRASS = 0.1f;  // in which a point may disappear
constexpr float SHORTEST = 0.3f;        // of its length: what is driven into the ground stays there

}  // namespace

void WeaponAboveGround::OnEnabled() {
  map = Engine::SceneManager::Current().FindComponent<MapColliderBoundariesConfig>();
  joint = Object().FindDescendant("Weapon");
}

void WeaponAboveGround::LateUpdate() {
  if (!map || !joint) return;
  if (!weapon) weapon = FindWeapon();  // another one has taken its place
  if (!weapon) return;

  joint->transform.SetLocalScale(glm::vec3(1));
  const Engine::Bounds bounds = weapon->WorldBounds();
  const float grip = joint->transform.Position().y;
  const float lowest = bounds.center.y - bounds.size.y / 2;
  const float ground = map->GroundHeight(bounds.center).value_or(lowest) - DEPTH_OF_GRASS;
  if (lowest >= ground) return;
  const float shown = std::clamp((grip - ground) / (grip - lowest), SHORTEST, 1.0f);
  joint->transform.SetLocalScale({1, shown, 1});
}

Engine::Renderer* WeaponAboveGround::FindWeapon() const {
  const auto* const held = Object().FindDescendant("weapon");
  return held == nullptr ? nullptr : held->Find<Engine::Renderer>();
}
