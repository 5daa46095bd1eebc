#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

enum class TriggerType {
  Frame,  // on the skill's timeline
  Event,  // raised by its id: at a projectile's end, by a teleport, by a script
  Manual  // only when a script looks for it
};

// When an event fires.
struct BaseTrigger {
  Choice<TriggerType> triggerType;

  explicit BaseTrigger(TriggerType type);
  virtual ~BaseTrigger() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  TriggerType ShowTriggerType() const;  // fails for a text that names none
};

struct TimelineTrigger final : BaseTrigger {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Triggers.TimelineTrigger";

  float frame = 0;      // 30 a second; may be a fraction
  float scaleTime = 1;  // of the latest cast

  TimelineTrigger() : BaseTrigger(TriggerType::Frame) {}
  void Members(Engine::MemberList& members) override;

  float ShowScaledFrameInSeconds() const;
};

struct EventBasedTrigger final : BaseTrigger {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Triggers.EventBasedTrigger";

  int id = 0;

  EventBasedTrigger() : BaseTrigger(TriggerType::Event) {}
  void Members(Engine::MemberList& members) override;
};

struct ManualTrigger final : BaseTrigger {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Triggers.ManualTrigger";

  std::string cookie;  // by which scripts find it

  ManualTrigger() : BaseTrigger(TriggerType::Manual) {}
  void Members(Engine::MemberList& members) override;
};

// When something happens in a skill, and what. All casts of the skill share it.
struct BaseEvent {
  bool enable = true;
  std::shared_ptr<BaseTrigger> trigger;  // at frame 0 unless the data says otherwise
  std::shared_ptr<BaseAction> action;    // a projectile

  BaseEvent();
  void Members(Engine::MemberList& members);

  void SetAction(std::shared_ptr<BaseAction> replacement);  // fails for none
  float ShowScaleTime() const;  // of the latest cast; 1 for what isn't on the timeline
};

// One phase of a skill.
struct EventCollection {
  std::vector<std::shared_ptr<BaseEvent>> events;

  void Members(Engine::MemberList& members);

  // In their order.
  std::vector<std::shared_ptr<BaseEvent>> FindEvents(ActionType actionType) const;
  std::vector<std::shared_ptr<BaseEvent>> FindEvents(TriggerType triggerType, int triggerEventId) const;

  // The nearest one with the same kind of action before or after one, or none. One that isn't in the phase
  // counts as before the first.
  std::shared_ptr<BaseEvent> FindUpperEvent(const BaseEvent& of) const;
  std::shared_ptr<BaseEvent> FindLowerEvent(const BaseEvent& of) const;

 private:
  int IndexOf(const BaseEvent& wanted) const;
  bool IsOfSameKind(int index, const BaseEvent& other) const;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::TriggerType, std::string_view> ENUM_NAMES<Skills::TriggerType>[] = {
    {Skills::TriggerType::Frame, "Frame"},
    {Skills::TriggerType::Event, "Event"},
    {Skills::TriggerType::Manual, "Manual"},
};
