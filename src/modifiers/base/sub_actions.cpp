/*
 * Starts actions on a target and keeps for each a function that tells whether it has ended. IsOver
 * asks these functions, and the first that says yes ends the whole. Shakes and movement requests
 * are carried out elsewhere; only their ends are watched here.
 */
#include "modifiers/base/sub_actions.h"

#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/jump_request.h"
#include "modifiers/base/model_shake.h"

namespace Modifiers {

void SubActions::Play(const PlayAnimationActionDetails& play) {
  HeroStateMachines::Animation& animation =
      *target->Require<HeroStateMachines::AnimationComponent>().Animation();
  if (animation.IsPlaying(play.name)) animation.Stop();
  animation.PlayAnimation(play.name, 1, false, false);
  animation.JumpToFrame(play.startFrame);
  // True from the beginning: once an animation was played, IsOver answers yes, even while a shake
  // or a movement goes on.
  LastUntil([] { return true; });
}

void SubActions::Shake(const VibrateActionDetails& vibrate) {
  const auto shake = ModelShake::Start(
      *target->Require<EntityGameObjectComponent>().GameObject(),
      {vibrate.xAmplitude, vibrate.duration, vibrate.frequency, vibrate.shouldDecay, vibrate.decayConstant});
  // The copied pointer keeps the shake there to be asked after its task has let go of it.
  LastUntil([shake] { return shake->IsOver(); });
}

void SubActions::Jump(const JumpActionDetails& jump) {
  Move(std::make_shared<MovingJumpRequest>(jump.height, jump.timeToPeak, jump.timeToGround, jump.timeToFloat,
                                           jump.distance, false));
}

void SubActions::Dash(const DashActionDetails& dash) {
  Move(std::make_shared<DashRequest>(dash.distance, dash.duration, 0, dash.constantSpeed));
}

void SubActions::Move(const std::shared_ptr<Request>& request) {
  target->Require<MovementComponent>().AddMovementRequest(request);
  LastUntil([request] { return request->IsCompleted(); });
}

bool SubActions::IsOver() const {
  // With no action added the list is empty and the answer is no.
  return std::any_of(ends.begin(), ends.end(), [](const auto& isOver) { return isOver(); });
}

}  // namespace Modifiers
