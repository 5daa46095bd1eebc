#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"

namespace UtilMethod {

// None when there is none. At each level the direct children come first.
inline Engine::SceneObject* FindDeepChild(const Engine::SceneObject& parent, std::string_view name) {
  return parent.FindDescendant(name);
}

}  // namespace UtilMethod
