#pragma once

#include "foundation/identifiers/skill_category.h"
#include "foundation/text/choice.h"
#include "skills/config/base_action.h"

namespace Skills {

// Makes an enemy cast one of its own skills.
struct CastEnemySkillAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CastEnemySkillAction";

  Choice<SkillCategory> skillCategory = "FinishMove";
  int skillSubId = 0;  // the skill's minor id

  CastEnemySkillAction() : BaseAction(ActionType::CastEnemySkill) {}
  void Members(Engine::MemberList& members) override;

  SkillCategory ShowSkillCategory() const;
};

}  // namespace Skills
