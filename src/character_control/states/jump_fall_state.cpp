/*
 * Handles a jump and the fall after it, or, on resume, only the fall. Jump casts the skill and
 * notes when it leaves the ground and when it reaches its peak. Execute then plays the turning
 * clip shortly before the peak, and the loop once that clip has ended, which
 * OnJumpFallAnimationEnd reports. The times are compared with the inherited elapsed, and Exit
 * clears the flags for the next jump.
 */
#include "character_control/states/jump_fall_state.h"

#include <cmath>

#include "engine/core/while_alive.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/animation_name.h"

namespace HeroStateMachines {

namespace {

constexpr float JUMP_TO_FALL_ANIMATION_OFFSET = 0.09f;  // the clip of the turn begins so long before the peak
constexpr float SECOND_JUMP_DELAY = 0.1f;               // after one from the ground

}  // namespace

void JumpFallState::Enter(bool resume, std::string_view fromStateName) {
  ListenToLanding();
  // The clip may outlast the fighter's states.
  const auto listen = [this](const AnimationEndEventArgs& end) { OnJumpFallAnimationEnd(end); };
  jumpFallEnd = animation.JumpFallAnimationEndHandler().Subscribe(Engine::WhileAlive(this, listen));

  isResumeFromOtherState = resume;
  isFromGround = character.IsOnGround();
  if (resume) {
    FallOn(fromStateName);
  } else {
    Jump(fromStateName == StateName::DASH);
  }
  RunInTheAir();
  if (resume && isFromGround) Machine().GoBackToPreviousState();
}

void JumpFallState::Jump(bool isFromDash) {
  if (isFromGround) hero.RecoverOnGround();  // no landing follows a jump that ended before it left the ground
  hero.IncreaseJumpOrder();
  const Skills::EquippedSkill& jump = isFromDash ? jumps.super : LatestJump();
  const Skills::BaseEvent& event = FirstEvent(jump, Skills::ActionType::Jump);
  auto& action = dynamic_cast<Skills::JumpAction&>(*event.action);

  userInput.OnJumpInputConsumed();
  timeToPeak = action.timeToPeak;
  jumpAtTime = dynamic_cast<const Skills::TimelineTrigger&>(*event.trigger).ShowScaledFrameInSeconds();
  isJumping = true;
  if (isFromDash) {
    // It carries the speed of the dash.
    const float distance = (action.timeToPeak + action.timeToGround) * movement.CurrentVelocity().x;
    // With 0.4 s up, 0.4 s down and a velocity of -10, the distance is -8; if the skill's own
    // distance is 5, the modifier is 8 - 5 = 3. It is written into the skill's own action, so this
    // comes before the cast.
    action.distanceModifier = std::abs(distance) - action.distance;
  } else {
    movement.AbortDash();
  }
  Cast(jump.SkillId());
}

void JumpFallState::FallOn(std::string_view fromStateName) {
  // No turning clip is played on resume, so it counts as ended; as isJumping is false too, the
  // first Execute may start the loop.
  isJumpFallAnimationEnd = true;
  if (!isFromGround) return FallAsAfter(LatestJump());
  if (fromStateName == StateName::JUMP_ATTACK_1 || fromStateName == StateName::JUMP_ATTACK_2) {
    animation.PlayAnimation(Skills::AnimationName::FALL_IDLE, 1, PlayMethod::Crossfade, 0.2f, 0);
  }
}

void JumpFallState::Execute(float dt, StateMachine& stateMachine) {
  RunInTheAir();
  // With the peak at 0.4 s and a dt of 0.02 s, the clip starts once elapsed reaches 0.29 s: 0.29 +
  // 0.02 + 0.09 = 0.4.
  if (isJumping && elapsed + dt + JUMP_TO_FALL_ANIMATION_OFFSET >= timeToPeak) {
    isJumping = false;
    jumpFallTracker = animation.PlayJumpFall();
  }
  if (!isJumping && isJumpFallAnimationEnd && !isFallLoopPlayed) {
    isFallLoopPlayed = true;
    animation.PlayFallLoop();
  }
  AirborneState::Execute(dt, stateMachine);
}

void JumpFallState::OnJumpFallAnimationEnd(const AnimationEndEventArgs& end) {
  // Both must match: neither a clip that was cut off nor one with another tracker may start the
  // loop.
  if (end.reason == AnimationEndReason::EndOfLifeCycle && jumpFallTracker == end.tracker)
    isJumpFallAnimationEnd = true;
}

// The ground that it has yet to leave doesn't count.
void JumpFallState::OnLanding() {
  if (isResumeFromOtherState || elapsed > jumpAtTime) AirborneState::OnLanding();
}

// A jump begun in the air has no wait. After one from the ground, a press at 0.05 s is too early
// and one at 0.1 s counts.
bool JumpFallState::MayJump() const { return !isFromGround || elapsed >= SECOND_JUMP_DELAY; }
void JumpFallState::StopJump() { InterruptIfOngoing(jumps.first.SkillId()); }

void JumpFallState::Exit() {
  AirborneState::Exit();
  animation.JumpFallAnimationEndHandler().Unsubscribe(jumpFallEnd);
  isJumping = false;
  jumpFallTracker.reset();
  isJumpFallAnimationEnd = false;
  isFallLoopPlayed = false;
}

}  // namespace HeroStateMachines
