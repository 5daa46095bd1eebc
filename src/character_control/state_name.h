#pragma once

#include <string_view>

// What a fighter's state machine can say that it is doing. Data and behaviour trees compare these texts.
namespace HeroStateMachines::StateName {

inline constexpr std::string_view SPAWN = "Spawn";
inline constexpr std::string_view IDLE = "Idle";
inline constexpr std::string_view RUN = "Run";
inline constexpr std::string_view DASH = "Dash";
inline constexpr std::string_view JUMP_FALL = "JumpFall";  // a jump, to its end on the ground
inline constexpr std::string_view FALL = "Fall";           // without a jump
inline constexpr std::string_view DASH_ATTACK_1 = "DashAttack1";
inline constexpr std::string_view BACKWARD_DASH_ATTACK_1 = "BackwardDashAttack1";
inline constexpr std::string_view JUMP_ATTACK_1 = "JumpAttack1";
inline constexpr std::string_view JUMP_ATTACK_2 = "JumpAttack2";
inline constexpr std::string_view JUMP_ATTACK_3 = "JumpAttack3";
inline constexpr std::string_view COMBO_ATTACK_1 = "ComboAttack1";
inline constexpr std::string_view COMBO_ATTACK_2 = "ComboAttack2";
inline constexpr std::string_view COMBO_ATTACK_3 = "ComboAttack3";
inline constexpr std::string_view COMBO_ATTACK_4 = "ComboAttack4";
inline constexpr std::string_view COMBO_ATTACK_5 = "ComboAttack5";
inline constexpr std::string_view SKILL = "Skill";
inline constexpr std::string_view MODIFIER = "Modifier";  // staggered, stunned, thrown into the air …
inline constexpr std::string_view DIE = "Die";

}  // namespace HeroStateMachines::StateName
