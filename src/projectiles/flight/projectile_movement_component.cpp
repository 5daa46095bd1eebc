/*
 * Keeps a projectile's position and hands each change on to the model, while rotation is held by
 * the model alone. Prepare waits for the model's creation, places it, and then lets this
 * component's own creation promise follow.
 */
#include "projectiles/flight/projectile_movement_component.h"

#include "entity_world/movement/super_collider_2d.h"
#include "projectiles/hits/projectile_collider_component.h"
#include "projectiles/model/projectile_game_object_component.h"

ProjectileMovementComponent::ProjectileMovementComponent(
    std::shared_ptr<ProjectileGameObjectComponent> projectileModel,
    std::shared_ptr<const ProjectileColliderComponent> projectileCollider, const glm::vec2& startPosition)
    : model(std::move(projectileModel)), collider(std::move(projectileCollider)), position(startPosition) {}

void ProjectileMovementComponent::Prepare() {
  const auto place = [this] {
    if (model->GameObject()) SetPosition(position);  // none when the skill has ended meanwhile
  };
  // The callback uses this, hence WhileAlive. PassTo comes after Then, so whoever waits for this
  // component finds the model placed.
  model->GetCreationPromise().Then(Engine::WhileAlive(this, place)).PassTo(creationPromise);
}

void ProjectileMovementComponent::SetPosition(const glm::vec2& newPosition) {
  position = newPosition;
  model->SetPosition(position);
}

glm::quat ProjectileMovementComponent::Rotation() const { return model->GetRotation(); }

void ProjectileMovementComponent::SetTransformRight(const glm::vec2& direction) {
  model->SetTransformRight(direction);
}

void ProjectileMovementComponent::RecursivePushback(const Engine::BoxCollider& ground,
                                                    const glm::vec2& flight) {
  const auto* const circle = dynamic_cast<const Skills::CircleShape*>(&collider->ActiveHitBox());
  if (circle == nullptr) return;
  // Sets the centre one radius back from the nearest surface point. If that point is (3, 0), the
  // flight (0, -1) and the radius 0.5, the centre goes to (3, 0.5).
  SetPosition(SuperCollider2D::ClosestPointOnSurface(ground, position) - flight * circle->radius);
}
