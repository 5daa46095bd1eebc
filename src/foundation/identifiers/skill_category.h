/*
 * Defines the categories of skills, the broader families they belong to, and the names of both as
 * text. ShowParentSkillCategory leads from a category to its family, and SkillId builds the
 * category's name into its own text.
 */
#pragma once

#include "foundation/text/enum_names.h"

// The kinds of skills. Data files hold these numbers.
enum class SkillCategory {
  // The numbers follow from the order: Undefined is 0, AirAttack 1 and GuardBreak 19. A new
  // category belongs at the end, since one put in between would shift those after it and change
  // what stored numbers mean.
  Undefined,
  AirAttack,
  DashAttack,
  DashBackwardAttack,
  NormalAttack,
  AirDash,
  Dash,
  DashBackward,
  Jump,
  SuperJump,
  Move,
  MoveBackward,
  Spawn,
  Skill,
  FinishMove,
  Resurrect,
  Healing,
  Passive,
  Die,
  GuardBreak,
};

// Renaming an entry changes the text of skill ids. A name can't contain an underscore, because
// SkillId accepts a text only with exactly two.
template <>
inline constexpr std::pair<SkillCategory, std::string_view> ENUM_NAMES<SkillCategory>[] = {
    {SkillCategory::Undefined, "Undefined"},
    {SkillCategory::AirAttack, "AirAttack"},
    {SkillCategory::DashAttack, "DashAttack"},
    {SkillCategory::DashBackwardAttack, "DashBackwardAttack"},
    {SkillCategory::NormalAttack, "NormalAttack"},
    {SkillCategory::AirDash, "AirDash"},
    {SkillCategory::Dash, "Dash"},
    {SkillCategory::DashBackward, "DashBackward"},
    {SkillCategory::Jump, "Jump"},
    {SkillCategory::SuperJump, "SuperJump"},
    {SkillCategory::Move, "Move"},
    {SkillCategory::MoveBackward, "MoveBackward"},
    {SkillCategory::Spawn, "Spawn"},
    {SkillCategory::Skill, "Skill"},
    {SkillCategory::FinishMove, "FinishMove"},
    {SkillCategory::Resurrect, "Resurrect"},
    {SkillCategory::Healing, "Healing"},
    {SkillCategory::Passive, "Passive"},
    {SkillCategory::Die, "Die"},
    {SkillCategory::GuardBreak, "GuardBreak"},
};

// The families in which a character's loadout keeps its skills.
enum class ParentSkillCategory { Undefined, Combo, Move, Active, Passive };

template <>
inline constexpr std::pair<ParentSkillCategory, std::string_view> ENUM_NAMES<ParentSkillCategory>[] = {
    {ParentSkillCategory::Undefined, "Undefined"}, {ParentSkillCategory::Combo, "Combo"},
    {ParentSkillCategory::Move, "Move"},           {ParentSkillCategory::Active, "Active"},
    {ParentSkillCategory::Passive, "Passive"},
};

namespace SkillCategoryMethods {

ParentSkillCategory ShowParentSkillCategory(SkillCategory category);

}  // namespace SkillCategoryMethods
