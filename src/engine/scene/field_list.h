#pragma once

#include <string_view>
#include <vector>

#include "engine/json/member_list.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// How a reference of one type is read, pointed and filled from an object.
struct ReferenceType {
  Tracked* (*get)(const void* reference);
  void (*point)(void* reference, Tracked* target);
  void (*take)(void* reference, SceneObject& object, bool make);
};

// A component's authored fields: plain values, and references to objects or components around it.
class FieldList : public MemberList {
 public:
  // A named object below the component's own. Where a file doesn't have it, it is made.
  template <class T>
  void Part(std::string_view name, Ref<T>& part) {
    references.push_back({name, &part, TypeOf<T>(), true});
  }
  // An object anywhere in the same template, if the file names one.
  template <class T>
  void Link(std::string_view name, Ref<T>& link) {
    references.push_back({name, &link, TypeOf<T>(), false});
  }

  struct Reference {
    std::string_view name;
    void* reference;
    ReferenceType type;
    bool isPart;
  };
  const std::vector<Reference>& References() const { return references; }

 private:
  template <class T>
  static ReferenceType TypeOf() {
    const auto get = [](const void* reference) -> Tracked* {
      return static_cast<const Ref<T>*>(reference)->Get();
    };
    const auto point = [](void* reference, Tracked* target) {
      *static_cast<Ref<T>*>(reference) = static_cast<T*>(target);
    };
    const auto take = [](void* reference, SceneObject& object, bool make) {
      Ref<T>& target = *static_cast<Ref<T>*>(reference);
      if constexpr (std::is_same_v<T, SceneObject>) {
        target = object;
      } else {
        target = object.Find<T>();
        if constexpr (std::is_default_constructible_v<T>) {
          if (!target && make) target = object.Add<T>();
        }
      }
    };
    return {get, point, take};
  }

  std::vector<Reference> references;
};

}  // namespace Engine
