/*
 * Runs the projectiles through each frame in three stages. Begin clears the old contacts and picks
 * the layers to search, Process moves each projectile in flight and delivers its hits, and End
 * judges the lifetimes. Ending waits until all have moved, because two projectiles that touch must
 * both know of it before either is judged. The lists of characters, projectiles, weights and
 * impact positions are shared scratch space: Fly fills them for one projectile, and BlockByShields
 * and Hit use them before the next one overwrites them.
 */
#include "projectiles/projectile_system.h"

#include <algorithm>

#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/time_scale_component.h"
#include "foundation/dlog.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/flight/projectile_trajectory_component.h"
#include "projectiles/hits/projectile_collider_component.h"
#include "projectiles/hits/projectile_collision_component.h"
#include "projectiles/model/projectile_destroy_vfx_component.h"
#include "projectiles/projectile_component.h"
#include "skills/framework/character.h"

namespace {

// The skill may end while it hears the news, and would take itself away.
template <class Notice>
void Tell(const ProjectileComponent& projectile, const Notice& notice) {
  const auto skill = projectile.ParentSkill();
  if (!skill) return;
  // Holds the skill until the notice returns, even if the callback drops its other owners.
  const std::shared_ptr<Skills::Skill> alive = skill->weak_from_this().lock();
  DLog::Guarded([&] { notice(*skill); });
}

// Its skill may have ended in this very frame.
bool IsInFlight(const ProjectileComponent& projectile) {
  // While the caster's time is paused its projectiles neither move nor age. One already destroyed
  // may still be among the active entities, so it is ruled out too.
  return !projectile.IsDestroyed() && !projectile.ParentEntityTimeScaleComponent().IsPaused();
}

// With a frame of 0.02 seconds and a caster slowed to 0.5, the projectile flies and ages by 0.01.
float InCastersTime(const ProjectileComponent& projectile, float deltaTime) {
  return deltaTime * projectile.ParentEntityTimeScaleComponent().TimeScale();
}

}  // namespace

ProjectileSystem::ProjectileSystem()
    : EntityProcessingSystemWithTime(Aspect::All<ProjectileComponent>(), true) {}

void ProjectileSystem::Begin() {
  collidedEnemyEntities.clear();
  // Also of those that won't move in this frame: what they touched may be gone.
  for (Entity* const entity : ActiveEntities()) entity->Require<ProjectileCollisionComponent>().Clear();
  // Chosen once for the frame, so one shield or one projectile with an attack value makes all of
  // them search all layers.
  layersToTouch = LayersToTouch();
}

// Projectiles pass through one another, and needn't look for others, until one of them is a shield or can
// wear another out.
Engine::LayerMask ProjectileSystem::LayersToTouch() const {
  for (const Entity* const entity : ActiveEntities()) {
    const auto& projectile = entity->Require<ProjectileComponent>();
    if (projectile.AttackValue() > 0 || projectile.BlockCount() > 0) return Engine::ALL_LAYERS;
  }
  return ~EntityLayerNameMethods::ToLayerMask(EntityLayerName::ProjectileEntity);
}

void ProjectileSystem::Process(Entity* entity, float deltaTime) {
  const auto& projectile = entity->Require<ProjectileComponent>();
  if (IsInFlight(projectile)) DLog::Guarded([&] { Fly(*entity, InCastersTime(projectile, deltaTime)); });
}

// ---- hits ----

void ProjectileSystem::Fly(Entity& entity, float dt) {
  auto& projectile = entity.Require<ProjectileComponent>();
  auto& trajectory = entity.Require<ProjectileTrajectoryComponent>();
  auto& collider = entity.Require<ProjectileColliderComponent>();
  auto& collision = entity.Require<ProjectileCollisionComponent>();
  const auto& movement = entity.Require<ProjectileMovementComponent>();

  // Moves first, so that the hit box and the search below work with the new place.
  trajectory.Update(dt);
  collider.Update();
  overlapResult.Find(collider.ActiveHitBox(), movement.Position(), movement.Rotation(), layersToTouch,
                     entity.Group());
  // Copies, because the filter and the shields may shorten these lists while overlapResult is
  // still needed for the weights in Hit.
  collidedEnemyCharacters = overlapResult.Characters();
  collidedEnemyProjectiles = overlapResult.Projectiles();
  // Set before the filter: a Contact lifetime goes by whoever is touched, even if the damage
  // ticker lets no hit through now.
  collision.SetContactedEnemyCharacters(collidedEnemyCharacters);
  collision.SetCollidedObstacles(overlapResult.Obstacles());

  collision.Update(dt);
  collision.FilterForThisHit(collidedEnemyCharacters, collidedEnemyProjectiles);
  for (ProjectileComponent* const enemy : collidedEnemyProjectiles)
    collision.AddCollidedEnemyProjectile(*enemy);
  // Must come before Hit, which strikes everyone still in the list.
  BlockByShields(trajectory.ShowTrajectoryDirection());
  if (!collidedEnemyCharacters.empty()) Hit(projectile, movement.Position());
}

