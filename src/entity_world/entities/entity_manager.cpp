/*
 * Keeps components in tables by type id and entity id, and carries out the update steps that
 * change them. Create prefers the object of a removed entity to a new one, and Remove files
 * objects for that reuse. Adding or taking a component updates the entity's type bits, raises an
 * event and queues a refresh with the world. An addition is in place at once, while a requested
 * removal waits in a queue for RemoveMarkedComponents.
 */
#include "entity_world/entities/entity_manager.h"

#include "entity_world/entities/entity.h"
#include "entity_world/entity_world.h"
#include "foundation/not_null_reference.h"

EntityManager::EntityManager(EntityWorld& owner) : world(owner) {}

EntityManager::~EntityManager() {
  // With this list empty, no entity counts as active while the component destructors below run.
  activeEntities.Clear();
  for (const auto& entity : entities) entity->Vanish();
  // One by one, because a component's destructor may look for others: those that went before it read as none.
  for (ComponentTable& components : componentsByType) {
    // The slot is set to null before the component is released, so its destructor already finds
    // the slot empty.
    for (auto& component : components) std::exchange(component, nullptr).reset();
  }
}

Entity* EntityManager::Create(std::optional<std::int64_t> uniqueId) {
  Entity* const entity = TakeFreeEntity();
  // Systems that still hold the object's last entity let it go first.
  if (entity->RefreshingState()) Refresh(entity);
  entity->uniqueId = uniqueId ? *uniqueId : static_cast<std::int64_t>(randomUniqueIds());
  entity->isEnabled = true;
  entity->Reappear();
  // A unique id that is in use already leads to the new entity from here on.
  uniqueIdToEntities[entity->UniqueId()] = entity;
  activeEntities.Set(entity->Id(), entity);
  // Raised last, so that handlers can find the entity by either id and add components to it.
  addedEntityEvent.Raise(entity);
  return entity;
}

Entity* EntityManager::TakeFreeEntity() {
  if (!removedAndAvailable.IsEmpty()) return removedAndAvailable.RemoveLast();
  if (!removedBeyondRetention.IsEmpty()) return removedBeyondRetention.RemoveLast();
  // Ids are places in this list: with five objects there, the new one gets id 5.
  return entities.emplace_back(std::make_unique<Entity>(world, static_cast<int>(entities.size()))).get();
}

Entity* EntityManager::GetEntity(int id) const {
  // The upper bound matters because the list reaches only as far as the highest id set so far;
  // holes below it read as null.
  return id >= 0 && id < activeEntities.Count() ? activeEntities.Get(id) : nullptr;
}

Entity* EntityManager::GetEntityByUniqueId(std::int64_t uniqueId) const {
  const auto found = uniqueIdToEntities.find(uniqueId);
  return found == uniqueIdToEntities.end() ? nullptr : found->second;
}

Bag<Entity*> EntityManager::GetEntities(const Aspect& aspect) const {
  Bag<Entity*> found;
  VisitEntities(aspect, [&found](Entity* entity) { found.Add(entity); });
  return found;
}

void EntityManager::AddComponent(Entity* entity, const std::shared_ptr<IComponent>& component,
                                 const ComponentType& type) {
  NotNullReference::Check(component, "component");
  if (!entity->IsActive()) entity->FailGone(type.ShortName());
  const auto typeIndex = static_cast<std::size_t>(type.id);
  const auto entityIndex = static_cast<std::size_t>(entity->Id());
  if (typeIndex >= componentsByType.size()) componentsByType.resize(typeIndex + 1);
  ComponentTable& components = componentsByType[typeIndex];
  // Tables grow only as far as needed: entity 7 turns a table of three slots into one of eight.
  if (entityIndex >= components.size()) components.resize(entityIndex + 1);
  componentLookup.resize(componentsByType.size());
  // Growing a table can move its slots, so its span has to be taken again after the resize;
  // otherwise GetComponent would read freed memory. The spans of other types stay good, because
  // moving a vector keeps its buffer.
  componentLookup[typeIndex] = components;
  components[entityIndex] = component;
  entity->typeBits.Add(type.id);
  // The component is stored and its bit set by now, so a handler can already look it up.
  addedComponentEvent.Raise(entity, *component);
  world.RefreshEntity(entity);
}

