/*
 * Ties together when something happens in a skill and what happens. An event owns a trigger and an
 * action through base pointers, and a collection searches its events by the kind of either, or for
 * neighbours with the same kind of action. Kinds are read from the records' texts, while data
 * special to one trigger is reached with a dynamic_cast. The searches return the shared events
 * themselves, so a change made through a result is seen by whoever else holds that event.
 */
#include "skills/config/base_event.h"

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/projectiles/cast_projectile_action.h"

namespace Skills {

BaseTrigger::BaseTrigger(TriggerType type) : triggerType(type) {}

void BaseTrigger::Members(Engine::MemberList& members) { members("triggerType", triggerType); }

TriggerType BaseTrigger::ShowTriggerType() const { return ParseEnum<TriggerType>(triggerType); }

void TimelineTrigger::Members(Engine::MemberList& members) {
  BaseTrigger::Members(members);
  members("frame", frame);
}

// Frame 45 is 1.5 seconds at 30 frames a second; with a scaleTime of 1.5 it comes after 1 second.
// The float conversion keeps fractions of a frame. scaleTime must not be 0.
float TimelineTrigger::ShowScaledFrameInSeconds() const {
  return FrameAndSecondsConverter::_30Fps.FloatFramesToSeconds(frame) / scaleTime;
}

void EventBasedTrigger::Members(Engine::MemberList& members) {
  BaseTrigger::Members(members);
  members("id", id);
}

void ManualTrigger::Members(Engine::MemberList& members) {
  BaseTrigger::Members(members);
  members("cookie", cookie);
}

// Both pointers start filled, because the searches below dereference them.
BaseEvent::BaseEvent()
    : trigger(std::make_shared<TimelineTrigger>()), action(std::make_shared<CastProjectileAction>()) {}

void BaseEvent::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("trigger", trigger);
  members("action", action);
}

void BaseEvent::SetAction(std::shared_ptr<BaseAction> replacement) {
  // Checked before the assignment, so the event keeps its old action when this throws.
  if (replacement == nullptr) throw Engine::NullReferenceException("Base action is null");
  action = std::move(replacement);
}

float BaseEvent::ShowScaleTime() const {
  const auto* const timeline = dynamic_cast<const TimelineTrigger*>(trigger.get());
  // Other triggers have no scale of their own, and 1 leaves times unchanged.
  return timeline == nullptr ? 1 : timeline->scaleTime;
}

void EventCollection::Members(Engine::MemberList& members) { members("events", events); }

std::vector<std::shared_ptr<BaseEvent>> EventCollection::FindEvents(ActionType actionType) const {
  std::vector<std::shared_ptr<BaseEvent>> found;
  for (const auto& event : events) {
    // The event's enable flag plays no part here, so disabled events are found too.
    if (event->action->ShowActionType() == actionType) found.push_back(event);
  }
  return found;
}

std::vector<std::shared_ptr<BaseEvent>> EventCollection::FindEvents(TriggerType triggerType,
                                                                    int triggerEventId) const {
  std::vector<std::shared_ptr<BaseEvent>> found;
  for (const auto& event : events) {
    if (event->trigger->ShowTriggerType() != triggerType) continue;
    // The kind comes from a text and the id from the class, so both must fit before the id can be
    // compared.
    const auto* raised = dynamic_cast<const EventBasedTrigger*>(event->trigger.get());
    if (raised != nullptr && raised->id == triggerEventId) found.push_back(event);
  }
  return found;
}

std::shared_ptr<BaseEvent> EventCollection::FindUpperEvent(const BaseEvent& of) const {
  // The index is signed so that the loop can end below 0. For an event that isn't in the list
  // IndexOf gives -1, the loop starts at -2 and the result is null.
  for (int i = IndexOf(of) - 1; i >= 0; --i) {
    if (IsOfSameKind(i, of)) return events[i];
  }
  return nullptr;
}

std::shared_ptr<BaseEvent> EventCollection::FindLowerEvent(const BaseEvent& of) const {
  // Starts at 0 for an event that isn't in the list, as -1 + 1 is 0. The cast keeps the comparison
  // between signed numbers.
  for (int i = IndexOf(of) + 1; i < static_cast<int>(events.size()); ++i) {
    if (IsOfSameKind(i, of)) return events[i];
  }
  return nullptr;
}

// Compares addresses, not contents: an equal copy of an event isn't found.
int EventCollection::IndexOf(const BaseEvent& wanted) const {
  const auto found =
      std::find_if(events.begin(), events.end(), [&](const auto& event) { return event.get() == &wanted; });
  return found == events.end() ? -1 : static_cast<int>(found - events.begin());
}

bool EventCollection::IsOfSameKind(int index, const BaseEvent& other) const {
  return events[index]->action->ShowActionType() == other.action->ShowActionType();
}

}  // namespace Skills
