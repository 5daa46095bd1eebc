/*
 * Lists the category and minor id that pick the enemy's skill, after the base fields, and parses
 * the category on each request.
 */
#include "skills/config/actions/cast_enemy_skill_action.h"

#include "engine/json/member_list.h"

namespace Skills {

void CastEnemySkillAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("skillCategory", skillCategory);
  members("skillSubId", skillSubId);
}

SkillCategory CastEnemySkillAction::ShowSkillCategory() const {
  return ParseEnum<SkillCategory>(skillCategory);
}

}  // namespace Skills
