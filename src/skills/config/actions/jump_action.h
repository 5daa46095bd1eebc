/*
 * Describes a jump by its height, times and distance, together with events that take effect when
 * the flight ends. Each event has a trigger and holds either a camera effect or a visual one. Code
 * that handles a landing calls FindEvents with the trigger, asks each result for ShowActionType
 * and can then cast to the matching event to reach its fx. For preloading, VfxEvent passes the
 * calls on to its effect, while the other events keep the empty versions of Event.
 */
#pragma once

#include "foundation/text/choice.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/base_action.h"

namespace Skills {

// Times are in seconds.
struct JumpAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.JumpAction";

  enum class Requirement { Ground, Air, Any };

  // What happens at the end of a flight, be it a jump or a throw.
  struct Event {
    enum class TriggerType { OnGroundLanding };
    // Hides the actions' own ActionType within Event and the structs derived from it. There
    // ActionType::CameraFx means this enum, while ActionType::Jump in JumpAction's constructor
    // still means the one that BaseAction takes.
    enum class ActionType { CameraFx, Vfx };

    bool enable = true;
    Choice<TriggerType> triggerType = "OnGroundLanding";
    Choice<ActionType> actionType;

    explicit Event(ActionType type);
    virtual ~Event() = default;
    // Lists the three fields above; the overrides call it before they add their fx.
    virtual void Members(Engine::MemberList& members) = 0;

    TriggerType ShowTriggerType() const;
    ActionType ShowActionType() const;

    // Preloading, as with actions.
    virtual std::vector<std::string> ListAllTemplatePaths() const { return {}; }
    virtual void TemporarilyStoreTemplate(const std::string&, const StoredTemplate&) {}
    virtual std::vector<PathAndTemplate> ShowPathsAndStoredTemplates() const { return {}; }
  };
  // Only declared here. As both are members of JumpAction, their definitions below must carry its
  // name.
  struct CameraFxEvent;
  struct VfxEvent;
  using Events = std::vector<std::shared_ptr<Event>>;

  float height = 0;
  float timeToPeak = 0;
  float timeToGround = 0;  // from the peak
  float distance = 0;
  float timeToFloat = 0;  // at the peak
  int jumpChargeToConsume = 0;
  Events events;
  Choice<Requirement> requirement = "Any";  // where the caster must be
  // Starts at 0 and is left out of Members. Keeping it apart from distance means it can be changed
  // again without losing the configured value.
  float distanceModifier = 0;               // not in the data: what the caster's present jump adds

  JumpAction() : BaseAction(ActionType::Jump) {}
  void Members(Engine::MemberList& members) override;

  // Gives 4.5 for a distance of 3 and a modifier of 1.5. Reading distance directly would miss the
  // modifier.
  float ShowDistance() const { return distance + distanceModifier; }
  Requirement ShowRequirement() const;
  Events FindEvents(Event::TriggerType triggerType) const;  // those that are enabled
};

struct JumpAction::CameraFxEvent final : Event {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.JumpAction+CameraFxEvent";

  // Starts as a shake, so the event has an effect to list even before anything is assigned.
  std::shared_ptr<BaseFx> fx = std::make_shared<ShakeFx>();

  CameraFxEvent() : Event(ActionType::CameraFx) {}
  void Members(Engine::MemberList& members) override;
};

struct JumpAction::VfxEvent final : Event {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.JumpAction+VfxEvent";

  // Must not be null, because the methods below call it without a check.
  std::shared_ptr<BaseVfx> fx = std::make_shared<SpawnTemplateVfx>();

  VfxEvent() : Event(ActionType::Vfx) {}
  void Members(Engine::MemberList& members) override;
  // What comes back depends on the effect: a SpawnTemplateVfx with a path gives that one path, a
  // ChangeMaterialColorVfx gives none.
  std::vector<std::string> ListAllTemplatePaths() const override { return fx->ListAllTemplatePaths(); }
  // The effect compares the path itself, so a template meant for another effect can be passed on
  // here without being kept.
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override {
    fx->TemporarilyStoreTemplate(path, stored);
  }
  std::vector<PathAndTemplate> ShowPathsAndStoredTemplates() const override {
    return fx->ShowPathsAndStoredTemplates();
  }
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::JumpAction::Requirement, std::string_view>
    ENUM_NAMES<Skills::JumpAction::Requirement>[] = {
        {Skills::JumpAction::Requirement::Ground, "Ground"},
        {Skills::JumpAction::Requirement::Air, "Air"},
        {Skills::JumpAction::Requirement::Any, "Any"},
};

template <>
inline constexpr std::pair<Skills::JumpAction::Event::TriggerType, std::string_view>
    ENUM_NAMES<Skills::JumpAction::Event::TriggerType>[] = {
        {Skills::JumpAction::Event::TriggerType::OnGroundLanding, "OnGroundLanding"},
};

// A new kind of event needs a value in the enum, a row here and a struct that passes the value to
// Event.
template <>
inline constexpr std::pair<Skills::JumpAction::Event::ActionType, std::string_view>
    ENUM_NAMES<Skills::JumpAction::Event::ActionType>[] = {
        {Skills::JumpAction::Event::ActionType::CameraFx, "CameraFx"},
        {Skills::JumpAction::Event::ActionType::Vfx, "Vfx"},
};
