#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Lets a part that a layout has put on a character, such as a piece of armour, move with that one's joints.
// They lie below "All_joint", beside the part.
class ReplaceBones final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ReplaceBones";

  void OnStarted() override;
};
