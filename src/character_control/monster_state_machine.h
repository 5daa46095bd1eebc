#pragma once

#include "character_control/hero_state_machine.h"

namespace HeroStateMachines {

// Monsters and bosses neither jump nor fall, and attack by casting skills. All they need in their loadout is
// a way to spawn and one to move.
class MonsterStateMachine final : public HeroStateMachine {
 public:
  using HeroStateMachine::HeroStateMachine;

 protected:
  void DefineStates() override;
  std::vector<Transition> Transitions() const override;
};

}  // namespace HeroStateMachines
