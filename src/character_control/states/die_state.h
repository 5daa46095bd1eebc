#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Dead until it is resurrected, which is the only thing that can happen to it.
class DieState final : public FighterState {
 public:
  explicit DieState(const Fighter& owner) : FighterState(StateName::DIE, owner) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 private:
  bool isResurrected = false;
  Engine::Subscription resurrection;
};

}  // namespace HeroStateMachines
