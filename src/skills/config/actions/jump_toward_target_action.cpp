/*
 * Lists the settings of a jump toward a target after the base fields. The target mode is stored
 * under the name "mode" and parsed into its enum by ShowTargetMode.
 */
#include "skills/config/actions/jump_toward_target_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void JumpTowardTargetAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("height", height);
  members("distanceToKeep", distanceToKeep);
  members("maxDistance", maxDistance);
  members("timeToPeak", timeToPeak);
  members("timeToGround", timeToGround);
  members("timeToFloat", timeToFloat);
  members("joint", joint);
  members("offset", offset);
  members("mode", mode);
}

JumpTowardTargetAction::TargetMode JumpTowardTargetAction::ShowTargetMode() const {
  return ParseEnum<TargetMode>(mode);
}

}  // namespace Skills
