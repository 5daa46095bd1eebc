#pragma once

#include "engine/tasks/promise.h"
#include "entity_world/entities/component.h"

class Entity;

// Tells when an entity has joined the fight. Every entity of a fight has one.
class EntityCreationPromiseComponent final : public IComponent {
 public:
  explicit EntityCreationPromiseComponent(Entity* owner) : entity(owner) {}

  bool IsCompleted() const { return isCompleted; }
  const Engine::Promise<Entity*>& Promise() const { return promise; }

  void OnCreationComplete() {
    isCompleted = true;
    promise.Resolve(entity);
  }

 private:
  Entity* entity;
  Engine::Promise<Entity*> promise;
  bool isCompleted = false;
};
