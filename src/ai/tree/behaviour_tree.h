#pragma once

#include "ai/tree/decorators.h"

namespace AISystem {

// A whole tree. Its nodes know where it lies, so it stays there once it is in use.
struct BehaviourTree {
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.BehaviourTree";

  Root root;
  float aggressiveValue = 1;  // from 0 to 1; that of the monster counts, whatever the file says

  void Members(Engine::MemberList& members);
};

}  // namespace AISystem
