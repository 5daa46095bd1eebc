/*
 * Plays the idle clip and turns requests into other states, with a run before a dash, a jump and
 * an attack when several come at once. Each goes on top with history, so idle is there to come
 * back to.
 */
#include "character_control/states/idle_state.h"

namespace HeroStateMachines {

void IdleState::Enter(bool, std::string_view) {
  // Who runs on after an attack doesn't stand still in between.
  if (userInput.IsInputRun()) return Machine().ChangeStateWithHistory(StateName::RUN);
  animation.PlayIdle();
}

void IdleState::Execute(float, StateMachine& stateMachine) {
  if (!animation.IsIdlePlaying()) animation.QueueIdle();
  // Each branch returns after its change, so one call changes the state at most once.
  if (userInput.IsInputRun()) return stateMachine.ChangeStateWithHistory(StateName::RUN);
  if (userInput.IsInputDash() && hero.IsDashEquipped()) {
    userInput.OnDashInputConsumed();
    return stateMachine.ChangeStateWithHistory(StateName::DASH);
  }
  if (userInput.IsInputJump() && hero.IsJumpAvailable()) {
    return stateMachine.ChangeStateWithHistory(StateName::JUMP_FALL);
  }
  if (userInput.IsInputAttack()) stateMachine.ChangeStateWithHistory(StateName::COMBO_ATTACK_1);
}

}  // namespace HeroStateMachines
