#pragma once

#include "entity_world/entities/entity.h"
#include "skills/binding/skill_component.h"
#include "skills/framework/skill_casting_requirement.h"

// What a cast of that skill needs; none when the fighter has gone or can always cast it.
inline const Skills::SkillCastingRequirement* FindCastingRequirement(const Engine::Ref<Entity>& fighter,
                                                                     const SkillId& skillId) {
  const auto* const skills = fighter ? fighter->GetComponent<Skills::SkillComponent>() : nullptr;
  return skills == nullptr ? nullptr : skills->Character().FindSkillCastingRequirement(skillId);
}
