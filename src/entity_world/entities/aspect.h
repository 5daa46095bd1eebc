#pragma once

#include <string>

#include "entity_world/entities/component_type.h"

class Entity;

// Selects entities by the components that they have:
//   Aspect::All<MovementComponent, HealthComponent>().GetExclude<AIComponent>()
class Aspect {
 public:
  static Aspect Empty() { return {}; }  // selects none
  template <class... Components>
  static Aspect All();
  template <class... Components>
  static Aspect One();
  template <class... Components>
  static Aspect Exclude();

  // Add to the conditions, all of which must hold.
  template <class... Components>
  Aspect& GetAll();  // has every one of these
  template <class... Components>
  Aspect& GetOne();  // has at least one of these
  template <class... Components>
  Aspect& GetExclude();  // has none of these

  bool Interests(const Entity* entity) const;
  std::string ToString() const;

  // The conditions, by type id.
  BitSet containsTypesMap;
  BitSet excludeTypesMap;
  BitSet oneTypesMap;
};

template <class... Components>
Aspect Aspect::All() {
  return Aspect().GetAll<Components...>();
}

template <class... Components>
Aspect Aspect::One() {
  return Aspect().GetOne<Components...>();
}

template <class... Components>
Aspect Aspect::Exclude() {
  return Aspect().GetExclude<Components...>();
}

template <class... Components>
Aspect& Aspect::GetAll() {
  (containsTypesMap.Add(ComponentTypeManager::GetTypeFor<Components>().id), ...);
  return *this;
}

template <class... Components>
Aspect& Aspect::GetOne() {
  (oneTypesMap.Add(ComponentTypeManager::GetTypeFor<Components>().id), ...);
  return *this;
}

template <class... Components>
Aspect& Aspect::GetExclude() {
  (excludeTypesMap.Add(ComponentTypeManager::GetTypeFor<Components>().id), ...);
  return *this;
}
