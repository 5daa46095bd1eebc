/*
 * Casts the attack that follows a dash and waits until its channeling ends, while a jump, asked
 * for first, or else a dash replaces the state before that.
 */
#include "character_control/states/attacks/dash_attack_state.h"

#include "foundation/dlog.h"

namespace HeroStateMachines {

void DashAttackState::Enter(bool, std::string_view) {
  skill = nullptr;
  character.StopDash();
  skill = Cast(attack.SkillId());
}

void DashAttackState::Execute(float, StateMachine& stateMachine) {
  if (userInput.IsInputJump()) {
    FaceRunDirection();
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
    InterruptAttack();
  } else if (userInput.IsInputDash()) {
    userInput.OnDashInputConsumed();
    // An attack whose channeling is over is left to run out; only one that still channels is
    // broken off.
    if (!IsChannelingFinish(skill)) InterruptAttack();
    FaceRunDirection();
    stateMachine.ReplaceCurrentStateBy(StateName::DASH);
  } else if (IsChannelingFinish(skill)) {
    stateMachine.GoBackToPreviousState();
  }
}

// A skill that fails to end doesn't hold the fighter back.
void DashAttackState::InterruptAttack() {
  DLog::Guarded([&] { InterruptIfOngoing(attack.SkillId()); });
}

}  // namespace HeroStateMachines
