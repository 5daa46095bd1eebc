/*
 * Runs the passes of a fight and collects the changes asked for between them. Deletions and
 * refreshes are only noted, with a flag on the entity that keeps it from being listed twice. An
 * update works them off in a fixed order: marked components, pools, deleted entities, changed
 * entities, and then the systems run. Templates are kept by tag and pools by type id; a second
 * registration or a missing entry throws.
 */
#include "entity_world/entity_world.h"

#include <fmt/format.h>

#include "engine/core/exception.h"
#include "entity_world/systems/fast_date_time.h"
#include "entity_world/templates/entity_module.h"

EntityWorld::EntityWorld(bool isSortedEntities)
    : isSorted(isSortedEntities), dateTime(FastDateTime::Now()), systemManager(*this), entityManager(*this) {}

// Members go in reverse order of declaration, so the entity manager is first: component
// destructors run while systems, groups, tags and pools still exist.
EntityWorld::~EntityWorld() = default;

void EntityWorld::Update(float deltaTime) {
  simTimeDelta = deltaTime;
  Update();
}

void EntityWorld::Update() {
  // The stored time moves on even while updates are disabled, so time covered by such calls isn't
  // counted in the next real update.
  const Engine::DateTime last = std::exchange(dateTime, FastDateTime::Now());
  Update(dateTime - last);
}

void EntityWorld::Update(Engine::Ticks realTime) {
  if (!enableUpdate) return;
  // Holding this pointer keeps the owner, and the world with it, until the function returns; it is
  // empty when no owner is set.
  const std::shared_ptr<const void> aliveDuringPass = owner.lock();
  delta = realTime;
  // Both kinds of removal come before the refresh step because they queue refreshes: the systems
  // hear of the losses before they run in this same update.
  entityManager.RemoveMarkedComponents();
  CleanUpPools();
  RemoveDeletedEntities();
  RefreshChangedEntities();
  systemManager.Update();
}

void EntityWorld::CleanUpPools() {
  // Ten updates raise the counter to 10 and return here; the eleventh makes it 11, cleans up and
  // starts again from 0.
  if (++poolCleanupDelayCounter <= PoolCleanupDelay) return;
  poolCleanupDelayCounter = 0;
  for (const auto& [type, pool] : pools) pool->CleanUp();
}

void EntityWorld::RemoveDeletedEntities() {
  // Backwards, because whatever a handler deletes meanwhile is added behind: it waits for the next update.
  for (int i = deleted.Count() - 1; i >= 0; --i) {
    Entity* const entity = deleted.RemoveAt(i);
    try {
      tagManager.Unregister(entity);
      groupManager.Remove(entity);
      entityManager.Remove(entity);
    } catch (...) {
      // Remove clears this flag once the components are taken and the object is free for reuse. A
      // failure after that must not list the object again, as it may already stand for a new
      // entity.
      if (entity->deletingState) deleted.Add(entity);  // a part of it is left
      throw;
    }
  }
}

void EntityWorld::RefreshChangedEntities() {
  refreshed.Process([this](Entity* entity) {
    // Cleared before the systems are told, so that a change made meanwhile, or the retry below,
    // can queue the entity again.
    entity->refreshingState = false;
    try {
      entityManager.Refresh(entity);
    } catch (...) {
      RefreshEntity(entity);  // the systems after the failed one haven't heard of it yet
      throw;
    }
  });
}

void EntityWorld::LateUpdate() {
  const std::shared_ptr<const void> aliveDuringPass = owner.lock();
  systemManager.LateUpdate();
}

void EntityWorld::Draw(float deltaTime) {
  viewTimeDelta = deltaTime;
  Draw();
}

void EntityWorld::Draw() {
  const std::shared_ptr<const void> aliveDuringPass = owner.lock();
  systemManager.Draw();
}

Entity* EntityWorld::CreateEntity(std::optional<std::int64_t> uniqueId) {
  return entityManager.Create(uniqueId);
}

