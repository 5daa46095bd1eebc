#pragma once

#include <memory>
#include <vector>

#include "engine/collision/collider.h"
#include "entity_world/components/promise_component.h"
#include "skills/config/projectiles/hit_box_shape.h"

class EntityGameObjectComponent;
class ProjectileComponent;

// The hit boxes of a projectile, one after another over its life, and a collider on its model by which enemy
// projectiles find it.
class ProjectileColliderComponent final : public IComponent,
                                          public std::enable_shared_from_this<ProjectileColliderComponent> {
 public:
  using HitBoxes = std::vector<std::shared_ptr<Skills::HitBoxShape>>;

  // Fails without hit boxes.
  ProjectileColliderComponent(std::shared_ptr<const ProjectileComponent> projectile, HitBoxes hitBoxes);
  void Prepare(const EntityGameObjectComponent& model);  // the collider comes with the model

  const Skills::HitBoxShape& ShowHitBoxAtProjectileAge(float projectileAgeInSeconds) const;
  const Skills::HitBoxShape& ActiveHitBox() const;

  void Update();  // fits the collider to the active box

 private:
  void AddCollider(Engine::SceneObject& model);

  std::shared_ptr<const ProjectileComponent> projectile;
  HitBoxes hitBoxes;                             // in the order in which they become active
  Engine::Ref<Engine::BoxCollider> boxCollider;  // none for round projectiles
};
