#pragma once

#include "skills/config/base_action.h"

namespace Skills {

struct FacingDirectionAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.FacingDirectionAction";

  enum class FacingDirection { Left, Right, Enemy };

  std::string direction = "Left";
  float duration = 0;  // seconds
  float interval = 0;  // seconds after which it turns again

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
