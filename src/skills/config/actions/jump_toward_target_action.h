/*
 * Holds the settings of a jump that ends near a target or at one of its joints. Members hands them
 * to a member list, and ShowTargetMode tells a caller which of the two modes is set.
 */
#pragma once

#include <glm/glm.hpp>

#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

// Times are in seconds.
struct JumpTowardTargetAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.JumpTowardTargetAction";

  enum class TargetMode { KeepDistance, Joint };

  float height = 0;
  float distanceToKeep = 0;
  // The default sets no limit; 0 isn't negative, so it counts as a limit.
  float maxDistance = -1;  // any when negative
  float timeToPeak = 0;
  float timeToGround = 0;  // from the peak
  float timeToFloat = 0;   // at the peak
  std::string joint;       // of the target's model
  glm::vec3 offset{0, 0, 0};
  // Holds one of the texts in the table at the end, which ShowTargetMode turns into the enum.
  Choice<TargetMode> mode = "KeepDistance";

  JumpTowardTargetAction() : BaseAction(ActionType::JumpTowardTarget) {}
  void Members(Engine::MemberList& members) override;

  TargetMode ShowTargetMode() const;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::JumpTowardTargetAction::TargetMode, std::string_view>
    ENUM_NAMES<Skills::JumpTowardTargetAction::TargetMode>[] = {
        {Skills::JumpTowardTargetAction::TargetMode::KeepDistance, "KeepDistance"},
        {Skills::JumpTowardTargetAction::TargetMode::Joint, "Joint"},
};
