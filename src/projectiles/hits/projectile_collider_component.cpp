/*
 * Chooses the hit box for a projectile's age and keeps a collider on its model in step with it.
 * The constructor sorts the boxes by frame, and the lookup depends on that order. Prepare adds the
 * collider once the model is there, shaped after the first box, and Update resizes it later.
 */
#include "projectiles/hits/projectile_collider_component.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "entity_world/components/entity_game_object_component.h"
#include "projectiles/projectile_component.h"

ProjectileColliderComponent::ProjectileColliderComponent(std::shared_ptr<const ProjectileComponent> own,
                                                         HitBoxes shapes)
    : projectile(std::move(own)), hitBoxes(std::move(shapes)) {
  if (hitBoxes.empty()) throw Engine::ArgumentException("A projectile needs a hit box");
  // Stable, so boxes with the same frame keep their configured order.
  std::ranges::stable_sort(hitBoxes, {}, [](const auto& hitBox) { return hitBox->frame; });
}

const Skills::HitBoxShape& ProjectileColliderComponent::ShowHitBoxAtProjectileAge(float age) const {
  // Goes from the last box down to the second. With boxes that appear at 0, 0.5 and 1 s, an age of
  // 0.7 s passes over the third and returns the second.
  for (std::size_t i = hitBoxes.size(); i-- > 1;) {
    if (hitBoxes[i]->ShowAppearTimeInSeconds() <= age) return *hitBoxes[i];
  }
  return *hitBoxes.front();  // whenever it appears: a projectile is never without one
}

const Skills::HitBoxShape& ProjectileColliderComponent::ActiveHitBox() const {
  return ShowHitBoxAtProjectileAge(projectile->AgeInSeconds());
}

void ProjectileColliderComponent::Prepare(const EntityGameObjectComponent& model) {
  model.GetCreationPromise().Then(Engine::WhileAlive(this, [this, &model] {
    if (model.GameObject()) AddCollider(*model.GameObject());
  }));
}

void ProjectileColliderComponent::AddCollider(Engine::SceneObject& model) {
  const Skills::HitBoxShape& first = *hitBoxes.front();
  switch (first.ShowShapeType()) {
    case Skills::ShapeType::Box: {
      const auto& box = dynamic_cast<const Skills::BoxShape&>(first);
      boxCollider = model.Add<Engine::BoxCollider>();
      boxCollider->size = {box.size, 1};
      return;
    }
    case Skills::ShapeType::Circle:
      model.Add<Engine::SphereCollider>().radius = dynamic_cast<const Skills::CircleShape&>(first).radius;
      return;
    case Skills::ShapeType::Capsule: {
      const auto& capsule = dynamic_cast<const Skills::CapsuleShape&>(first);
      auto& collider = model.Add<Engine::CapsuleCollider>();
      collider.radius = capsule.radius;
      collider.height = capsule.height;
      return;
    }
    case Skills::ShapeType::Cone: {
      const auto& cone = dynamic_cast<const Skills::ConeShape&>(first);
      boxCollider = model.Add<Engine::BoxCollider>();
      boxCollider->size = {cone.height, cone.widthBottom, 1};
      // Moves the box forward by half its length, so that it begins at the model's origin: height
      // 6 gives a centre at 3 and a reach from 0 to 6.
      boxCollider->center = {cone.height / 2, 0, 0};
      return;
    }
  }
  throw Engine::NotSupportedException("Cannot create projectile collider of shape " + first.shape);
}

void ProjectileColliderComponent::Update() {
  // Empty until the model has come, and for good when the first shape is a circle or a capsule.
  if (!boxCollider) return;
  if (const auto* const box = dynamic_cast<const Skills::BoxShape*>(&ActiveHitBox())) {
    boxCollider->size = {box->size, 1};
  }
}
