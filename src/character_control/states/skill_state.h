#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Casts the skill that is asked for and waits while it keeps the fighter busy.
class SkillState final : public FighterState {
 public:
  // Those who can't fall stay in the air at its end.
  SkillState(const Fighter& owner, bool fallsAtTheEnd)
      : FighterState(StateName::SKILL, owner), transitToFallStateAtMidAir(fallsAtTheEnd) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 private:
  const bool transitToFallStateAtMidAir;
  Engine::Subscription modifierState;
  Engine::Subscription landing;
};

}  // namespace HeroStateMachines
