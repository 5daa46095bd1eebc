#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// The components that template and scene files may name. Filled by explicit calls when the game starts.
void AddComponentName(std::string_view name, const ComponentType& type);
const ComponentType* FindComponentType(std::string_view name);

template <class T>
void NameComponent() {
  static_assert(std::is_default_constructible_v<T>, "A file has no arguments to make it with");
  AddComponentName(NameOf<T>(), ComponentTypeOf<T>());
}

}  // namespace Engine
