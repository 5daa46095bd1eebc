/*
 * Looks up the map's bounds on creation and clamps its object to the ground at each Animate;
 * without a map it does nothing.
 */
#include "skills/vfx/lies_on_ground.h"

#include "engine/scene/scene_manager.h"
#include "entity_world/movement/map_collider_boundaries_config.h"

void LiesOnGround::OnCreated() {
  map = Engine::SceneManager::Current().FindComponent<MapColliderBoundariesConfig>();
}

void LiesOnGround::Animate() {
  if (!map) return;
  Engine::Transform& transform = Object().transform;
  transform.SetPosition(map->ClampPositionToGround(transform.Position()));
}
