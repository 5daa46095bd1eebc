#include "character_control/states/run_state.h"

namespace HeroStateMachines {

RunState::RunState(const Fighter& owner, const Skills::EquippedSkill* forward,
                   const Skills::EquippedSkill* backward)
    : FighterState(StateName::RUN, owner), forwardMove(forward), backwardMove(backward) {}

void RunState::Enter(bool, std::string_view) {
  moveSkill = nullptr;
  equippedSkillUsedToCast = userInput.IsBackward() ? backwardMove : forwardMove;
  if (equippedSkillUsedToCast != nullptr) moveSkill = Cast(equippedSkillUsedToCast->SkillId());
}

void RunState::Execute(float, StateMachine& stateMachine) {
  if (HasEnded()) return stateMachine.GoBackToPreviousState();
  // The skill is interrupted first: when the next state is refused, the fighter at least stops.
  if (userInput.IsInputDash() && hero.IsDashEquipped()) {
    userInput.OnDashInputConsumed();
    InterruptMove();
    stateMachine.ReplaceCurrentStateBy(StateName::DASH);
  } else if (userInput.IsInputJump() && hero.IsJumpAvailable()) {
    InterruptMove();
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
  } else if (userInput.IsInputAttack()) {
    InterruptMove();
    stateMachine.ReplaceCurrentStateBy(StateName::COMBO_ATTACK_1);
  }
}

// An interrupted move skill goes on among the fighter's skills until nobody asks for a run any more.
bool RunState::HasEnded() const { return !moveSkill || moveSkill->IsInterrupted() || moveSkill->IsFinish(); }

void RunState::InterruptMove() {
  if (equippedSkillUsedToCast != nullptr) InterruptIfOngoing(equippedSkillUsedToCast->SkillId());
}

}  // namespace HeroStateMachines
