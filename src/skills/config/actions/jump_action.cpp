/*
 * Lists the settings of a jump and of the events tied to it, parses their choices, and picks out
 * the events for a given trigger. The base fields come first in each listing.
 */
#include "skills/config/actions/jump_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void JumpAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("height", height);
  members("timeToPeak", timeToPeak);
  members("timeToGround", timeToGround);
  members("distance", distance);
  members("timeToFloat", timeToFloat);
  members("jumpChargeToConsume", jumpChargeToConsume);
  members("events", events);
  members("requirement", requirement);
}

JumpAction::Requirement JumpAction::ShowRequirement() const { return ParseEnum<Requirement>(requirement); }

// Returns the matches in the order of the data, or an empty list if there are none. The result
// holds the same shared events, not copies.
JumpAction::Events JumpAction::FindEvents(Event::TriggerType triggerType) const {
  Events found;
  for (const auto& event : events) {
    // The entries must not be null. A disabled event is dropped before its trigger is parsed, so
    // its triggerType doesn't matter.
    if (event->enable && event->ShowTriggerType() == triggerType) found.push_back(event);
  }
  return found;
}

JumpAction::Event::Event(ActionType type) : actionType(type) {}

void JumpAction::Event::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("triggerType", triggerType);
  members("actionType", actionType);
}

JumpAction::Event::TriggerType JumpAction::Event::ShowTriggerType() const {
  return ParseEnum<TriggerType>(triggerType);
}

JumpAction::Event::ActionType JumpAction::Event::ShowActionType() const {
  return ParseEnum<ActionType>(actionType);
}

void JumpAction::CameraFxEvent::Members(Engine::MemberList& members) {
  Event::Members(members);
  members("fx", fx);
}

void JumpAction::VfxEvent::Members(Engine::MemberList& members) {
  Event::Members(members);
  members("fx", fx);
}

}  // namespace Skills
