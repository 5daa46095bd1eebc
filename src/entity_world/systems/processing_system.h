#pragma once

#include <string>

#include "entity_world/entities/entity.h"
#include "entity_world/systems/entity_system.h"
#include "entity_world/systems/work_queue.h"

// Has no entities of its own; its pass is a single step.
class ProcessingSystem : public EntitySystem {
 protected:
  void ProcessEntities(const ProcessingList& entities) final;
  virtual void ProcessSystem() = 0;
};

// Processes the entities that others queue, in that order and only so many in a pass. Those that were removed
// before their turn are passed over.
class QueueProcessingSystem : public ProcessingSystem {
 public:
  void AddToQueue(Entity* entity) { queue.Add(entity); }
  bool IsQueued(Entity* entity) const { return queue.Contains(entity); }
  int QueueCount() const { return queue.Count(); }

  int entitiesToProcessEachFrame = 50;

 protected:
  void ProcessSystem() override;
  virtual void Process(Entity* entity) = 0;

 private:
  WorkQueue<Engine::Ref<Entity>> queue;
};

// Processes the one entity that has the tag, if there is one.
class TagSystem : public ProcessingSystem {
 public:
  explicit TagSystem(std::string entityTag);

  const std::string& Tag() const { return tag; }

 protected:
  void ProcessSystem() override;
  virtual void Process(Entity* entity) = 0;

 private:
  std::string tag;
};
