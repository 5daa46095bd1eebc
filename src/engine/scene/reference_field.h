#pragma once

#include "engine/core/exception.h"
#include "engine/json/member_type.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// The object that a name in a template's file means: the nearest, seen from the component that is being read.
SceneObject& ObjectNamed(const JsonValue& name);
// While a tree is copied, what stands for a part of it in the copy. Anything else stands for itself.
Tracked* InCopy(Tracked* original);

// An authored field that points at another object or at a component on it. It may lie in lists and records.
template <class T>
struct Mapping<Ref<T>> {
  static void Read(const JsonValue& value, Ref<T>& member) {
    if (value.IsNull()) {
      member = nullptr;
    } else if constexpr (std::is_same_v<T, SceneObject>) {
      member = ObjectNamed(value);
    } else {
      member = ObjectNamed(value).template Find<T>();
      if (!member) value.Reject(fmt::format("an object with a {}", DebugName(typeid(T))));
    }
  }
  static void Write(JsonWriter&, const Ref<T>&) {
    throw NotSupportedException("References can't be written");
  }
  static void Copy(const Ref<T>& from, Ref<T>& to) { to = static_cast<T*>(InCopy(from.Get())); }
};

}  // namespace Engine
