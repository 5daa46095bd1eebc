/*
 * Casts the requested skill and stays until the character stops channeling, letting it run
 * meanwhile if the skill allows that. A modifier other than Default replaces the state right from
 * the event, and a landing is passed on to the character as the end of a jump.
 */
#include "character_control/states/skill_state.h"

#include "foundation/not_null_reference.h"

namespace HeroStateMachines {

void SkillState::Enter(bool, std::string_view) {
  // Both subscriptions come before the cast, so a modifier or a landing during it isn't missed.
  modifierState = hero.ModifierStateHandler().Subscribe([this](const ModifierStateEventArgs& args) {
    if (args.newState != Skills::CharacterState::Default)
      Machine().ReplaceCurrentStateBy(StateName::MODIFIER);
  });
  landing = movement.FallEndHandler().Subscribe(
      [this](Movement&, const FallEndEventArgs&) { character.NotifyJumpEnd(); });

  NotNullReference::Check(userInput.SkillId(), "Skill id");
  Cast(SkillId(*userInput.SkillId()));  // a copy: the skill may take the request up while it begins
}

void SkillState::Execute(float, StateMachine& stateMachine) {
  if (userInput.IsInputRun() && character.IsChannelingSkillMoveable())
    return movement.Run(userInput.RunDirection(), false);
  if (character.IsChanneling()) return;
  if (transitToFallStateAtMidAir && movement.IsInTheAir())
    return stateMachine.ReplaceCurrentStateBy(StateName::FALL);
  stateMachine.GoBackToPreviousState();
}

void SkillState::Exit() {
  hero.ModifierStateHandler().Unsubscribe(modifierState);
  movement.FallEndHandler().Unsubscribe(landing);
}

}  // namespace HeroStateMachines