Entity* EntityWorld::CreateEntityFromTemplate(const std::string& tag,
                                              const std::shared_ptr<TemplateArgs>& args,
                                              std::optional<std::int64_t> uniqueId) {
  Entity* const created = CreateEntity(uniqueId);
  const auto found = entityTemplates.find(tag);
  if (found == entityTemplates.end()) throw MissingEntityTemplateException(tag);
  try {
    Entity* const built = found->second->BuildEntity(created, *this, args);
    // Refreshes what the template returned, while a failure deletes the entity that was handed to
    // it.
    RefreshEntity(built);
    return built;
  } catch (...) {
    // Only marks the entity; it stays active until the next update removes it.
    created->Delete();
    throw;
  }
}

void EntityWorld::SetEntityTemplate(const std::string& tag, std::unique_ptr<IEntityTemplate> entityTemplate) {
  if (!entityTemplates.try_emplace(tag, std::move(entityTemplate)).second) {
    throw Engine::ArgumentException(fmt::format("There is an entity template for the tag {} already", tag));
  }
}

Entity* EntityWorld::GetEntity(int id) const { return entityManager.GetEntity(id); }

void EntityWorld::DeleteEntity(Entity* entity) {
  // An entity already marked must not be listed twice, and an inactive object has nothing left to
  // delete.
  if (!entity->IsActive() || entity->deletingState) return;
  entity->deletingState = true;
  deleted.Add(entity);
}

void EntityWorld::RefreshEntity(Entity* entity) {
  // The flag stays set until RefreshChangedEntities reaches the entity, so several changes before
  // that cost one refresh.
  if (entity->refreshingState) return;
  entity->refreshingState = true;
  refreshed.Add(entity);
}

void EntityWorld::Clear() {
  for (Entity* const entity : entityManager.ActiveEntities()) {
    // Only marks the entity, so the list isn't changed while the loop walks it.
    if (entity != nullptr) entity->Delete();
  }
  // This is a full update that runs the systems too. While enableUpdate is false it does nothing,
  // and the entities stay marked.
  Update();
}

OrderedMap<Entity*, Bag<std::shared_ptr<IComponent>>> EntityWorld::CurrentState() const {
  OrderedMap<Entity*, Bag<std::shared_ptr<IComponent>>> state;
  for (Entity* const entity : entityManager.ActiveEntities()) {
    if (entity != nullptr) state.Add(entity, entity->Components());
  }
  return state;
}

Entity* EntityWorld::LoadEntityState(const std::string& templateTag, const std::string& groupName,
                                     const Bag<std::shared_ptr<IComponent>>& components,
                                     const std::shared_ptr<TemplateArgs>& args) {
  Entity* const entity = templateTag.empty() ? CreateEntity() : CreateEntityFromTemplate(templateTag, args);
  if (!groupName.empty()) entity->SetGroup(groupName);
  // Each component is filed under its own class and replaces one of that class that the template
  // has added.
  for (const std::shared_ptr<IComponent>& component : components) entity->AddComponent(component);
  return entity;
}

void EntityWorld::SetPool(const ComponentType& type, std::unique_ptr<IComponentPool> pool) {
  if (!pools.try_emplace(type.id, std::move(pool)).second) {
    throw Engine::ArgumentException(fmt::format("There is a pool for the type {} already", type.FullName()));
  }
}

IComponentPool& EntityWorld::GetPool(const ComponentType& type) const {
  // Looks for the exact type only; a pool for a base class isn't considered.
  const auto found = pools.find(type.id);
  if (found == pools.end()) {
    throw Engine::KeyNotFoundException("There is no pool for the specified type " + type.FullName());
  }
  return *found->second;
}

std::shared_ptr<ComponentPoolable> EntityWorld::GetComponentFromPool(const ComponentType& type) {
  return GetPool(type).New();
}

void EntityWorld::InitializeAll() { InitializeAll({}); }

void EntityWorld::InitializeAll(const std::vector<EntityModule>& modules) {
  if (isInitialized) return;
  for (const EntityModule& module : modules) module.RegisterIn(*this);
  systemManager.InitializeAll();
  // Set last, so a call that throws doesn't count, and the next one starts over with its first
  // module.
  isInitialized = true;
}

void EntityWorld::UnloadContent() { systemManager.TerminateAll(); }
