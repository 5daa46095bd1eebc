/*
 * Casts one of up to three dash skills and follows it until its channeling ends or a jump, an
 * attack or a turn cuts it short. Enter picks the skill by the state it came from, the ground and
 * the run direction, and takes from its config the two times that FallAtTheEnd compares with
 * elapsed. Exit, not Enter, sets elapsed and the animation flag back for the next dash.
 */
#include "character_control/states/dash_state.h"

#include <algorithm>
#include <array>

#include "skills/config/actions/dash_action.h"
#include "skills/config/skill_frame_config.h"

namespace HeroStateMachines {

namespace {

constexpr std::array STATES_IN_THE_AIR{StateName::JUMP_FALL, StateName::FALL, StateName::JUMP_ATTACK_1,
                                       StateName::JUMP_ATTACK_2, StateName::JUMP_ATTACK_3};

}  // namespace

void DashState::Enter(bool, std::string_view fromStateName) {
  userInput.SteerAhead();  // only who turns away on purpose breaks the dash off
  dashSkill = nullptr;
  dashEquippedSkill = ChooseDash(fromStateName);
  // Nothing is cast then; Execute sees the null pointer and goes back on its first call.
  if (dashEquippedSkill == nullptr) return;
  dashSkill = Cast(dashEquippedSkill->SkillId());

  const Skills::SkillFrameConfig& config = *dashEquippedSkill->SkillConfig();
  const Skills::BaseEvent& dash = FirstEvent(*dashEquippedSkill, Skills::ActionType::Dash);
  blendTime = dynamic_cast<const Skills::DashAction&>(*dash.action).blendTime;
  channelingDuration = config.ChannelingDuration(config.scaleTime);
}

const Skills::EquippedSkill* DashState::ChooseDash(std::string_view fromStateName) const {
  // Both must hold: who comes from an air state but already stands on the ground dashes as on the
  // ground.
  const bool comesFromTheAir = std::ranges::find(STATES_IN_THE_AIR, fromStateName) != STATES_IN_THE_AIR.end();
  if (comesFromTheAir && !character.IsOnGround()) return dashes.air;
  return userInput.IsBackward() && dashes.backward != nullptr ? dashes.backward : dashes.forward;
}

void DashState::Execute(float dt, StateMachine& stateMachine) {
  elapsed += dt;
  if (dashEquippedSkill == nullptr) return stateMachine.GoBackToPreviousState();
  const bool isOnGround = character.IsOnGround();
  if (!isOnGround) FallAtTheEnd();

  if (IsChannelingFinish(dashSkill)) {
    // The skill may outlast its channeling; a run that is asked for ends what is left of it.
    if (userInput.IsInputRun()) InterruptDash();
    return stateMachine.GoBackToPreviousState();
  }

  // Only an attack on the ground ends the dash before it begins: the others carry its movement along.
  if (userInput.IsInputJump() && hero.HasEnoughJumpCharge()) {
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
    InterruptDash();
  } else if (userInput.IsInputAttack() && isOnGround && hero.IsDashAttackAvailable()) {
    InterruptDash();
    stateMachine.ReplaceCurrentStateBy(
        dashEquippedSkill == dashes.forward ? StateName::DASH_ATTACK_1 : StateName::BACKWARD_DASH_ATTACK_1);
  } else if (userInput.IsInputRunInOppositeDirection()) {
    stateMachine.GoBackToPreviousState();
    InterruptDash();
  } else if (userInput.IsInputAttack() && !isOnGround && hero.IsJumpAttack1Available()) {
    stateMachine.ReplaceCurrentStateBy(StateName::JUMP_ATTACK_1);
    InterruptDash();
  }
}

void DashState::FallAtTheEnd() {
  // The fall clip starts blendTime before channeling ends: with 0.5 s of channeling and a blend of
  // 0.2 s, as soon as elapsed is above 0.3 s, and once per dash.
  if (isJumpFallAnimationPlayed || elapsed + blendTime <= channelingDuration) return;
  animation.PlayJumpFall();
  isJumpFallAnimationPlayed = true;
}

void DashState::InterruptDash() { InterruptIfOngoing(dashEquippedSkill->SkillId()); }

void DashState::Exit() {
  elapsed = 0;
  isJumpFallAnimationPlayed = false;
}

}  // namespace HeroStateMachines
