#pragma once

#include <memory>
#include <vector>

#include "engine/scene/scene_object.h"
#include "entity_world/entities/component.h"
#include "projectiles/hits/damage_ticker.h"

// What a projectile touches in this frame, and which of that is a hit. The lists are good for the frame only.
class ProjectileCollisionComponent final : public IComponent {
 public:
  using Characters = DamageTicker::Characters;
  using Projectiles = DamageTicker::Projectiles;
  using Obstacles = std::vector<Engine::Ref<Engine::SceneObject>>;

  explicit ProjectileCollisionComponent(std::unique_ptr<DamageTicker> ticker)
      : damageTicker(std::move(ticker)) {}

  // The enemies among the characters, whether they are hit now or not; the obstacles; and the enemy
  // projectiles that count now.
  const Characters& ContactedEnemyCharacters() const { return contactedEnemyCharacters; }
  const Obstacles& CollidedObstacles() const { return collidedObstacles; }
  const Projectiles& CollidedEnemyProjectiles() const { return collidedEnemyProjectiles; }

  void Clear();
  void SetContactedEnemyCharacters(const Characters& characters) { contactedEnemyCharacters = characters; }
  void SetCollidedObstacles(const Obstacles& obstacles) { collidedObstacles = obstacles; }
  void AddCollidedEnemyProjectile(ProjectileComponent& projectile);  // nothing when it is there

  // Hits.
  void Update(float dt) { damageTicker->Update(dt); }
  void FilterForThisHit(Characters& characters, Projectiles& projectiles) {
    damageTicker->Tick(characters, projectiles);
  }
  bool IsMaxHitCountReached() const { return damageTicker->IsMaxHitCountReached(); }

 private:
  std::unique_ptr<DamageTicker> damageTicker;
  Characters contactedEnemyCharacters;
  Obstacles collidedObstacles;
  Projectiles collidedEnemyProjectiles;
};
