/*
 * Empties and fills the contact lists of one frame; enemy projectiles are compared by address, so
 * one touched at several colliders is listed once.
 */
#include "projectiles/hits/projectile_collision_component.h"

#include <algorithm>

void ProjectileCollisionComponent::Clear() {
  contactedEnemyCharacters.clear();
  collidedObstacles.clear();
  collidedEnemyProjectiles.clear();
}

void ProjectileCollisionComponent::AddCollidedEnemyProjectile(ProjectileComponent& projectile) {
  if (std::ranges::find(collidedEnemyProjectiles, &projectile) == collidedEnemyProjectiles.end()) {
    collidedEnemyProjectiles.push_back(&projectile);
  }
}
