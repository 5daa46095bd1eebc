/*
 * Gives the caster a new idle clip on the cast, together with the length of the fade into it.
 * Which pair it is depends on the caster's turn about the y axis at that moment; later turns do
 * not change it.
 */
#include "skills/classes/bosses/character50000_skill_guard_break1_0.h"

#include <cmath>

#include "character_control/animation/animation_component.h"
#include "character_control/animation/clip_animation.h"
#include "engine/json/member_list.h"
#include "engine/math/rotation.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character50000SkillGuardBreak1_0::Info::Members(Engine::MemberList& members) {
  members("idleAnim9", idleAnim9);
  members("crossfade9", crossfade9);
  members("idleAnim12", idleAnim12);
  members("crossfade12", crossfade12);
  members("idleAnim3", idleAnim3);
  members("crossfade3", crossfade3);
}

void Character50000SkillGuardBreak1_0::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  const auto [clip, crossfade] = FindAnimation(character);
  // A cast to a reference, so it throws if the animation is of another kind.
  auto& animation = dynamic_cast<HeroStateMachines::ClipAnimation&>(
      *character.Entity().Require<HeroStateMachines::AnimationComponent>().Animation());
  animation.OverrideIdleAnimation(clip);
  animation.OverrideIdleCrossfadeLengthOnce(crossfade);
}

// The nearest of 45, 90 and 135 degrees; half way between two the middle one.
std::pair<std::string, float> Character50000SkillGuardBreak1_0::FindAnimation(
    const Character& character) const {
  const Info& info = dependencies.skillConfig->Extras<Info>();
  const glm::quat orientation = character.Entity().Require<MovementComponent>().Orientation();
  const float angle = Engine::DegreesFromRotation(orientation).y;
  const float to45 = std::abs(angle - 45), to90 = std::abs(angle - 90), to135 = std::abs(angle - 135);
  // From 67.5 to 112.5 degrees this one is taken, both ends included: 67.5 is 22.5 away from 45
  // and from 90.
  if (to90 <= to45 && to90 <= to135) return {info.idleAnim12, info.crossfade12};
  // No tie can get here, since 45 and 135 are equally near only at 90. An angle of 60 gives
  // idleAnim9, one of 120 idleAnim3.
  if (to45 < to135) return {info.idleAnim9, info.crossfade9};
  return {info.idleAnim3, info.crossfade3};
}

}  // namespace Skills
