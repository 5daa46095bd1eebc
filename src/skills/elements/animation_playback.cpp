/*
 * Starts a clip on the caster's animation with the speed, play method, crossfade and start frame
 * of the event's action. The whole work happens in Start; the constructor only checks that the
 * action is an AnimationAction and fails otherwise.
 */
#include "skills/elements/animation_playback.h"

#include "character_control/animation/animation_component.h"
#include "entity_world/entities/entity.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"

namespace Skills {

AnimationPlayback::AnimationPlayback(const BaseEvent& ef, Character& castingCharacter)
    : action(RecordAs<AnimationAction>(ef.action)), caster(castingCharacter) {}

void AnimationPlayback::Start() {
  using HeroStateMachines::PlayMethod;
  HeroStateMachines::Animation& animation =
      *caster->Entity().Require<HeroStateMachines::AnimationComponent>().Animation();
  const PlayMethod playMethod = action->ShowPlayMethod();
  animation.PlayAnimation(action->name, action->speed, playMethod, action->crossfadeLength,
                          action->startFrame);
  // With these two methods the start frame is also set by an explicit jump, which has to follow
  // PlayAnimation so that it applies to the clip just started. Other methods only pass the frame
  // along.
  if (playMethod == PlayMethod::Play || playMethod == PlayMethod::ForcePlay) {
    animation.JumpToFrame(action->startFrame);
  }
}

}  // namespace Skills
