/*
 * Runs one attack of a combo: it casts the skill, gathers input while that lasts and leaves by the
 * next attack, a jump, a dash or the end of the skill.
 */
#include "character_control/states/attacks/combo_attack_state.h"

namespace HeroStateMachines {

void ComboAttackState::Enter(bool, std::string_view) {
  // The same object serves each time this attack comes round, so old presses must not carry over.
  recognized = {};
  elapsed = 0;
  skill = nullptr;
  skill = Cast(attack.SkillId());
}

void ComboAttackState::Execute(float dt, StateMachine& stateMachine) {
  elapsed += dt;
  RecognizeInput();

  // A chained attack comes before a jump or dash, but only once its time has come; until then a
  // jump leaves at once, even with an attack remembered.
  if (recognized.attack && IsChainingTime()) {
    TurnBeforeNext();
    stateMachine.ReplaceCurrentStateBy(next.state);
  } else if (recognized.jump) {
    FaceRunDirection();
    character.InterruptChannelingSkill();
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
  } else if (recognized.dash) {
    userInput.OnDashInputConsumed();
    FaceRunDirection();
    character.InterruptChannelingSkill();
    stateMachine.ReplaceCurrentStateBy(StateName::DASH);
  } else if (IsChannelingFinish(skill)) {
    stateMachine.GoBackToPreviousState();
  }
}

void ComboAttackState::RecognizeInput() {
  const bool isAttackAcceptable =
      attack.InputAcceptWindow()->IsAccept(elapsed, InputAcceptWindow::Input::ComboAttack);
  // Once set, it stays: an attack accepted at 0.2 s and released at 0.3 s still chains when the
  // window opens at 0.5 s.
  recognized.attack |= userInput.IsInputAttack() && isAttackAcceptable;
  recognized.run |= userInput.IsInputRun();
  recognized.turn |= recognized.run && userInput.IsInputRunInOppositeDirection();
  recognized.jump |= userInput.IsInputJump();
  recognized.dash |= userInput.IsInputDash();
}

bool ComboAttackState::IsChainingTime() const {
  const bool isAvailable = next.isAvailable == nullptr || (hero.*next.isAvailable)();
  return isAvailable && attack.AttackStateWindow()->IsTransitionAvailable(elapsed);
}

void ComboAttackState::TurnBeforeNext() {
  // Either a turn seen at any time during this attack counts, or just one that is still held now.
  if (next.remembersTurn ? recognized.turn : recognized.run && userInput.IsInputRunInOppositeDirection())
    hero.FaceOppositeDirection();
}

}  // namespace HeroStateMachines
