#pragma once

#include <concepts>
#include <string>
#include <typeinfo>
#include <vector>

#include "entity_world/entities/bit_set.h"
#include "entity_world/entities/component.h"

// A class of components. Its id is its place in the entity manager's tables and its number in bit sets.
struct ComponentType {
  int id;
  const std::type_info& info;

  std::string FullName() const;
  std::string ShortName() const;
};

// Gives every class of components its id, counting up in order of first use. The ids hold for as long as the
// process runs, for all worlds.
class ComponentTypeManager {
 public:
  template <class T>
  static const ComponentType& GetTypeFor();
  static const ComponentType& GetTypeFor(const std::type_info& info);

  // Give ids before the first use, in this order. SetTypeFor fails for a class that has one.
  template <class T>
  static void SetTypeFor() {
    SetTypeFor(typeid(T));
  }
  static void SetTypeFor(const std::type_info& info);
  template <std::derived_from<IComponent>... Components>
  static void Initialize() {
    (GetTypeFor<Components>(), ...);
  }

  // In order of id.
  static std::vector<const ComponentType*> GetTypesFromBits(const BitSet& bits);
};

template <class T>
const ComponentType& ComponentTypeManager::GetTypeFor() {
  static const ComponentType* type = nullptr;
  if (type == nullptr) type = &GetTypeFor(typeid(T));
  return *type;
}