Bag<std::shared_ptr<IComponent>> EntityManager::GetComponents(const Entity* entity) const {
  Bag<std::shared_ptr<IComponent>> found;
  const auto index = static_cast<std::size_t>(entity->Id());
  for (const ComponentTable& components : componentsByType) {
    if (index < components.size() && components[index] != nullptr) found.Add(components[index]);
  }
  return found;
}

void EntityManager::RemoveComponent(Entity* entity, const ComponentType& type) {
  const Removal removal{entity, &type};
  // Asking twice for the same removal before the update leaves one entry.
  if (!componentsToBeRemoved.Contains(removal)) componentsToBeRemoved.Add(removal);
}

void EntityManager::RemoveMarkedComponents() {
  componentsToBeRemoved.Process([this](const Removal& removal) {
    // The reference is empty if the entity was removed after the request. The check keeps the
    // request from hitting the next entity that uses the object.
    if (removal.entity) TakeComponent(&*removal.entity, removal.type->id);
  });
}

void EntityManager::TakeComponent(Entity* entity, int type) {
  // The bit goes and the refresh is queued even when the entity has no such component; the returns
  // below skip only the pool and the event.
  entity->typeBits.Remove(type);
  world.RefreshEntity(entity);
  const auto typeIndex = static_cast<std::size_t>(type);
  const auto entityIndex = static_cast<std::size_t>(entity->Id());
  if (typeIndex >= componentsByType.size() || entityIndex >= componentsByType[typeIndex].size()) return;

  // Moving out empties the slot, so lookups find none from here on, while this local pointer keeps
  // the component alive for the handlers.
  const std::shared_ptr<IComponent> component = std::move(componentsByType[typeIndex][entityIndex]);
  if (component == nullptr) return;
  ReturnToPool(*component);
  removedComponentEvent.Raise(entity, *component);
}

void EntityManager::ReturnToPool(IComponent& component) {
  auto* const poolable = dynamic_cast<ComponentPoolable*>(&component);
  // Components that aren't poolable, or whose pool id is negative, go to no pool.
  if (poolable == nullptr || poolable->PoolId() < 0) return;
  // The pool is chosen by the object's own class, even if the component was filed under a base.
  world.GetPool(ComponentTypeManager::GetTypeFor(typeid(component))).ReturnObject(*poolable);
}

void EntityManager::Remove(Entity* entity) {
  const std::int64_t uniqueId = entity->UniqueId();
  // Inactive comes first: a handler that tries to give the entity another component while they are
  // being taken gets an exception.
  activeEntities.Set(entity->Id(), nullptr);
  entity->Vanish();
  for (int type = static_cast<int>(componentsByType.size()) - 1; type >= 0; --type)
    TakeComponent(entity, type);

  // From here on a handler may create the entity that uses the object next.
  entity->deletingState = false;
  // With 99 objects waiting, the next makes the list full at 100; the one after goes to the second
  // list, which TakeFreeEntity uses only when the first is empty.
  const bool isRetained = removedAndAvailable.Count() < RemovedEntitiesRetention;
  (isRetained ? removedAndAvailable : removedBeyondRetention).Add(entity);
  // A handler's exception is held back until the unique id has been dealt with.
  std::exception_ptr failure;
  try {
    removedEntityEvent.Raise(entity);
  } catch (...) {
    failure = std::current_exception();
  }
  // Uses the number saved at the start, because a handler may have reused the object and given it
  // a new one. An entry that leads to another entity by now is left alone.
  if (GetEntityByUniqueId(uniqueId) == entity) uniqueIdToEntities.erase(uniqueId);
  if (failure != nullptr) std::rethrow_exception(failure);
}

void EntityManager::Refresh(Entity* entity) {
  for (EntitySystem* const system : world.SystemManager().Systems()) system->OnChange(entity);
}
