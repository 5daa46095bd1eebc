/*
 * Sorts entities with health into two lists by what their health component has waiting, damage or
 * recovery. Begin empties both and Process adds to them, so they hold just the latest run. An
 * entity with both is in both lists.
 */
#pragma once

#include <vector>

#include "entity_world/systems/entity_processing_system.h"
#include "modifiers/damage/health_component.h"

// Lists, right before the damage system runs, for whom it has something to do.
class CollectorSystem final : public EntityComponentProcessingSystem<HealthComponent> {
 public:
  // Refers to the list itself, so the next run changes what the caller sees.
  const std::vector<Entity*>& EntitiesReceiveDirectDamage() const { return entitiesReceiveDirectDamage; }
  const std::vector<Entity*>& EntitiesRecoverHealth() const { return entitiesRecoverHealth; }

 protected:
  void Begin() override {
    entitiesReceiveDirectDamage.clear();
    entitiesRecoverHealth.clear();
  }
  void Process(Entity* entity, HealthComponent& health) override {
    if (!health.ReceivedDamages().empty()) entitiesReceiveDirectDamage.push_back(entity);
    if (!health.HealthRecoveryHistory().empty()) entitiesRecoverHealth.push_back(entity);
  }

 private:
  std::vector<Entity*> entitiesReceiveDirectDamage;
  std::vector<Entity*> entitiesRecoverHealth;
};
