#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// The components that template and scene files may name. Filled by explicit calls when the game starts.
void AddComponentName(std::string_view name, const ComponentType& type);
const ComponentType& ComponentTypeNamed(std::string_view name);  // fails for an unknown name

template <class T>
void NameComponent() {
  AddComponentName(NameOf<T>(), ComponentTypeOf<T>());
}

}  // namespace Engine
