/*
 * Lists the fields of each kind of attachment for a member list, under the names they have in the
 * data, and turns the stored choices into enums. The derived Members methods call
 * Attachment::Members first, so attachType comes ahead of the fields that belong to one kind.
 */
#include "skills/config/actions/attachment.h"

#include "engine/json/member_list.h"

namespace Skills {

Attachment::Attachment(AttachType type) : attachType(type) {}

void Attachment::Members(Engine::MemberList& members) { members("attachType", attachType); }

// Parses on each call, so a value that has replaced the constructor's in attachType is the one
// returned.
AttachType Attachment::ShowAttachType() const { return ParseEnum<AttachType>(attachType); }

void RelativePositionAttachment::Members(Engine::MemberList& members) {
  Attachment::Members(members);
  members("relativePosition", relativePosition);
  members("followCaster", followCaster);
}

void JointAttachment::Members(Engine::MemberList& members) {
  Attachment::Members(members);
  members("jointName", jointName);
  members("rotation", rotation);
  members("updateType", updateType);
  members("_2d", _2d);
  members("jointAxis", jointAxis);
  members("flip", flip);
}

UpdateType JointAttachment::ShowUpdateType() const { return ParseEnum<UpdateType>(updateType); }

void PresetPositionAttachment::Members(Engine::MemberList& members) {
  Attachment::Members(members);
  members("position", position);
}

void CameraAttachment::Members(Engine::MemberList& members) {
  Attachment::Members(members);
  members("relativePosition", relativePosition);
  members("xOnly", xOnly);
}

}  // namespace Skills
