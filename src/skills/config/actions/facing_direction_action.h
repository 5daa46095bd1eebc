#pragma once

#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

struct FacingDirectionAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.FacingDirectionAction";

  enum class FacingDirection { Left, Right, Enemy };

  Choice<FacingDirection> direction = "Left";
  // Seconds. Without a duration it turns once; with one that isn't shorter than the interval, again after
  // each interval until its skill ends. So a duration alone lets nobody get behind its caster.
  float duration = 0;
  float interval = 0;

  FacingDirectionAction() : BaseAction(ActionType::FacingDirection) {}
  void Members(Engine::MemberList& members) override;

  FacingDirection ShowDirection() const;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::FacingDirectionAction::FacingDirection, std::string_view>
    ENUM_NAMES<Skills::FacingDirectionAction::FacingDirection>[] = {
        {Skills::FacingDirectionAction::FacingDirection::Left, "Left"},
        {Skills::FacingDirectionAction::FacingDirection::Right, "Right"},
        {Skills::FacingDirectionAction::FacingDirection::Enemy, "Enemy"},
};
