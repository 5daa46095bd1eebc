#pragma once

#include "entity_world/entities/aspect.h"
#include "entity_world/systems/processing_list.h"

class BlackBoard;
class Entity;
class EntityWorld;

// Works on the entities that its aspect selects, once in every pass of its stage. Most systems derive from
// one of the bases in entity_processing_system.h and processing_system.h.
class EntitySystem {
 public:
  EntitySystem() = default;  // holds no entities
  explicit EntitySystem(Aspect selected);
  EntitySystem(const EntitySystem&) = delete;
  EntitySystem& operator=(const EntitySystem&) = delete;
  virtual ~EntitySystem() = default;

  // A pass: Begin, ProcessEntities, End, if CheckProcessing allows it.
  virtual void Process();

  // A disabled system still hears which entities come and go.
  bool IsEnabled() const { return isEnabled; }
  void SetEnabled(bool enabled) { isEnabled = enabled; }
  void Toggle() { isEnabled = !isEnabled; }

  // The enabled ones among the selected.
  const ProcessingList& ActiveEntities() const { return actives; }

  // Whether it would take the entity; which ones come and go follows the aspect alone.
  virtual bool Interests(const Entity* entity) const { return aspect.Interests(entity); }

  // Shared by all systems.
  static BlackBoard& SharedBlackBoard();

  // Called by InitializeAll and UnloadContent of the world.
  virtual void LoadContent() {}
  virtual void UnloadContent() {}

  // The world's side: it takes the system in, and tells it of every entity that was changed.
  void JoinWorld(EntityWorld& home, int systemBit);
  virtual void OnChange(Entity* entity);

 protected:
  // Fails before the system is registered.
  EntityWorld& World() const;

  virtual bool CheckProcessing() { return isEnabled; }
  virtual void Begin() {}
  virtual void ProcessEntities(const ProcessingList&) {}
  virtual void End() {}

  // An entity comes to match the aspect and ceases to; among those, it is enabled and disabled. All are
  // called in the world's update: enabled before added, disabled before removed.
  virtual void OnAdded(Entity*) {}
  virtual void OnRemoved(Entity*) {}
  virtual void OnEnabled(Entity*) {}
  virtual void OnDisabled(Entity*) {}

 private:
  void Add(Entity* entity);
  void Remove(Entity* entity);
  void Enable(Entity* entity);
  void Disable(Entity* entity);

  EntityWorld* world = nullptr;
  Aspect aspect;
  ProcessingList actives;
  int bit = -1;  // its number among the world's systems
  bool isEnabled = true;
};
