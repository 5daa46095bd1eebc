#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <random>
#include <span>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/core/event.h"
#include "engine/scene/ref.h"
#include "entity_world/entities/aspect.h"
#include "entity_world/entities/bag.h"
#include "entity_world/entities/component.h"
#include "entity_world/systems/work_queue.h"

class Entity;
class EntityWorld;

// Owns a world's entities and their components. An entity object stands for one id as long as the world
// lives: once its entity has been removed, it serves the next one that gets the id.
class EntityManager {
 public:
  // So many removed entities are the first to be used again.
  static constexpr int RemovedEntitiesRetention = 100;

  explicit EntityManager(EntityWorld& owner);
  ~EntityManager();

  // Entities. Without a unique id the new one gets a random one.
  Entity* Create(std::optional<std::int64_t> uniqueId = std::nullopt);
  bool IsActive(int id) const { return GetEntity(id) != nullptr; }
  Entity* GetEntity(int id) const;  // none when no active entity has the id
  Entity* GetEntityByUniqueId(std::int64_t uniqueId) const;
  Bag<Entity*> GetEntities(const Aspect& aspect) const;  // in order of id
  template <class Visitor>
  void VisitEntities(const Aspect& aspect, const Visitor& visit) const;  // the same without a list
  // By id, with holes.
  const Bag<Entity*>& ActiveEntities() const { return activeEntities; }

  // Components. Adding one silently takes the place of another of its type.
  void AddComponent(Entity* entity, const std::shared_ptr<IComponent>& component, const ComponentType& type);
  // None when the entity has none of the type.
  const std::shared_ptr<IComponent>& GetComponent(int entityId, const ComponentType& type) const;
  Bag<std::shared_ptr<IComponent>> GetComponents(const Entity* entity) const;  // in order of type id
  // Takes effect at the next update; until then the component can be read.
  void RemoveComponent(Entity* entity, const ComponentType& type);

  // Removed means gone: the handlers are the last to see the component. They may already add another, unless
  // the entity itself is going.
  Engine::Event<Entity*> addedEntityEvent;
  Engine::Event<Entity*> removedEntityEvent;
  Engine::Event<Entity*, IComponent&> addedComponentEvent;
  Engine::Event<Entity*, IComponent&> removedComponentEvent;

  // The steps of the world's update.
  void RemoveMarkedComponents();
  void Remove(Entity* entity);
  void Refresh(Entity* entity);

 private:
  using ComponentTable = std::vector<std::shared_ptr<IComponent>>;  // by entity id

  struct Removal {
    Engine::Ref<Entity> entity;
    const ComponentType* type;
    bool operator==(const Removal&) const = default;
  };

  Entity* TakeFreeEntity();
  void TakeComponent(Entity* entity, int type);
  void ReturnToPool(IComponent& component);

  static inline const std::shared_ptr<IComponent> noComponent;

  EntityWorld& world;
  std::vector<std::unique_ptr<Entity>> entities;  // by id, whether active or not
  Bag<Entity*> activeEntities;
  Bag<Entity*> removedAndAvailable;
  Bag<Entity*> removedBeyondRetention;
  std::unordered_map<std::int64_t, Entity*> uniqueIdToEntities;
  std::mt19937_64 randomUniqueIds{std::random_device()()};
  std::vector<ComponentTable> componentsByType;  // by type id
  // The same for GetComponent: two vectors deep, finding the bounds takes longer than the rest of the search.
  std::vector<std::span<const std::shared_ptr<IComponent>>> componentLookup;
  WorkQueue<Removal> componentsToBeRemoved;
};

template <class Visitor>
void EntityManager::VisitEntities(const Aspect& aspect, const Visitor& visit) const {
  for (int id = 0, end = activeEntities.Count(); id < end; ++id) {
    Entity* const entity = activeEntities.Get(id);
    if (entity != nullptr && aspect.Interests(entity)) visit(entity);
  }
}

// Here because systems call it for every entity that they step.
inline const std::shared_ptr<IComponent>& EntityManager::GetComponent(int entityId,
                                                                      const ComponentType& type) const {
  const auto typeIndex = static_cast<std::size_t>(type.id);
  const auto entityIndex = static_cast<std::size_t>(entityId);
  if (typeIndex >= componentLookup.size()) return noComponent;
  const auto components = componentLookup[typeIndex];
  return entityIndex < components.size() ? components[entityIndex] : noComponent;
}
