#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/wall_clock.h"
#include "entity_world/entities/component_pool.h"
#include "entity_world/entities/entity.h"
#include "entity_world/entities/entity_manager.h"
#include "entity_world/entities/group_manager.h"
#include "entity_world/entities/tag_manager.h"
#include "entity_world/systems/system_manager.h"
#include "entity_world/systems/work_queue.h"
#include "entity_world/templates/entity_template.h"
#include "foundation/collections/ordered_map.h"

class EntityModule;

// Where a fight runs: entities, the systems that work on them, and the passes that its owner calls every
// frame. What is added, changed or deleted meanwhile reaches the systems at the next update.
class EntityWorld {
 public:
  // Sorted: every system processes its entities in order of id.
  explicit EntityWorld(bool isSortedEntities = false);
  ~EntityWorld();

  // The passes. An update first brings the systems up to date; the others only run their stage.
  void Update(float deltaTime);  // seconds of the game's time
  void Update();                 // measures the real time since the last one
  void Update(Engine::Ticks realTime);
  void LateUpdate();
  void Draw(float deltaTime);
  void Draw();

  // While false, updates do nothing; late updates and draws go on.
  bool enableUpdate = true;

  // What the world is a part of. It lasts until a running pass is over: a system may drop it in the middle.
  std::weak_ptr<const void> owner;

  float SimTimeDelta() const { return simTimeDelta; }    // given to the last update
  float ViewTimeDelta() const { return viewTimeDelta; }  // given to the last draw
  Engine::Ticks Delta() const { return delta; }          // real time between the last two updates

  // Entities.
  Entity* CreateEntity(std::optional<std::int64_t> uniqueId = std::nullopt);
  // A build that fails takes its entity along; an unknown tag leaves an empty one.
  Entity* CreateEntityFromTemplate(const std::string& tag, const std::shared_ptr<TemplateArgs>& args,
                                   std::optional<std::int64_t> uniqueId = std::nullopt);
  void SetEntityTemplate(const std::string& tag, std::unique_ptr<IEntityTemplate> entityTemplate);
  Entity* GetEntity(int id) const;  // none when no active entity has the id
  void DeleteEntity(Entity* entity);
  void RefreshEntity(Entity* entity);
  void Clear();  // deletes all, and updates

  // All entities in order of id with their components, and the way back for one of them.
  OrderedMap<Entity*, Bag<std::shared_ptr<IComponent>>> CurrentState() const;
  Entity* LoadEntityState(const std::string& templateTag, const std::string& groupName,
                          const Bag<std::shared_ptr<IComponent>>& components,
                          const std::shared_ptr<TemplateArgs>& args);

  // Pools, one for each class of poolable components.
  void SetPool(const ComponentType& type, std::unique_ptr<IComponentPool> pool);
  IComponentPool& GetPool(const ComponentType& type) const;
  template <class T>
  std::shared_ptr<T> GetComponentFromPool();
  std::shared_ptr<ComponentPoolable> GetComponentFromPool(const ComponentType& type);

  // Registers what the modules declare and lets every system load its content; only the first call counts.
  void InitializeAll();
  void InitializeAll(const std::vector<EntityModule>& modules);
  void UnloadContent();

  ::EntityManager& EntityManager() { return entityManager; }
  const ::EntityManager& EntityManager() const { return entityManager; }
  ::SystemManager& SystemManager() { return systemManager; }
  ::TagManager& TagManager() { return tagManager; }
  ::GroupManager& GroupManager() { return groupManager; }
  const ::GroupManager& GroupManager() const { return groupManager; }
  bool IsSortedEntities() const { return isSorted; }

 private:
  static constexpr int PoolCleanupDelay = 10;  // updates without a clean-up between two with one

  void CleanUpPools();
  void RemoveDeletedEntities();
  void RefreshChangedEntities();

  const bool isSorted;
  bool isInitialized = false;
  float simTimeDelta = 0;
  float viewTimeDelta = 0;
  Engine::Ticks delta{0};
  Engine::DateTime dateTime;  // of the last update
  int poolCleanupDelayCounter = 0;

  std::map<std::string, std::unique_ptr<IEntityTemplate>> entityTemplates;
  std::map<int, std::unique_ptr<IComponentPool>> pools;  // by type id
  Bag<Entity*> deleted;
  WorkQueue<Entity*> refreshed;

  ::TagManager tagManager;
  ::GroupManager groupManager;
  ::SystemManager systemManager;
  ::EntityManager entityManager;
};

template <class T>
std::shared_ptr<T> EntityWorld::GetComponentFromPool() {
  return std::static_pointer_cast<T>(GetComponentFromPool(ComponentTypeManager::GetTypeFor<T>()));
}

template <class T>
std::shared_ptr<T> Entity::AddComponentFromPool(const std::function<void(T&)>& prepare) {
  const std::shared_ptr<T> component = world.GetComponentFromPool<T>();
  if (prepare) prepare(*component);
  AddComponent(component);
  return component;
}
