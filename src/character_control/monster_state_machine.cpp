/*
 * Gives monsters their own states and transitions within the start and update of the base class,
 * which also registers the spawn state. Jumps, falls and combo attacks have no place here, and
 * dashes and their attacks depend on the loadout.
 */
#include "character_control/monster_state_machine.h"

#include "character_control/states/attacks/dash_attack_state.h"
#include "character_control/states/dash_state.h"
#include "character_control/states/die_state.h"
#include "character_control/states/idle_state.h"
#include "character_control/states/run_state.h"
#include "character_control/states/skill_modifier_state.h"
#include "character_control/states/skill_state.h"

namespace HeroStateMachines {

void MonsterStateMachine::DefineStates() {
  using namespace StateName;
  const Skills::EquippedSkills& skills = equippedSkills;
  // A skill comes on top of these two and interrupts nothing.
  const auto idle = std::make_shared<IdleState>(fighter);
  // Modifiers lie outside skills here, the reverse of DefineAction. Idle resumes after a modifier,
  // whereas run below is dropped.
  Define(WithDeath(WithModifiers(WithSkills(idle, false), OnModifier::Resume)));
  const auto run =
      std::make_shared<RunState>(fighter, &skills.GetForwardMove(),
                                 skills.IsBackwardMoveEquipped() ? &skills.GetBackwardMove() : nullptr);
  Define(WithDeath(WithModifiers(WithSkills(run, false))));

  const auto* const forward = skills.IsForwardDashEquipped() ? &skills.GetForwardDash() : nullptr;
  const auto* const backward = skills.IsBackwardDashEquipped() ? &skills.GetBackwardDash() : nullptr;
  // The forward dash also fills the slot of the air dash. The state is defined even when all three
  // are null.
  DefineAction(std::make_shared<DashState>(fighter, DashState::Dashes{forward, forward, backward}));
  if (skills.IsDashAtkEquipped())
    DefineAction(std::make_shared<DashAttackState>(DASH_ATTACK_1, fighter, skills.GetDashAtk()));
  if (skills.IsBackwardDashAtkEquipped()) {
    DefineAction(
        std::make_shared<DashAttackState>(BACKWARD_DASH_ATTACK_1, fighter, skills.GetBackwardDashAtk()));
  }

  // Unlike the hero's, a monster's skill state has a modifier decorator around it.
  Define(WithDeath(WithModifiers(std::make_shared<SkillState>(fighter, false))));
  Define(WithDeath(std::make_shared<SkillModifierState>(fighter)));
  Define(std::make_shared<DieState>(fighter));
}

std::vector<MonsterStateMachine::Transition> MonsterStateMachine::Transitions() const {
  using namespace StateName;
  // SKILL leads to IDLE here and not to FALL, MODIFIER can't lead to SKILL, and without a row for
  // DIE no change out of death is listed.
  return {
      {SPAWN, {IDLE, DIE, MODIFIER}},
      {IDLE, {RUN, SKILL, DIE, MODIFIER, DASH}},
      {RUN, {IDLE, SKILL, DIE, MODIFIER, DASH}},
      {SKILL, {IDLE, DIE, MODIFIER}},
      {MODIFIER, {DIE, MODIFIER}},
      {DASH, {DASH_ATTACK_1, BACKWARD_DASH_ATTACK_1, MODIFIER, DIE, SKILL}},
      {DASH_ATTACK_1, {DIE, SKILL, MODIFIER, DASH}},
      {BACKWARD_DASH_ATTACK_1, {DIE, SKILL, MODIFIER, DASH}},
  };
}

}  // namespace HeroStateMachines
