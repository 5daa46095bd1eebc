/*
 * Recognises events with a manual trigger by their action and, if asked, by their cookie, and
 * searches a skill's phases in order for the first match.
 */
#include "skills/classes/parts/manual_events.h"

#include "skills/config/skill_frame_config.h"

namespace Skills {

bool IsManual(const BaseEvent& event, ActionType action, std::optional<std::string_view> cookie) {
  const auto* const trigger = dynamic_cast<const ManualTrigger*>(event.trigger.get());
  // Leaving out the cookie accepts any trigger; an empty cookie matches only an empty one.
  return trigger != nullptr && event.action->ShowActionType() == action &&
         (!cookie.has_value() || trigger->cookie == *cookie);
}

Skill::Event FindManual(const SkillFrameConfig& file, ActionType action,
                        std::optional<std::string_view> cookie) {
  for (const EventCollection& phase : file.eventCollection) {
    for (const Skill::Event& event : phase.events) {
      if (IsManual(*event, action, cookie)) return event;
    }
  }
  return nullptr;
}

}  // namespace Skills
