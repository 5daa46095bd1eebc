#pragma once

#include <glm/glm.hpp>
#include <vector>

#include "entity_world/components/entity_layer_name.h"
#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/movement/super_collision.h"
#include "entity_world/movement/super_ground.h"

// Moves one character's model through the map and keeps it out of whatever is solid there. A model without
// spheres moves freely and never stands on anything.
class SuperCharacterController {
 public:
  static constexpr int MaxPushbackIterations = 2;

  SuperCharacterController(Engine::SceneObject& model, Engine::Ref<MapColliderBoundariesConfig> map);

  // Gives what it ran into, until the next move. Only a move up or down looks for the ground again: who
  // walks off a ledge counts as standing until then.
  const std::vector<SuperCollision>& Move(glm::vec3 delta);
  void ProbeGround();
  bool IsGrounded() const;

 private:
  class OwnCollidersAside;

  float CheckSideways(float distance);
  void StayWithinMap(float rise);
  bool PushBack();
  void Probe();
  SuperGround::Stance Stance() const;

  Engine::Ref<Engine::SceneObject> gameObject;
  Engine::Ref<ColliderConfigData> colliderConfigData;
  Engine::Ref<MapColliderBoundariesConfig> mapCollider;
  Engine::LayerMask walkable = 0;
  SuperGround currentGround;

  std::vector<Engine::Ref<Engine::Collider>> ignoredColliders;  // the character's own
  std::vector<SuperCollision> firstCollisionData;
  std::vector<Engine::Collider*> overlapping;  // kept, so that moves allocate nothing
};
