#pragma once

#include <string_view>
#include <vector>

#include "engine/json/member_list.h"
#include "engine/scene/reference_field.h"

namespace Engine {

// A component's authored fields, listed once for reading and copying: plain values, records, lists, and
// references (Ref) to objects of the same template or to components on them.
//
//   void WinPopup::Fields(FieldList& fields) {
//     fields("delay", delay);
//     fields("background", background);  // none unless the file names one
//     fields.Part("btn_close", btn_close);
//     fields.Parts("stars", stars, 3);
//   }
class FieldList : public MemberList {
 public:
  // An object that there must be below the component's own, called like the field. Where the file doesn't
  // have it, it is made. The file can name another one that it has.
  template <class T>
  void Part(std::string_view name, Ref<T>& part) {
    (*this)(name, part);
    parts.push_back({name, 0, &part, [](void* field, std::size_t, SceneObject& object) {
                       *static_cast<Ref<T>*>(field) = Equip<T>(object);
                     }});
  }
  // So many of them, called "stars1", "stars2" and so on. The file can list others, also more or fewer.
  template <class T>
  void Parts(std::string_view name, std::vector<Ref<T>>& list, std::size_t count) {
    (*this)(name, list);
    parts.push_back({name, count, &list, [](void* field, std::size_t index, SceneObject& object) {
                       auto& all = *static_cast<std::vector<Ref<T>>*>(field);
                       all.resize(std::max(all.size(), index + 1));
                       all[index] = Equip<T>(object);
                     }});
  }

  struct PartField {
    std::string_view name;
    std::size_t count;  // 0 for a single part
    void* field;
    void (*take)(void* field, std::size_t index, SceneObject& object);
  };
  const std::vector<PartField>& PartFields() const { return parts; }

 private:
  template <class T>
  static T* Equip(SceneObject& object) {
    if constexpr (std::is_same_v<T, SceneObject>) {
      return &object;
    } else {
      T* const found = object.Find<T>();
      if constexpr (std::is_default_constructible_v<T>) return found == nullptr ? &object.Add<T>() : found;
      return found;
    }
  }

  std::vector<PartField> parts;
};

}  // namespace Engine
