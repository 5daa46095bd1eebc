/*
 * Handles what a fighter can do on any way through the air. Each step tries a jump, a dash and an
 * attack in that order, and the first that applies ends the step. Otherwise the state lasts until
 * the landing event, which goes back to the state before it; Exit then drops the subscription and
 * resets the counters for the next entry.
 */
#include "character_control/states/airborne_state.h"

#include <cmath>

#include "entity_world/movement/requests/better_jump.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/animation_name.h"

namespace HeroStateMachines {

namespace {

constexpr int FRAMES_BEFORE_ATTACK = 3;

}  // namespace

void AirborneState::Execute(float dt, StateMachine& stateMachine) {
  ++elapsedFrames;
  elapsed += dt;

  if (userInput.IsInputJump() && MayJump() && hero.HasEnoughJumpCharge()) {
    StopJump();
    userInput.OnJumpInputConsumed();
    // Replaces instead of stacking, so a landing after two jumps still goes back just once.
    return stateMachine.ReplaceCurrentStateBy(StateName::JUMP_FALL);
  }
  if (userInput.IsInputDash() && hero.HasEnoughAirDashCharge()) {
    userInput.OnDashInputConsumed();
    hero.ConsumeAirDashCharge();
    // Keeps this state in the history, so that the dash can come back to it.
    stateMachine.ChangeStateWithHistory(StateName::DASH);
    return StopJump();
  }
  // The counter is raised first, so an attack is possible from the fourth step on.
  if (elapsedFrames > FRAMES_BEFORE_ATTACK && userInput.IsInputAttack() && hero.IsJumpAttack1Available()) {
    StopJump();
    stateMachine.ChangeStateWithHistory(StateName::JUMP_ATTACK_1);
  }
}

void AirborneState::RunInTheAir() {
  if (userInput.IsInputRun()) movement.Run(userInput.RunDirection(), false);
}

void AirborneState::FallAsAfter(const Skills::EquippedSkill& jump) {
  const Skills::BaseEvent& event = FirstEvent(jump, Skills::ActionType::Jump);
  // Throws std::bad_cast if the event holds another kind of action.
  const auto& action = dynamic_cast<const Skills::JumpAction&>(*event.action);
  movement.Fall(std::abs(BetterJump::GravityForGrounding(action.height, action.timeToGround)));
}

void AirborneState::ListenToLanding() {
  landing = movement.FallEndHandler().Subscribe([this](Movement&, const FallEndEventArgs&) { OnLanding(); });
}

void AirborneState::OnLanding() {
  if (userInput.IsInputRun()) {
    animation.PlayAnimation(Skills::AnimationName::MOVE, 1, PlayMethod::Crossfade, 0.1f, 0);
  } else {
    animation.PlayFallIdle();
  }
  Machine().GoBackToPreviousState();
}

void AirborneState::Exit() {
  elapsed = 0;
  elapsedFrames = 0;
  movement.FallEndHandler().Unsubscribe(landing);
}

}  // namespace HeroStateMachines
