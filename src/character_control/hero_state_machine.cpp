/*
 * Builds the states of a hero, the changes allowed between them and what can take over from each,
 * then steps the machine. Start creates the machine on the spawn state, lets DefineStates register
 * the others and feeds in the table from Transitions; a subclass replaces those two. States go in
 * wrapped in decorators, through which death, skills and modifiers cut in. Start has to come
 * first, as updates, listeners and state queries go straight to the machine it creates.
 */
#include "character_control/hero_state_machine.h"

#include "character_control/states/attacks/combo_attack_state.h"
#include "character_control/states/attacks/dash_attack_state.h"
#include "character_control/states/attacks/jump_attack_state.h"
#include "character_control/states/dash_state.h"
#include "character_control/states/die_state.h"
#include "character_control/states/fall_state.h"
#include "character_control/states/idle_state.h"
#include "character_control/states/jump_fall_state.h"
#include "character_control/states/run_state.h"
#include "character_control/states/skill_modifier_state.h"
#include "character_control/states/skill_state.h"
#include "character_control/states/spawn_state.h"
#include "character_control/states/state_decorators.h"

namespace HeroStateMachines {

// ---- running ----

void HeroStateMachine::Start() {
  const auto spawn = std::make_shared<SpawnState>(fighter, equippedSkills.GetSpawns());
  const std::shared_ptr<State> start = WithDeath(WithModifiers(spawn, OnModifier::Resume));
  stateMachine.emplace(start, fighter.userInput.EnableLog());
  // Has to precede DefineStates, which hands this fighter to each state it makes. The pointer
  // leads into this object, so it is good no longer than this object lives.
  fighter.stateMachine = &*stateMachine;

  Define(start);
  // Virtual, like Transitions below, so neither can be called from the constructor, where a
  // subclass's versions aren't reached yet.
  DefineStates();
  for (const auto& [from, to] : Transitions())
    stateMachine->DefineTransition(std::string(from), {to.begin(), to.end()});
}

void HeroStateMachine::Update(float dt) {
  if (enableUpdate) stateMachine->Update(dt);
}

void HeroStateMachine::ChangeToIdleState() {
  // Bounds the loop in case the history holds neither IDLE nor SPAWN; after that many steps the
  // fighter stays in whatever state he has reached.
  constexpr int MOST_STEPS = 100;
  const auto isCalm = [this] {
    return GetCurrentStateName() == StateName::IDLE || GetCurrentStateName() == StateName::SPAWN;
  };
  // With a history of IDLE, JUMP_FALL, DASH this takes two steps; in IDLE or SPAWN it takes none.
  for (int i = 0; i < MOST_STEPS && !isCalm(); ++i) stateMachine->GoBackToPreviousState();
}

bool HeroStateMachine::IsInputBlocked() const {
  return Skills::CharacterStateMethods::IsInputBlocked(fighter.character.State());
}

void HeroStateMachine::ListenToPreStateTransition(StateMachine::Listener listener) {
  stateMachine->ListenToPreStateTransition(std::move(listener));
}
void HeroStateMachine::ListenToStateTransition(StateMachine::Listener listener) {
  stateMachine->ListenToStateTransition(std::move(listener));
}

// ---- the hero's states ----

void HeroStateMachine::DefineStates() {
  using namespace StateName;
  const Skills::EquippedSkills& skills = equippedSkills;
  // Idle resumes after a modifier, where DefineAction passes Drop: it is the state that
  // ChangeToIdleState looks for in the history.
  Define(WithDeath(WithSkills(WithModifiers(std::make_shared<IdleState>(fighter), OnModifier::Resume))));
  DefineAction(std::make_shared<RunState>(fighter, &skills.GetForwardMove(), &skills.GetBackwardMove()));
  // The backward dash may be missing and is then null. The other two are fetched without a check,
  // so a hero's loadout must have them.
  const DashState::Dashes dashes{&skills.GetForwardDash(), &skills.GetAirDash(),
                                 skills.IsBackwardDashEquipped() ? &skills.GetBackwardDash() : nullptr};
  DefineAction(std::make_shared<DashState>(fighter, dashes));

  const AirborneState::Jumps jumps{skills.GetJump(), skills.Get2ndJump(), skills.GetSuperJump()};
  DefineAction(std::make_shared<JumpFallState>(fighter, jumps));
  DefineAction(std::make_shared<FallState>(fighter, jumps));

  DefineAction(std::make_shared<DashAttackState>(DASH_ATTACK_1, fighter, skills.GetDashAtk()));
  if (skills.IsBackwardDashAtkEquipped()) {
    DefineAction(
        std::make_shared<DashAttackState>(BACKWARD_DASH_ATTACK_1, fighter, skills.GetBackwardDashAtk()));
  }

  const auto jumpAttack = [&](std::string_view name, int order, const JumpAttackState::Next& next) {
    DefineAction(std::make_shared<JumpAttackState>(name, fighter, skills.GetJumpAtk(order), next));
  };
  // The check lets the hero refuse the second attack. The step from the second to the third has no
  // check, and the third names no next attack.
  jumpAttack(JUMP_ATTACK_1, 1, {JUMP_ATTACK_2, &Hero::IsJumpAttack2Available});
  jumpAttack(JUMP_ATTACK_2, 2, {JUMP_ATTACK_3});
  jumpAttack(JUMP_ATTACK_3, 3, {});

  const auto comboAttack = [&](std::string_view name, int order, const ComboAttackState::Next& next) {
    DefineAction(std::make_shared<ComboAttackState>(name, fighter, skills.GetCombo(order), next));
  };
  comboAttack(COMBO_ATTACK_1, 1, {COMBO_ATTACK_2, &Hero::IsComboAttack2Available});
  comboAttack(COMBO_ATTACK_2, 2, {COMBO_ATTACK_3, &Hero::IsComboAttack3Available});
  comboAttack(COMBO_ATTACK_3, 3, {COMBO_ATTACK_4, &Hero::IsComboAttack4Available});
  comboAttack(COMBO_ATTACK_4, 4, {COMBO_ATTACK_5, &Hero::IsComboAttack5Available});
  // Closes the ring. A null check means that the first attack is available at any time, and the
  // false makes the fighter turn by the direction held at the change, not by one remembered from
  // earlier.
  comboAttack(COMBO_ATTACK_5, 5, {COMBO_ATTACK_1, nullptr, false});

  Define(WithDeath(std::make_shared<SkillState>(fighter, true)));
  Define(WithDeath(std::make_shared<SkillModifierState>(fighter)));
  // Death gets no decorator, so nothing takes over from it that way; its one way out in
  // Transitions is SKILL.
  Define(std::make_shared<DieState>(fighter));
}

std::vector<HeroStateMachine::Transition> HeroStateMachine::Transitions() const {
  using namespace StateName;
  // Going back isn't listed: JUMP_FALL doesn't name IDLE, though a landing leaves by
  // GoBackToPreviousState. JUMP_FALL names itself for a further jump in the air, and SKILL is the
  // one row that leads to FALL.
  return {
      {SPAWN, {IDLE, DIE}},
      {IDLE, {RUN, DASH, JUMP_FALL, COMBO_ATTACK_1, SKILL, MODIFIER, DIE}},
      {RUN, {IDLE, DASH, JUMP_FALL, COMBO_ATTACK_1, MODIFIER, DIE, SKILL}},
      {JUMP_FALL, {JUMP_FALL, DASH, JUMP_ATTACK_1, MODIFIER, DIE, SKILL}},
      {FALL, {JUMP_FALL, DASH, JUMP_ATTACK_1, MODIFIER, DIE, SKILL}},
      {DASH, {JUMP_FALL, DASH_ATTACK_1, BACKWARD_DASH_ATTACK_1, MODIFIER, DIE, JUMP_ATTACK_1, SKILL}},
      {DASH_ATTACK_1, {JUMP_FALL, DIE, SKILL, MODIFIER, DASH}},
      {BACKWARD_DASH_ATTACK_1, {JUMP_FALL, DIE, SKILL, MODIFIER, DASH}},
      {JUMP_ATTACK_1, {JUMP_ATTACK_2, MODIFIER, DIE, SKILL, DASH, JUMP_FALL}},
      {JUMP_ATTACK_2, {JUMP_ATTACK_3, MODIFIER, DIE, SKILL, DASH, JUMP_FALL}},
      {JUMP_ATTACK_3, {MODIFIER, DIE, SKILL, DASH, JUMP_FALL}},
      {COMBO_ATTACK_1, {COMBO_ATTACK_2, RUN, JUMP_FALL, DASH, DIE, MODIFIER, COMBO_ATTACK_1, SKILL}},
      {COMBO_ATTACK_2, {COMBO_ATTACK_3, RUN, JUMP_FALL, DASH, DIE, MODIFIER, COMBO_ATTACK_1, SKILL}},
      {COMBO_ATTACK_3, {COMBO_ATTACK_4, RUN, JUMP_FALL, DASH, DIE, MODIFIER, COMBO_ATTACK_1, SKILL}},
      {COMBO_ATTACK_4, {COMBO_ATTACK_5, RUN, JUMP_FALL, DASH, DIE, MODIFIER, COMBO_ATTACK_1, SKILL}},
      {COMBO_ATTACK_5, {COMBO_ATTACK_1, DIE, MODIFIER, JUMP_FALL, DASH, SKILL}},
      {MODIFIER, {DIE, SKILL, MODIFIER}},
      {SKILL, {MODIFIER, DIE, FALL}},
      {DIE, {SKILL}},
  };
}

// ---- what takes over ----

std::shared_ptr<State> HeroStateMachine::WithDeath(std::shared_ptr<State> state) const {
  return std::make_shared<DieDecorator>(std::move(state), fighter);
}

std::shared_ptr<State> HeroStateMachine::WithSkills(std::shared_ptr<State> state,
                                                    bool interruptsOthers) const {
  return std::make_shared<SkillDecorator>(std::move(state), fighter, interruptsOthers);
}

std::shared_ptr<State> HeroStateMachine::WithModifiers(std::shared_ptr<State> state,
                                                       OnModifier onModifier) const {
  return std::make_shared<SkillModifierDecorator>(std::move(state), fighter, onModifier == OnModifier::Drop);
}

void HeroStateMachine::Define(const std::shared_ptr<State>& state) {
  // The key is the name that the outermost decorator reports, so it has to be the wrapped state's
  // own for the names in Transitions to match.
  stateMachine->DefineState(std::string(state->Name()), state);
}

void HeroStateMachine::DefineAction(std::shared_ptr<State> state) {
  // From the outside in: death, skills, modifiers, the state itself. Monsters swap the middle two
  // for idle and run.
  Define(WithDeath(WithSkills(WithModifiers(std::move(state)))));
}

}  // namespace HeroStateMachines
