/*
 * Hands out component type ids from one process-wide table. A class gets the next number when it
 * is first asked for, and its entry keeps its address from then on, so references and pointers to
 * it can be held. SetTypeFor goes through GetTypeFor and differs only in refusing a class that is
 * known already.
 */
#include "entity_world/entities/component_type.h"

#include <deque>
#include <typeindex>
#include <unordered_map>

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

namespace {

struct Registry {
  std::deque<ComponentType> types;  // by id; keeps its elements in place
  std::unordered_map<std::type_index, const ComponentType*> byClass;
};

// Not the application's: the templates above remember their ids for as long as the process runs.
Registry& ComponentTypes() {
  static Registry registry;
  return registry;
}

}  // namespace

std::string ComponentType::FullName() const { return Engine::DebugName(info); }

std::string ComponentType::ShortName() const {
  const std::string name = FullName();
  // Cuts behind the last "::", so "A::B::C" gives "C"; a name without one is returned whole.
  const std::size_t area = name.rfind("::");
  return area == std::string::npos ? name : name.substr(area + 2);
}

const ComponentType& ComponentTypeManager::GetTypeFor(const std::type_info& info) {
  Registry& registry = ComponentTypes();
  // For an unknown class this files a null pointer, and the reference lets the lines below fill
  // that same slot.
  const ComponentType*& type = registry.byClass[info];
  if (type == nullptr) {
    // The size is read before the entry goes in: the first class gets 0, the third gets 2.
    type = &registry.types.emplace_back(ComponentType{static_cast<int>(registry.types.size()), info});
  }
  return *type;
}

void ComponentTypeManager::SetTypeFor(const std::type_info& info) {
  if (ComponentTypes().byClass.contains(info)) {
    throw Engine::ArgumentException(Engine::DebugName(info) + " has a component type already");
  }
  GetTypeFor(info);
}

std::vector<const ComponentType*> ComponentTypeManager::GetTypesFromBits(const BitSet& bits) {
  std::vector<const ComponentType*> found;
  for (const ComponentType& type : ComponentTypes().types) {
    if (bits.Contains(type.id)) found.push_back(&type);
  }
  return found;
}
