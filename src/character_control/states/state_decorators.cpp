/*
 * Wraps states with reactions that don't belong to a single one of them: death, a requested skill
 * and an effect on the fighter. Death and skills are looked at in Execute before the wrapped state
 * gets its turn, which it loses in the call that changes the state. A modifier changes the state
 * from within its event. The wrappers for death and modifiers subscribe before they pass Enter on
 * and unsubscribe before they pass Exit on.
 */
#include "character_control/states/state_decorators.h"

#include <algorithm>
#include <array>

#include "character_control/states/fighter_state.h"
#include "foundation/dlog.h"

namespace HeroStateMachines {

// ---- death ----

void DieDecorator::Enter(bool resume, std::string_view fromStateName) {
  isDie = false;
  // The handler only sets a flag, so death doesn't change the state in the middle of the event;
  // the next Execute does.
  death = fighter.hero.DieHandler().Subscribe([this](Hero&, const DieEventArgs&) { isDie = true; });
  StateDecorator::Enter(resume, fromStateName);
}

void DieDecorator::Execute(float dt, StateMachine& stateMachine) {
  if (!isDie) return StateDecorator::Execute(dt, stateMachine);
  if (Name() == StateName::IDLE || Name() == StateName::SPAWN) {
    stateMachine.ChangeStateWithHistory(StateName::DIE);  // there has to be something to come back to
  } else {
    stateMachine.ReplaceCurrentStateBy(StateName::DIE);
  }
}

void DieDecorator::Exit() {
  fighter.hero.DieHandler().Unsubscribe(death);
  StateDecorator::Exit();
}

// ---- skills ----

namespace {

// These don't come back after the skill if it has interrupted something.
constexpr std::array REPLACED_STATES{StateName::RUN,
                                     StateName::DASH,
                                     StateName::DASH_ATTACK_1,
                                     StateName::BACKWARD_DASH_ATTACK_1,
                                     StateName::COMBO_ATTACK_1,
                                     StateName::COMBO_ATTACK_2,
                                     StateName::COMBO_ATTACK_3,
                                     StateName::COMBO_ATTACK_4,
                                     StateName::COMBO_ATTACK_5,
                                     StateName::JUMP_ATTACK_1,
                                     StateName::JUMP_ATTACK_2,
                                     StateName::JUMP_ATTACK_3};

// Ongoing skills of other categories run on beside the new one and don't count as interrupted.
constexpr std::array INTERRUPTED_CATEGORIES{SkillCategory::Dash,         SkillCategory::AirDash,
                                            SkillCategory::DashAttack,   SkillCategory::AirAttack,
                                            SkillCategory::NormalAttack, SkillCategory::Move,
                                            SkillCategory::MoveBackward, SkillCategory::Die,
                                            SkillCategory::DashBackward, SkillCategory::DashBackwardAttack};

template <class List, class T>
bool Contains(const List& list, const T& value) {
  return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace

void SkillDecorator::Execute(float dt, StateMachine& stateMachine) {
  // A request that can't be cast now isn't consumed here, and the wrapped state goes on as usual.
  if (!IsCastRequested()) return StateDecorator::Execute(dt, stateMachine);
  const bool hasInterrupted = interruptsOthers && InterruptOthers();
  // Both must hold: a run whose move skill was ended is replaced, while a run with nothing
  // interrupted stays in the history, as idle does in either case.
  if (hasInterrupted && Contains(REPLACED_STATES, Name())) {
    stateMachine.ReplaceCurrentStateBy(StateName::SKILL);
  } else {
    stateMachine.ChangeStateWithHistory(StateName::SKILL);
  }
  // SkillState reads the skill id from the same input in its Enter, so the request must not be
  // consumed before the change.
  fighter.userInput.OnSkillCastingRequestConsumed();
}

bool SkillDecorator::IsCastRequested() const {
  const UserInput& input = fighter.userInput;
  return input.IsInputSkill() && input.SkillId() != nullptr &&
         fighter.character.IsSkillCastable(*input.SkillId());
}

bool SkillDecorator::InterruptOthers() {
  bool hasInterrupted = false;
  for (const SkillId& skillId : fighter.character.OngoingSkills()) {
    if (!Contains(INTERRUPTED_CATEGORIES, skillId.Category())) continue;
    // The end of one may have ended others. One that fails to end doesn't hold the new skill back.
    if (fighter.character.FindOngoingSkill(skillId) == nullptr) continue;
    // Set before the attempt, so a skill that fails to end still counts as interrupted.
    hasInterrupted = true;
    DLog::Guarded([&] { fighter.character.InterruptSkill(skillId); });
  }
  return hasInterrupted;
}

// ---- modifiers ----

void SkillModifierDecorator::Enter(bool resume, std::string_view fromStateName) {
  modifierState = fighter.hero.ModifierStateHandler().Subscribe(
      [this](const ModifierStateEventArgs&) { OnModifierState(); });
  StateDecorator::Enter(resume, fromStateName);
}

void SkillModifierDecorator::OnModifierState() {
  // With the flag set, the wrapped state is given up for good; without it, the state stays in the
  // history and is resumed when the effect is over.
  if (isReplaceCurrentState) {
    fighter.stateMachine->ReplaceCurrentStateBy(StateName::MODIFIER);
  } else {
    fighter.stateMachine->ChangeStateWithHistory(StateName::MODIFIER);
  }
}

void SkillModifierDecorator::Exit() {
  fighter.hero.ModifierStateHandler().Unsubscribe(modifierState);
  StateDecorator::Exit();
}

}  // namespace HeroStateMachines
