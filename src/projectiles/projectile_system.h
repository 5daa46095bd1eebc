#pragma once

#include <vector>

#include "entity_world/systems/entity_processing_system.h"
#include "projectiles/hits/overlap_result.h"

// Moves all projectiles, finds whom they hit, tells their skills, and ends those whose time has come. It is
// the only place where projectiles meet characters. A failure in one projectile, or in a skill that hears of
// it, is logged, and everything else goes on.
class ProjectileSystem final : public EntityProcessingSystemWithTime {
 public:
  ProjectileSystem();

  // The entities that were hit in this frame, once for each hit.
  const std::vector<Entity*>& CollidedEnemyEntities() const { return collidedEnemyEntities; }

 protected:
  void Begin() override;
  void Process(Entity* entity, float deltaTime) override;
  void End() override;

 private:
  Engine::LayerMask LayersToTouch() const;
  void Fly(Entity& entity, float dt);
  void BlockByShields(const glm::vec2& direction);
  void Hit(ProjectileComponent& projectile, const glm::vec2& position);
  void ShareContacts();
  void EndLife(Entity& entity);

  Engine::LayerMask layersToTouch = Engine::ALL_LAYERS;

  // Of the projectile in question. Kept from one to the next, so that nothing is allocated.
  OverlapResult overlapResult;
  std::vector<Skills::Character*> collidedEnemyCharacters;
  std::vector<ProjectileComponent*> collidedEnemyProjectiles;
  std::vector<float> weights;
  std::vector<glm::vec2> impactPositions;

  std::vector<Entity*> collidedEnemyEntities;
};
