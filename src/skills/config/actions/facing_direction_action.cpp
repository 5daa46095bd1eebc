/*
 * Lists the direction and the two times after the base fields, and parses the direction into Left,
 * Right or Enemy when asked.
 */
#include "skills/config/actions/facing_direction_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void FacingDirectionAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("direction", direction);
  members("duration", duration);
  members("interval", interval);
}

FacingDirectionAction::FacingDirection FacingDirectionAction::ShowDirection() const {
  return ParseEnum<FacingDirection>(direction);
}

}  // namespace Skills
