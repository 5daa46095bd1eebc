#pragma once

#include <optional>

#include "character_control/states/airborne_state.h"

namespace HeroStateMachines {

// Jumps, and falls until the fighter lands. Who comes back to it, out of an air dash or an air attack, falls.
class JumpFallState final : public AirborneState {
 public:
  JumpFallState(const Fighter& owner, const Jumps& skills)
      : AirborneState(StateName::JUMP_FALL, owner, skills) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 protected:
  void OnLanding() override;
  bool MayJump() const override;
  void StopJump() override;

 private:
  void Jump(bool isFromDash);
  void FallOn(std::string_view fromStateName);
  void OnJumpFallAnimationEnd(const AnimationEndEventArgs& end);

  bool isResumeFromOtherState = false;
  bool isFromGround = false;
  float jumpAtTime = 0;  // when it leaves the ground
  float timeToPeak = 0;
  bool isJumping = false;  // not yet past the peak
  std::optional<Tracker> jumpFallTracker;
  bool isJumpFallAnimationEnd = false;
  bool isFallLoopPlayed = false;
  Engine::Subscription jumpFallEnd;
};

}  // namespace HeroStateMachines
