#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "engine/scene/ref.h"
#include "entity_world/entities/bit_set.h"
#include "entity_world/entities/entity_manager.h"

class EntityWorld;

// A character, a projectile, a pickup: an id that components are filed under. Its world owns it and uses the
// object again for another entity. So an Entity* is good for a call; who keeps an entity for longer holds an
// Engine::Ref<Entity>, which is empty once the entity has been removed.
class Entity : public Engine::Tracked {
 public:
  Entity(EntityWorld& home, int entityId);

  int Id() const { return id; }  // small, and used again
  std::int64_t UniqueId() const { return uniqueId; }
  bool IsActive() const;  // from its creation until the update that removes it
  std::string ToString() const;

  // Components, filed under the type named at the call: its own class, or a base that others look for. A
  // removed entity takes none.
  template <class T>
  void AddComponent(const std::shared_ptr<T>& component);
  void AddComponent(const std::shared_ptr<IComponent>& component);  // under the class of the object
  template <class T>
  T* GetComponent() const;  // none when it has none
  template <class T>
  T& Require() const;  // fails, naming the type, when it has none
  template <class T>
  std::shared_ptr<T> ShareComponent() const;  // for who keeps it beyond the call
  template <class T>
  bool HasComponent() const;
  template <class T>
  void RemoveComponent();  // at the next update
  Bag<std::shared_ptr<IComponent>> Components() const;

  // Takes a component from the pool of its type; `prepare` sees it before it is added.
  template <class T>
  std::shared_ptr<T> AddComponentFromPool(const std::function<void(T&)>& prepare = nullptr);

  // At most one tag, which no other entity has, and one group; an empty text is none.
  std::string Tag() const;
  void SetTag(const std::string& tag);
  const std::string& Group() const;
  void SetGroup(const std::string& group);

  // Systems process enabled entities only. They hear of a change with the next refresh: call Refresh().
  bool IsEnabled() const { return isEnabled; }
  void SetEnabled(bool enabled) { isEnabled = enabled; }

  // Both take effect at the next update.
  void Delete();
  void Refresh();  // lets the systems look at it again
  bool DeletingState() const { return deletingState; }
  bool RefreshingState() const { return refreshingState; }

  const BitSet& TypeBits() const { return typeBits; }      // the ids of its component types
  const BitSet& SystemBits() const { return systemBits; }  // the numbers of the systems that it belongs to

 private:
  friend class EntityManager;
  friend class EntitySystem;
  friend class EntityWorld;

  [[noreturn]] void FailMissing(const ComponentType& type) const;
  [[noreturn]] void FailGone(std::string_view refused) const;

  EntityWorld& world;
  ::EntityManager& entityManager;
  int id;
  bool isEnabled = true;
  bool deletingState = false;
  bool refreshingState = false;
  std::int64_t uniqueId = 0;
  BitSet typeBits;
  BitSet systemBits;
};

template <class T>
void Entity::AddComponent(const std::shared_ptr<T>& component) {
  entityManager.AddComponent(this, component, ComponentTypeManager::GetTypeFor<T>());
}

template <class T>
T* Entity::GetComponent() const {
  return static_cast<T*>(entityManager.GetComponent(id, ComponentTypeManager::GetTypeFor<T>()).get());
}

template <class T>
T& Entity::Require() const {
  if (T* const component = GetComponent<T>()) return *component;
  FailMissing(ComponentTypeManager::GetTypeFor<T>());
}

template <class T>
std::shared_ptr<T> Entity::ShareComponent() const {
  return std::static_pointer_cast<T>(entityManager.GetComponent(id, ComponentTypeManager::GetTypeFor<T>()));
}

template <class T>
bool Entity::HasComponent() const {
  return GetComponent<T>() != nullptr;
}

template <class T>
void Entity::RemoveComponent() {
  entityManager.RemoveComponent(this, ComponentTypeManager::GetTypeFor<T>());
}
