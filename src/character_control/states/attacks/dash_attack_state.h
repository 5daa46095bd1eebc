#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// An attack out of a dash, forward or backward. A jump or a dash breaks it off.
class DashAttackState final : public FighterState {
 public:
  DashAttackState(std::string_view stateName, const Fighter& owner, const Skills::EquippedSkill& attackSkill)
      : FighterState(stateName, owner), attack(attackSkill) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;

 private:
  void InterruptAttack();

  const Skills::EquippedSkill& attack;
  Engine::Ref<Skills::Skill> skill;
};

}  // namespace HeroStateMachines
