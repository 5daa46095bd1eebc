/*
 * Links names to component types; adding a name again replaces its type, and an unknown one gives
 * null.
 */
#include "engine/scene/component_names.h"

namespace Engine {
namespace {

// The keys only view their text, which must outlive the map.
std::map<std::string_view, const ComponentType*>& NamedComponents() {
  static std::map<std::string_view, const ComponentType*> types;
  return types;
}

}  // namespace

void AddComponentName(std::string_view name, const ComponentType& type) { NamedComponents()[name] = &type; }

const ComponentType* FindComponentType(std::string_view name) {
  const auto found = NamedComponents().find(name);
  return found == NamedComponents().end() ? nullptr : found->second;
}

}  // namespace Engine
