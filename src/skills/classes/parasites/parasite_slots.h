#pragma once

#include <string>
#include <vector>

#include "engine/json/member_list.h"
#include "engine/scene/scene_object.h"

// Where parasites can cling to a model.
class ParasiteSlots final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ParasiteSlots";

  struct Slot {
    std::string name;  // of a joint
    bool used = false;

    void Members(Engine::MemberList& members);
  };
  std::vector<Slot> slots;

  Slot* FindAvailableSlot();  // the first free one, or none

  void Fields(Engine::FieldList& fields) override;
};
