#pragma once

#include "entity_world/entities/entity.h"
#include "entity_world/systems/entity_system.h"

// Processes its entities one by one.
class EntityProcessingSystem : public EntitySystem {
 public:
  using EntitySystem::EntitySystem;

 protected:
  void ProcessEntities(const ProcessingList& entities) override;
  virtual void Process(Entity* entity) = 0;
};

// The same with the pass's time step in seconds. Passes over entities that are being deleted.
class EntityProcessingSystemWithTime : public EntitySystem {
 public:
  // Takes the time step of the world's updates, or that of its draws.
  EntityProcessingSystemWithTime(Aspect selected, bool subscribesSimTime);

 protected:
  float DeltaTime() const;

  void ProcessEntities(const ProcessingList& entities) override;
  virtual void Process(Entity* entity, float deltaTime) = 0;

 private:
  bool subscribeSimTime;
};

// Has no entities, only a step for every pass, which runs whether the system is enabled or not.
class EntitySystemWithTime : public EntitySystem {
 public:
  void Process() override;

 protected:
  virtual void Process(float deltaTime) = 0;
};

// Processes entities that have all the named components, and hands these over too.
template <class... Components>
class EntityComponentProcessingSystem : public EntitySystem {
 public:
  // The aspect may name further conditions.
  explicit EntityComponentProcessingSystem(Aspect further = Aspect::Empty())
      : EntitySystem(further.GetAll<Components...>()) {}

 protected:
  void ProcessEntities(const ProcessingList& entities) override {
    for (Entity* const entity : entities) Process(entity, entity->Require<Components>()...);
  }
  virtual void Process(Entity* entity, Components&... components) = 0;
};
