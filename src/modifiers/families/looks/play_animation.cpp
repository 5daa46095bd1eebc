/*
 * Starts a clip on the target while the modifier is being created and returns null, so nothing is
 * left that could end or undo the clip.
 */
#include "modifiers/families/looks/play_animation.h"

#include "character_control/animation/animation_component.h"
#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_origin.h"

namespace Modifiers {

void PlayAnimationModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("name", name);
  members("speed", speed);
  members("startFrame", startFrame);
  members("playMethod", playMethod);
  members("crossfadeLength", crossfadeLength);
}

std::shared_ptr<Modifier> PlayAnimationModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  using HeroStateMachines::PlayMethod;
  const auto& animation = origin.source.target.Require<HeroStateMachines::AnimationComponent>().Animation();
  const PlayMethod method = ShowPlayMethod();
  animation->PlayAnimation(name, speed, method, crossfadeLength, 0);
  // The jump acts on the clip just started, so it must follow PlayAnimation. With other methods,
  // such as a crossfade, startFrame has no effect.
  if (method == PlayMethod::Play || method == PlayMethod::ForcePlay) animation->JumpToFrame(startFrame);
  return nullptr;
}

}  // namespace Modifiers
