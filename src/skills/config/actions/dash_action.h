/*
 * Holds the settings of two dashes, one over a fixed distance and one toward a target. Both store
 * their length in frames and give it in seconds through a method that takes the time scale, so a
 * caller shouldn't use the frame fields as seconds.
 */
#pragma once

#include "skills/config/base_action.h"

namespace Skills {

struct DashAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.DashAction";

  int endFrame = 0;      // its length, 30 a second
  float distance = 0;    // backward when negative
  bool uniform = false;  // at constant speed
  float blendTime = 0;   // seconds
  bool ignoreObstacles = false;

  DashAction() : BaseAction(ActionType::Dash) {}
  void Members(Engine::MemberList& members) override;

  float ShowEndFrameInSeconds(float scaleTime) const;
};

struct DashTowardTargetAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.DashTowardTargetAction";

  int durationInFrames = 0;
  float distanceToKeep = 0;
  // Being negative, the default sets no limit, whereas 0 is a limit of its own.
  float maxDistance = -1;  // any when negative
  bool uniform = false;    // at constant speed

  DashTowardTargetAction() : BaseAction(ActionType::DashTowardTarget) {}
  void Members(Engine::MemberList& members) override;

  float ShowDurationInSeconds(float scaleTime) const;
};

}  // namespace Skills