// An enemy who is hit together with a shield of his own is spared, unless the hit comes from behind it.
void ProjectileSystem::BlockByShields(const glm::vec2& direction) {
  for (ProjectileComponent* const shield : collidedEnemyProjectiles) {
    if (shield->BlockCount() <= 0) continue;
    const auto owner = std::ranges::find(collidedEnemyCharacters, shield->ParentCharacter().Get());
    // The owner isn't touched, or an earlier shield has already spared him. So one hit is blocked
    // once, and one shield is told of it.
    if (owner == collidedEnemyCharacters.end()) continue;

    const glm::vec2 place = shield->Entity()->Require<ProjectileMovementComponent>().Position();
    // Front blocks when the flight leads from the shield towards its owner. With direction (1, 0),
    // shield at x = 4 and owner at x = 5 the product is 1 and the hit is blocked; flying (-1, 0)
    // it is -1 and the hit goes through. Zero doesn't block.
    const bool isBlocked = shield->ShowBlockDirection() == ProjectileComponent::BlockDirection::Any ||
                           glm::dot(direction, glm::vec2((*owner)->Position()) - place) > 0;
    if (!isBlocked) continue;
    collidedEnemyCharacters.erase(owner);
    Tell(*shield, [&](Skills::Skill& skill) { skill.OnSuccessulShieldBlock(*shield); });
  }
}

void ProjectileSystem::Hit(ProjectileComponent& projectile, const glm::vec2& position) {
  weights.clear();
  impactPositions.clear();
  // Weights and impact positions get one entry for each character, in the same order, since the
  // skill receives them as parallel lists.
  for (const Skills::Character* const character : collidedEnemyCharacters) {
    const WeightCollider& part = overlapResult.GetColliderWeight(*character);
    const glm::vec2 center = part.collider->WorldBounds().center;
    weights.push_back(part.weight);
    // Three quarters of the way from the projectile to the centre of the part that was hit: from
    // (0, 0) to a centre at (4, 0) it gives (3, 0).
    impactPositions.push_back(position + (center - position) * 0.75f);
    collidedEnemyEntities.push_back(&character->Entity());
  }
  Tell(projectile, [&](Skills::Skill& skill) {
    skill.OnProjectileHitTargets(projectile, collidedEnemyCharacters, weights, impactPositions);
  });
}

// ---- ends ----

void ProjectileSystem::End() {
  // Must be done for all before the loop, or a projectile judged early would miss a contact that
  // only the other one noted.
  ShareContacts();
  for (Entity* const entity : ActiveEntities()) {
    auto& projectile = entity->Require<ProjectileComponent>();
    if (!IsInFlight(projectile)) continue;
    DLog::Guarded([&] {
      projectile.Update(InCastersTime(projectile, DeltaTime()),
                        entity->Require<ProjectileCollisionComponent>());
    });
    if (projectile.IsLifetimeEnd()) EndLife(*entity);
  }
}

// Of two that touch, one may not have counted it, but both wear out.
void ProjectileSystem::ShareContacts() {
  for (Entity* const entity : ActiveEntities()) {
    auto& projectile = entity->Require<ProjectileComponent>();
    const auto& enemies = entity->Require<ProjectileCollisionComponent>().CollidedEnemyProjectiles();
    for (const ProjectileComponent* const enemy : enemies) {
      enemy->Entity()->Require<ProjectileCollisionComponent>().AddCollidedEnemyProjectile(projectile);
    }
  }
}

void ProjectileSystem::EndLife(Entity& entity) {
  auto& projectile = entity.Require<ProjectileComponent>();
  auto& movement = entity.Require<ProjectileMovementComponent>();
  const auto& collision = entity.Require<ProjectileCollisionComponent>();
  // Never null here, since End calls this only after IsLifetimeEnd.
  const Skills::Lifetime& lifetime = *projectile.LifetimeConfigAtEndOfLifetime();

  // Only these two causes have a notice of their own; the other lifetimes end with
  // OnProjectileDestroy alone.
  if (lifetime.ShowLifetimeType() == Skills::LifetimeType::Contact) {
    Tell(projectile, [&](Skills::Skill& skill) {
      skill.OnProjectileContactTargets(projectile, collision.ContactedEnemyCharacters());
    });
  } else if (lifetime.ShowLifetimeType() == Skills::LifetimeType::ObstacleContact) {
    Tell(projectile, [&](Skills::Skill& skill) {
      skill.OnProjectileHitObstacles(projectile, collision.CollidedObstacles());
    });
    DLog::Guarded([&] {
      // An ObstacleContact lifetime ends only on a matching obstacle, so the list isn't empty.
      // Only a box collider pushes the projectile back, and that happens before the effect plays.
      const auto* const ground = collision.CollidedObstacles().front()->Find<Engine::Collider>();
      if (const auto* box = dynamic_cast<const Engine::BoxCollider*>(ground))
        movement.RecursivePushback(*box,
                                   entity.Require<ProjectileTrajectoryComponent>().ShowTrajectoryDirection());
    });
  }
  Tell(projectile, [&](Skills::Skill& skill) { skill.OnProjectileDestroy(projectile); });

  // Guarded one by one, so that a failure in the model or the effect can't keep the projectile
  // itself from being destroyed.
  DLog::Guarded([&] { entity.Require<EntityGameObjectComponent>().Destroy(); });
  DLog::Guarded([&] { entity.Require<ProjectileDestroyVfxComponent>().Play(lifetime); });
  projectile.Destroy();
}
