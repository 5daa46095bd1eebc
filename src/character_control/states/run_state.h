#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Runs for as long as that is asked for; the move skill does the running.
class RunState final : public FighterState {
 public:
  // Either may be none.
  RunState(const Fighter& owner, const Skills::EquippedSkill* forward, const Skills::EquippedSkill* backward);

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override { InterruptMove(); }

 private:
  bool HasEnded() const;
  void InterruptMove();

  const Skills::EquippedSkill* const forwardMove;
  const Skills::EquippedSkill* const backwardMove;
  const Skills::EquippedSkill* equippedSkillUsedToCast = nullptr;
  Engine::Ref<Skills::Skill> moveSkill;
};

}  // namespace HeroStateMachines
