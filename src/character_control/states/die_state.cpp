/*
 * Plays the death clip and waits until the fighter is called back, either by the hero's
 * resurrection event or by a request for a skill of the category Resurrect, which is cast here.
 */
#include "character_control/states/die_state.h"

namespace HeroStateMachines {

void DieState::Enter(bool, std::string_view) {
  isResurrected = false;
  resurrection = hero.ResurrectionHandler().Subscribe(
      [this](Hero&, const ResurrectionEventArgs&) { isResurrected = true; });
  animation.PlayDie();
}

void DieState::Execute(float, StateMachine& stateMachine) {
  const SkillId* const requested = userInput.IsInputSkill() ? userInput.SkillId() : nullptr;
  if (requested != nullptr && requested->Category() == SkillCategory::Resurrect) {
    Cast(SkillId(*requested));
    userInput.OnSkillCastingRequestConsumed();
    isResurrected = true;  // he may have been called back before he lay here
  }
  if (isResurrected) stateMachine.GoBackToPreviousState();
}

// The handler captures this and every Enter subscribes anew, so each Enter needs its Exit.
void DieState::Exit() { hero.ResurrectionHandler().Unsubscribe(resurrection); }

}  // namespace HeroStateMachines
