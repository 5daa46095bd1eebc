/*
 * Holds the settings of an action that turns a model: how long, with which easing, and by which
 * mode. The mode is a separate record behind a base pointer, so one action type can carry either
 * an axis with an angle or a direction to end up facing. Directions, mode names and the easing are
 * kept as given and resolved when a Show method is called, not when the data is read.
 */
#pragma once

#include <glm/glm.hpp>

#include "engine/math/easing.h"
#include "foundation/text/choice.h"
#include "skills/config/actions/facing_direction_action.h"
#include "skills/config/base_action.h"

namespace Skills {

// Turns the caster's model.
struct RotationAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.RotationAction";

  using FacingDirection = FacingDirectionAction::FacingDirection;
  enum class RotationMode { Delta, Destination };

  struct BaseRotationMode {
    // Set by the derived constructor, but also listed as a member, so data can overwrite it. It
    // doesn't change which class the object is.
    Choice<RotationMode> mode;

    explicit BaseRotationMode(RotationMode rotationMode);
    virtual ~BaseRotationMode() = default;
    // Derived modes have to override this and call the base body first, or the mode's name is left
    // out.
    virtual void Members(Engine::MemberList& members) = 0;

    RotationMode ShowRotationMode() const;
  };
  struct DeltaRotationMode;
  struct DestinationRotationMode;

  int duration = 0;                             // frames, 30 a second
  std::string interpolation = "Linear";         // the name of an easing
  Choice<FacingDirection> direction = "Right";  // in which it moves at the end
  std::shared_ptr<BaseRotationMode> mode;       // by an angle unless the data says otherwise

  RotationAction();
  void Members(Engine::MemberList& members) override;

  // Looks the easing up by its name on every call, so a changed text takes effect at the next one.
  Engine::Easing ShowInterpolation() const { return Engine::EasingNamed(interpolation); }
  FacingDirection ShowMovingDirection() const;
  // A scaleTime above 1 shortens the turn. It is passed in, not stored, so casts that share this
  // record don't disturb each other here.
  float ShowDurationInSeconds(float scaleTime) const;
};

struct RotationAction::DeltaRotationMode final : BaseRotationMode {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.RotationAction+DeltaRotationMode";

  // The y axis, unless the data gives another.
  glm::vec3 axis{0, 1, 0};
  float angle = 0;  // degrees

  DeltaRotationMode() : BaseRotationMode(RotationMode::Delta) {}
  void Members(Engine::MemberList& members) override;
};

struct RotationAction::DestinationRotationMode final : BaseRotationMode {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.RotationAction+DestinationRotationMode";

  Choice<FacingDirection> facingDirection = "Right";
  // Two directions are at most 180 degrees apart, so the default doesn't limit a turn that takes
  // the shorter way.
  float maxAngle = 180;  // degrees

  DestinationRotationMode() : BaseRotationMode(RotationMode::Destination) {}
  void Members(Engine::MemberList& members) override;

  FacingDirection ShowFacingDirection() const;
};

}  // namespace Skills

// Pairs the enum's values with their texts, so a new mode needs a row here too. It stands outside
// the namespace because a specialization must be declared in one that encloses its template.
template <>
inline constexpr std::pair<Skills::RotationAction::RotationMode, std::string_view>
    ENUM_NAMES<Skills::RotationAction::RotationMode>[] = {
        {Skills::RotationAction::RotationMode::Delta, "Delta"},
        {Skills::RotationAction::RotationMode::Destination, "Destination"},
};
