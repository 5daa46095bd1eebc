#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <memory>

#include "entity_world/components/promise_component.h"

class ProjectileColliderComponent;
class ProjectileGameObjectComponent;

namespace Engine {
class BoxCollider;
}

// Where a projectile is: the centre of its active hit box. The model follows.
class ProjectileMovementComponent final : public PromiseComponent {
 public:
  ProjectileMovementComponent(std::shared_ptr<ProjectileGameObjectComponent> model,
                              std::shared_ptr<const ProjectileColliderComponent> collider,
                              const glm::vec2& startPosition);
  void Prepare();  // places the model when it is there

  const glm::vec2& Position() const { return position; }
  void SetPosition(const glm::vec2& newPosition);
  void Translate(const glm::vec2& translation) { SetPosition(position + translation); }

  glm::quat Rotation() const;
  void SetTransformRight(const glm::vec2& direction);

  // Back along its flight, a unit vector, out of the ground that it has sunk into. Round projectiles only.
  void RecursivePushback(const Engine::BoxCollider& ground, const glm::vec2& flight);

 private:
  std::shared_ptr<ProjectileGameObjectComponent> model;
  std::shared_ptr<const ProjectileColliderComponent> collider;
  glm::vec2 position;
};
