/*
 * Lets the hero ride on a joint of the boss between two frames of a finishing move, and gives the
 * camera another vertical smoothness for a while. OnCast notes the old smoothness, looks for the
 * joint and turns falling off. OnUpdate then sees to the camera, and OnLateUpdate to the ride by
 * way of Attach, Ride and Detach. OnPreFinish ends a ride that is still going on and lets the hero
 * fall again.
 */
#include "skills/classes/character1_skill_finish_move50000.h"

#include "engine/camera/camera_controller.h"
#include "engine/json/member_list.h"
#include "engine/math/rotation.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/progress.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

void Character1SkillFinishMove50000::Info::Members(Engine::MemberList& members) {
  FinishMoveSkill::Info::Members(members);
  members("attachmentJoint", attachmentJoint);
  members("offset", offset);
  members("upAxis", upAxis);
  members("attachmentFrame", attachmentFrame);
  members("attachmentDuration", attachmentDuration);
  members("detachmentFrame", detachmentFrame);
  members("cameraFrame", cameraFrame);
  members("camYSmoothness", camYSmoothness);
  members("cameraDuration", cameraDuration);
}

Character1SkillFinishMove50000::Character1SkillFinishMove50000(const SkillDependencies& given)
    : FinishMoveSkill(given),
      info(given.skillConfig->Extras<Info>()),
      cameraChange(info.cameraFrame),
      cameraReturn(info.cameraFrame + info.cameraDuration),
      attachment(info.attachmentFrame),
      detachment(info.detachmentFrame) {}

void Character1SkillFinishMove50000::OnCast(Character& character) {
  movement = character.Entity().ShareComponent<MovementComponent>();
  // Has to be noted before cameraChange overwrites it, since cameraReturn writes this value back.
  originalSmoothness = Camera().smoothness.y;
  const Character* const boss = dependencies.environment.FindEnemy(character);
  if (boss != nullptr) joint = boss->SceneObject().FindDescendant(info.attachmentJoint);
  SetFallable(false);
  FinishMoveSkill::OnCast(character);
}

void Character1SkillFinishMove50000::OnPreFinish(Character& character) {
  FinishMoveSkill::OnPreFinish(character);
  Detach();
  // Needed beside the call in Detach, which returns early if the hero never got onto the joint.
  SetFallable(true);
}

// ---- the picture ----

void Character1SkillFinishMove50000::OnUpdate(float dt) {
  FinishMoveSkill::OnUpdate(dt);
  if (cameraChange.Comes(Elapsed())) Camera().smoothness.y = info.camYSmoothness;
  if (cameraReturn.Comes(Elapsed())) Camera().smoothness.y = originalSmoothness;
}

Engine::CameraController& Character1SkillFinishMove50000::Camera() const {
  return dependencies.environment.GetCamera().Object().Require<Engine::CameraController>();
}

// ---- the ride ----

void Character1SkillFinishMove50000::OnLateUpdate(float dt) {
  if (attachment.Comes(Elapsed())) Attach();
  // Stands between Attach and Ride, so that with no boss or no joint the state goes straight on to
  // Detached and Ride never touches an empty joint.
  if (detachment.IsReached(Elapsed()) || !joint) Detach();
  if (state == State::Attached) Ride(dt);
}

void Character1SkillFinishMove50000::Attach() {
  state = State::Attached;
  // Pose and place are those of the moment of attachment. Ride starts from both, and Detach gives
  // the pose back.
  originalOrientation = movement->Orientation();
  positionAtAttachment = movement->PositionV3();
}

void Character1SkillFinishMove50000::Ride(float dt) {
  attachElapsed += dt;
  const float wayDone = Modifiers::Progress(
      attachElapsed, FrameAndSecondsConverter::_30Fps.FramesToSeconds(info.attachmentDuration));
  const Engine::Transform& seat = joint->transform;
  // The start stays fixed while the seat is read anew each time, so the hero closes in on a joint
  // that moves. An attachmentDuration of 15 frames makes this way half a second long.
  movement->ForceSetPosition(glm::mix(positionAtAttachment, seat.ToWorld(info.offset), wayDone));
  // The original pose is applied first, then the turn that takes world up onto the joint's axis.
  // Building on the original and not on the current pose keeps the turns from piling up. The
  // upAxis must be set, as its default of zero has no direction.
  movement->SetOrientation(Engine::RotationBetween(Engine::UP, seat.Rotation() * info.upAxis) *
                           originalOrientation);
}

void Character1SkillFinishMove50000::Detach() {
  // OnLateUpdate calls this at each update after the detachment frame, so only the first call
  // during a ride may act. Later ones would throw the hero back to his old pose.
  if (state != State::Attached) return;
  state = State::Detached;
  // The joint may have carried him off the plane of play, so z goes back to 0 while x and y stay.
  // The ground is looked up afterwards, from the new place.
  movement->ForceSetPosition({movement->Position(), 0});
  movement->SetOrientation(originalOrientation);
  movement->UpdateGround();
  SetFallable(true);
}

void Character1SkillFinishMove50000::SetFallable(bool isFallable) const {
  StatsOf(Caster(), StatsType::Fallable).SetBoolValue(isFallable);
}

}  // namespace Skills
