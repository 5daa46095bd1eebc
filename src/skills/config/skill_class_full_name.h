#pragma once

#include <string>
#include <string_view>

namespace Skills {

// Skill files name their class shortly.
namespace SkillClassFullName {

inline constexpr std::string_view NAME_SPACE = "Zevo.Combat.Skills";

inline constexpr std::string_view SKILL = "Skill";
inline constexpr std::string_view DEFAULT_SKILL = "DefaultSkill";
inline constexpr std::string_view MOVE_SKILL = "MoveSkill";
inline constexpr std::string_view JUMP_SKILL = "JumpSkill";
inline constexpr std::string_view DIE_SKILL = "DieSkill";
inline constexpr std::string_view EXPLOSIVE_DIE_SKILL = "ExplosiveDieSkill";
inline constexpr std::string_view RESURRECTION_SKILL = "ResurrectionSkill";
inline constexpr std::string_view POWER_UP_RUNE_SKILL = "PowerUpRuneSkill";
inline constexpr std::string_view BLOOD_PARTICLE_SKILL = "BloodParticleSkill";

// "DefaultSkill" gives "Zevo.Combat.Skills.DefaultSkill". Those that aren't listed here belong to a group of
// characters: "Character5007Skill2" gives "Zevo.Combat.Skills.Character5007.Character5007Skill2". Fails for a
// name that says no group.
std::string ObtainFrom(std::string_view skillClassName);

}  // namespace SkillClassFullName

}  // namespace Skills
