/*
 * Casts one air attack and decides at every Execute how it is left: by the next attack of the
 * chain, an air dash, another jump, or the end of channeling, in this order. RecognizeInput notes
 * the request and IsChainingTime tells when it may be used, both by the time since Enter. A
 * resumed state casts nothing and goes back at its first Execute.
 */
#include "character_control/states/attacks/jump_attack_state.h"

namespace HeroStateMachines {

void JumpAttackState::Enter(bool resume, std::string_view) {
  elapsed = 0;
  isAttackInputRecognized = false;
  // Whatever came on top of it has ended the attack.
  leaveStateImmediately = resume;
  skill = nullptr;
  if (!resume) skill = Cast(attack.SkillId());
}

void JumpAttackState::Execute(float dt, StateMachine& stateMachine) {
  elapsed += dt;
  if (leaveStateImmediately) return stateMachine.GoBackToPreviousState();
  RecognizeInput();

  if (isAttackInputRecognized && IsChainingTime()) {
    stateMachine.ReplaceCurrentStateBy(next.state);
  } else if (userInput.IsInputDash() && hero.HasEnoughAirDashCharge()) {
    userInput.OnDashInputConsumed();
    hero.ConsumeAirDashCharge();
    FaceRunDirection();
    character.InterruptChannelingSkill();
    stateMachine.ReplaceCurrentStateBy(StateName::DASH);
  } else if (userInput.IsInputJump() && hero.HasEnoughJumpCharge()) {
    FaceRunDirection();
    character.InterruptChannelingSkill();
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
  } else if (IsChannelingFinish(skill)) {
    stateMachine.GoBackToPreviousState();
  }
}

// Unlike in a combo, an attack that is asked for too late takes back an earlier one.
void JumpAttackState::RecognizeInput() {
  const bool isAcceptable =
      attack.InputAcceptWindow()->IsAccept(elapsed, InputAcceptWindow::Input::ComboAttack);
  // Inside the window, a call without a press keeps the note; outside it, the note is cleared,
  // press or not. So the chain goes on only at a time that both windows cover.
  if (userInput.IsInputAttack() || !isAcceptable)
    isAttackInputRecognized = userInput.IsInputAttack() && isAcceptable;
}

bool JumpAttackState::IsChainingTime() const {
  const bool isAvailable = !next.state.empty() && (next.isAvailable == nullptr || (hero.*next.isAvailable)());
  return isAvailable && attack.AttackStateWindow()->IsTransitionAvailable(elapsed);
}

}  // namespace HeroStateMachines
