/*
 * Starts one jump toward an enemy and, when it aims at a joint, watches each frame for the moment
 * to end it. Start fixes the direction and the distance; LateUpdate then compares the caster with
 * the joint's current place and aborts the request on arrival or when the time is up. Without an
 * enemy there is no request, so the element is finished at once.
 */
#include "skills/elements/movement/jump_toward_target.h"

#include "entity_world/movement/request.h"
#include "foundation/not_null_reference.h"
#include "foundation/scene/util_method.h"
#include "skills/config/actions/jump_toward_target_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/elements/movement/approach.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

JumpTowardTarget::JumpTowardTarget(const BaseEvent& ef, Character& castingCharacter, Environment& world)
    : jtta(RecordAs<JumpTowardTargetAction>(ef.action)),
      caster(castingCharacter),
      environment(world),
      duration(jtta->timeToPeak + jtta->timeToFloat + jtta->timeToGround),
      isAtJoint(jtta->ShowTargetMode() == JumpTowardTargetAction::TargetMode::Joint) {}

void JumpTowardTarget::Start() {
  const Character* const target = environment.FindEnemyDeadOrAlive(*caster);
  if (target == nullptr) return;
  float way = target->Position().x - caster->Position().x;
  float distance = WayToDistance(way, jtta->distanceToKeep, jtta->maxDistance);
  // At a joint the whole way counts: distanceToKeep and maxDistance don't apply. The distance has
  // no sign, because FaceAndMoveAlong gets the direction from the signed way.
  if (isAtJoint) {
    joint = UtilMethod::FindDeepChild(target->SceneObject(), jtta->joint);
    NotNullReference::Check(joint, jtta->joint);
    way = JointPoint().x - caster->Position().x;
    distance = std::abs(way);
  }
  FaceAndMoveAlong(*caster, way);
  jumpRequest = caster->JumpOverDistance(jtta->height, jtta->timeToPeak, distance, jtta->timeToGround,
                                         jtta->timeToFloat, false);
}

glm::vec2 JumpTowardTarget::JointPoint() const { return joint->transform.ToWorld(jtta->offset); }

void JumpTowardTarget::LateUpdate(float) {
  // Only a jump at a joint is cut short here. One to a distance runs its course unless it is
  // interrupted.
  if (isAtJoint && jumpRequest != nullptr && (IsFinished() || HasArrived())) jumpRequest->Abort();
}

// An enemy that has gone can't be reached any more.
bool JumpTowardTarget::HasArrived() const {
  constexpr float near = 0.1f;
  // The joint is tested first, since JointPoint would go through a reference that is gone.
  return !joint || glm::distance(glm::vec2(caster->Position()), JointPoint()) < near;
}

void JumpTowardTarget::Interrupt() {
  isInterrupted = true;
  caster->InterruptJump();
}

bool JumpTowardTarget::IsFinished() const {
  return jumpRequest == nullptr || isInterrupted || elapsed >= duration;
}

}  // namespace Skills
