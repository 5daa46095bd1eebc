/*
 * Describes how a model's turn is configured and converts the raw settings into usable values. The
 * action hands its own fields to a member list together with a polymorphic mode, and the mode
 * hands over the fields of one way of turning. The Show methods parse the stored texts on each
 * call, so they reflect whatever the data last put there.
 */
#include "skills/config/actions/rotation_action.h"

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {

// make_shared needs the complete mode class, which the header defines after this one, so the
// constructor can't be written inside the class.
RotationAction::RotationAction()
    : BaseAction(ActionType::Rotation), mode(std::make_shared<DeltaRotationMode>()) {}

void RotationAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("duration", duration);
  members("interpolation", interpolation);
  members("direction", direction);
  members("mode", mode);
}

RotationAction::FacingDirection RotationAction::ShowMovingDirection() const {
  return ParseEnum<FacingDirection>(direction);
}

// With a duration of 60 frames and a scaleTime of 2, 60 frames are 2 seconds, and the division
// makes that 1. scaleTime must not be 0.
float RotationAction::ShowDurationInSeconds(float scaleTime) const {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(duration) / scaleTime;
}

RotationAction::BaseRotationMode::BaseRotationMode(RotationMode rotationMode) : mode(rotationMode) {}

// Pure virtual in the header, yet it has a body: the derived modes call it by name before they
// list their own fields.
void RotationAction::BaseRotationMode::Members(Engine::MemberList& members) { members("mode", mode); }

RotationAction::RotationMode RotationAction::BaseRotationMode::ShowRotationMode() const {
  return ParseEnum<RotationMode>(mode);
}

void RotationAction::DeltaRotationMode::Members(Engine::MemberList& members) {
  BaseRotationMode::Members(members);
  members("axis", axis);
  members("angle", angle);
}

void RotationAction::DestinationRotationMode::Members(Engine::MemberList& members) {
  BaseRotationMode::Members(members);
  members("facingDirection", facingDirection);
  members("maxAngle", maxAngle);
}

RotationAction::FacingDirection RotationAction::DestinationRotationMode::ShowFacingDirection() const {
  return ParseEnum<FacingDirection>(facingDirection);
}

}  // namespace Skills
