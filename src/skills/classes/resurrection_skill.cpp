/*
 * Restores health to a character when the skill is cast, by the share that the skill's settings
 * give.
 */
#include "skills/classes/resurrection_skill.h"

#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "modifiers/damage/health_component.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void ResurrectionSkill::Info::Members(Engine::MemberList& members) {
  members("hpRecoveryPercent", hpRecoveryPercent);
}

void ResurrectionSkill::OnCast(Character& character) {
  // Comes before the base cast, so that it ends earlier modifiers and not those which the cast may
  // add.
  character.InterruptOngoingModifiers();
  DefaultSkill::OnCast(character);
  const float share = dependencies.skillConfig->Extras<Info>().hpRecoveryPercent;
  character.Entity().Require<HealthComponent>().RecoverHealthBy(share);
}

}  // namespace Skills
