#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Stands and waits for a request. After spawning, it lies below all others.
class IdleState final : public FighterState {
 public:
  explicit IdleState(const Fighter& owner) : FighterState(StateName::IDLE, owner) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
};

}  // namespace HeroStateMachines
