#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// One attack of the ground combo. Another one asked for in its time leads on to the next; a jump or a dash
// breaks it off at any time.
class ComboAttackState final : public FighterState {
 public:
  struct Next {
    std::string_view state;
    bool (Hero::*isAvailable)() const = nullptr;  // always without a question
    // Turns if it was ever to run the other way meanwhile, else only if it still is.
    bool remembersTurn = true;
  };

  ComboAttackState(std::string_view stateName, const Fighter& owner, const Skills::EquippedSkill& attackSkill,
                   const Next& nextAttack)
      : FighterState(stateName, owner), attack(attackSkill), next(nextAttack) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;

 private:
  void RecognizeInput();
  bool IsChainingTime() const;
  void TurnBeforeNext();

  const Skills::EquippedSkill& attack;
  const Next next;
  Engine::Ref<Skills::Skill> skill;

  // What was asked for since it began.
  struct Recognized {
    bool attack = false;
    bool run = false;
    bool turn = false;
    bool jump = false;
    bool dash = false;
  };
  Recognized recognized;
  float elapsed = 0;
};

}  // namespace HeroStateMachines
