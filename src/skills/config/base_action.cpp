/*
 * Keeps an action's kind in a form that data can overwrite and parses it into an enum value when
 * asked.
 */
#include "skills/config/base_action.h"

#include "engine/json/member_list.h"

namespace Skills {

BaseAction::BaseAction(ActionType type) : actionType(type) {}

void BaseAction::Members(Engine::MemberList& members) { members("actionType", actionType); }

ActionType BaseAction::ShowActionType() const { return ParseEnum<ActionType>(actionType); }

}  // namespace Skills
