/*
 * Names each follower's members to a MemberList, the shared mode first and then what the subtype
 * adds, and turns the stored choices back into enum values when asked.
 */
#include "skills/config/projectiles/anchor_follower.h"

#include "engine/json/member_list.h"

namespace Skills {

AnchorFollower::AnchorFollower(FollowerMode followerMode) : mode(followerMode) {}

void AnchorFollower::Members(Engine::MemberList& members) { members("mode", mode); }

FollowerMode AnchorFollower::ShowFollowerMode() const { return ParseEnum<FollowerMode>(mode); }

void NoneAnchorFollower::Members(Engine::MemberList& members) { AnchorFollower::Members(members); }

void CasterAnchorFollower::Members(Engine::MemberList& members) { AnchorFollower::Members(members); }

// The one follower with members of its own; they come after the base call, which names mode.
void JointAnchorFollower::Members(Engine::MemberList& members) {
  AnchorFollower::Members(members);
  members("joint", joint);
  members("rotation", rotation);
  members("rotationDirection", rotationDirection);
}

RotationDirection JointAnchorFollower::ShowRotationDirection() const {
  return ParseEnum<RotationDirection>(rotationDirection);
}

}  // namespace Skills
