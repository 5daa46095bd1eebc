/*
 * Waits until the hero's modifier state is Default again, then goes back. Two subscriptions feed
 * it: one moves the current state into previousState at each change, the other notes a landing.
 * Both last from Enter to Exit.
 */
#include "character_control/states/skill_modifier_state.h"

namespace HeroStateMachines {

void SkillModifierState::Enter(bool, std::string_view) {
  currentState = previousState = character.State();
  isBeHitInTheAir = movement.IsInTheAir();
  isFallEnd = false;
  modifierState = hero.ModifierStateHandler().Subscribe(
      [this](const ModifierStateEventArgs& args) { OnModifierState(args.newState); });
  landing =
      movement.FallEndHandler().Subscribe([this](Movement&, const FallEndEventArgs&) { isFallEnd = true; });
}

void SkillModifierState::OnModifierState(Skills::CharacterState newState) {
  previousState = currentState;
  currentState = newState;
}

void SkillModifierState::Execute(float, StateMachine& stateMachine) {
  // What was pressed meanwhile doesn't wait for the end.
  userInput.OnDashInputConsumed();
  userInput.OnJumpInputConsumed();
  if (currentState != Skills::CharacterState::Default) return;

  // Idle is played only for a fighter who was in the air at Enter, has landed since and was under
  // an effect right before Default; in other cases no clip is played here.
  const bool liesOnGround = previousState != Skills::CharacterState::Default && isBeHitInTheAir && isFallEnd;
  stateMachine.GoBackToPreviousState();
  if (liesOnGround) animation.PlayIdle();
}

void SkillModifierState::Exit() {
  userInput.SteerAhead();  // a blow from behind has turned the fighter
  hero.ModifierStateHandler().Unsubscribe(modifierState);
  movement.FallEndHandler().Unsubscribe(landing);
}

}  // namespace HeroStateMachines
