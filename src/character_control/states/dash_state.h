/*
 * Keeps the one dash skill that was chosen out of up to three, with the times and the flag that
 * are needed until Exit.
 */
#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Dashes forward, backward or through the air.
class DashState final : public FighterState {
 public:
  struct Dashes {  // each may be none
    const Skills::EquippedSkill* forward = nullptr;
    const Skills::EquippedSkill* air = nullptr;
    const Skills::EquippedSkill* backward = nullptr;
  };
  DashState(const Fighter& owner, const Dashes& skills)
      : FighterState(StateName::DASH, owner), dashes(skills) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 private:
  const Skills::EquippedSkill* ChooseDash(std::string_view fromStateName) const;
  void FallAtTheEnd();
  void InterruptDash();

  const Dashes dashes;
  // Null when no skill fits; Execute checks that before InterruptDash can dereference it.
  const Skills::EquippedSkill* dashEquippedSkill = nullptr;
  Engine::Ref<Skills::Skill> dashSkill;
  float blendTime = 0;
  // Set together with blendTime at Enter, and left at its former value when no skill fits.
  float channelingDuration = 0;
  float elapsed = 0;
  bool isJumpFallAnimationPlayed = false;
};

}  // namespace HeroStateMachines
