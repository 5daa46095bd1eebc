#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// One attack of the chain in the air. It goes on on the ground, to its end.
class JumpAttackState final : public FighterState {
 public:
  struct Next {
    std::string_view state;                       // none after the last
    bool (Hero::*isAvailable)() const = nullptr;  // always without a question
  };

  JumpAttackState(std::string_view stateName, const Fighter& owner, const Skills::EquippedSkill& attackSkill,
                  const Next& nextAttack)
      : FighterState(stateName, owner), attack(attackSkill), next(nextAttack) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;

 private:
  void RecognizeInput();
  bool IsChainingTime() const;

  const Skills::EquippedSkill& attack;
  const Next next;
  Engine::Ref<Skills::Skill> skill;
  float elapsed = 0;
  bool isAttackInputRecognized = false;
  bool leaveStateImmediately = false;
};

}  // namespace HeroStateMachines
