/*
 * Falls as after the latest jump, with the loop queued behind, and runs in the air meanwhile;
 * entered on the ground, it goes straight back.
 */
#include "character_control/states/fall_state.h"

#include "skills/config/animation_name.h"

namespace HeroStateMachines {

void FallState::Enter(bool, std::string_view) {
  ListenToLanding();
  const bool isInTheAir = movement.IsInTheAir();
  if (isInTheAir) {
    FallAsAfter(LatestJump());
    animation.QueueAnimation(Skills::AnimationName::FALL_LOOP);
  }
  RunInTheAir();
  if (!isInTheAir) Machine().GoBackToPreviousState();
}

void FallState::Execute(float dt, StateMachine& stateMachine) {
  RunInTheAir();
  AirborneState::Execute(dt, stateMachine);
}

}  // namespace HeroStateMachines
