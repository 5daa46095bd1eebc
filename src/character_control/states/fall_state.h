#pragma once

#include "character_control/states/airborne_state.h"

namespace HeroStateMachines {

// Falls after a skill that has ended in the air.
class FallState final : public AirborneState {
 public:
  FallState(const Fighter& owner, const Jumps& skills) : AirborneState(StateName::FALL, owner, skills) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
};

}  // namespace HeroStateMachines
