/*
 * Holds the settings for playing one clip as plain data. The defaults mean speed 1 from frame 0
 * without a crossfade, and ShowPlayMethod gives the play method as an enum.
 */
#pragma once

#include "character_control/animation.h"
#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

// Plays a clip.
struct AnimationAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.AnimationAction";

  std::string name;
  float speed = 1;
  int startFrame = 0;
  Choice<HeroStateMachines::PlayMethod> playMethod = "Play";
  float crossfadeLength = 0;  // seconds

  AnimationAction() : BaseAction(ActionType::Animation) {}
  void Members(Engine::MemberList& members) override;

  HeroStateMachines::PlayMethod ShowPlayMethod() const;
};

}  // namespace Skills
