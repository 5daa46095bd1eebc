/*
 * Maps each skill category to its family through one switch that names them all.
 */
#include "foundation/identifiers/skill_category.h"

ParentSkillCategory SkillCategoryMethods::ShowParentSkillCategory(SkillCategory category) {
  switch (category) {
    case SkillCategory::Undefined:
      return ParentSkillCategory::Undefined;
    case SkillCategory::AirAttack:
    case SkillCategory::DashAttack:
    case SkillCategory::DashBackwardAttack:
    case SkillCategory::NormalAttack:
      return ParentSkillCategory::Combo;
    case SkillCategory::AirDash:
    case SkillCategory::Dash:
    case SkillCategory::DashBackward:
    case SkillCategory::Jump:
    case SkillCategory::SuperJump:
    case SkillCategory::Move:
    case SkillCategory::MoveBackward:
    case SkillCategory::Spawn:
      return ParentSkillCategory::Move;
    case SkillCategory::Skill:
    case SkillCategory::FinishMove:
    case SkillCategory::Resurrect:
    case SkillCategory::Healing:
      return ParentSkillCategory::Active;
    case SkillCategory::Passive:
    case SkillCategory::Die:
    case SkillCategory::GuardBreak:
      return ParentSkillCategory::Passive;
  }
  // Reached only by a number outside the enum, such as one cast from an int. The switch has no
  // default on purpose of use: without one, compilers can warn when a new category lacks a case.
  return ParentSkillCategory::Undefined;
}
