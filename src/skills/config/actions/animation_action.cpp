/*
 * Loads the settings of an animation action on top of the base action's own.
 */
#include "skills/config/actions/animation_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void AnimationAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("name", name);
  members("speed", speed);
  members("startFrame", startFrame);
  members("playMethod", playMethod);
  members("crossfadeLength", crossfadeLength);
}

HeroStateMachines::PlayMethod AnimationAction::ShowPlayMethod() const {
  // The method is kept as text and parsed at each call, not on loading.
  return ParseEnum<HeroStateMachines::PlayMethod>(playMethod);
}

}  // namespace Skills
