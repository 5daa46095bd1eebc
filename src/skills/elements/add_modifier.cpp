/*
 * Builds a modifier from the action of an event and hands it to the target character. The
 * configuration and the skill go into a ModifierInfo, caster, target and place into a
 * ModifierSource, and the DamageSystem makes the modifier from both.
 */
#include "skills/elements/add_modifier.h"

#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/damage_system.h"
#include "skills/config/actions/modifier_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"

namespace Skills {

std::shared_ptr<Modifiers::Modifier> AddModifier(Skill& skill, const BaseEvent& event, Character& target) {
  // There is no projectile here, so the target's own position serves as both projectile and impact
  // position.
  const glm::vec2 place = target.Position();
  const auto info = std::make_shared<Modifiers::ModifierInfo>(
      RecordAs<ModifierAction>(event.action)->modifierConfig, skill);
  const Modifiers::ModifierSource source{.caster = skill.Caster().Entity(),
                                         .target = target.Entity(),
                                         .projectilePosition = place,
                                         .impactPosition = place,
                                         .skill = skill,
                                         .skillId = skill.ShowSkillId()};
  auto modifier = DamageSystem::Instance().CreateModifier(info, source);
  // Null is a normal result: nothing is added then, and the caller gets the null as well.
  if (modifier != nullptr) target.AddModifier(modifier);
  return modifier;
}

}  // namespace Skills
