#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"
#include "engine/tasks/timers.h"

namespace UtilMethod {

// None when there is none. At each level the direct children come first.
inline Engine::SceneObject* FindDeepChild(const Engine::SceneObject& parent, std::string_view name) {
  return parent.FindDescendant(name);
}

// In scaled time, whatever becomes of who asked for it. It may be gone sooner.
inline void DestroyAfter(Engine::SceneObject& object, double seconds) {
  Engine::Timers::Current().Start(seconds, [left = Engine::Ref(object)] {
    if (left) Engine::Destroy(*left);
  });
}

}  // namespace UtilMethod
