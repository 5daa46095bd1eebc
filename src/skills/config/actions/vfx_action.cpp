/*
 * Lists an effect action's own settings and its nested effect record for a member list, after the
 * base's fields.
 */
#include "skills/config/actions/vfx_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void VfxAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("timeToLiveInSeconds", timeToLiveInSeconds);
  members("lifecycleDependOnParentSkill", lifecycleDependOnParentSkill);
  members("baseVfx", baseVfx);
}

}  // namespace Skills
