/*
 * Gives the names of animation clips one place in the code, so that callers use constants instead
 * of repeating texts. Single clips are plain constants, while the stages of a fall are grouped in
 * a struct, so that code can take one set and run through it without knowing which kind of fall it
 * is. The values are C strings: compare their contents, since == would compare addresses.
 */
#pragma once

namespace Skills {

// The clips that fighters' models have.
namespace AnimationName {

inline constexpr const char* SPAWN = "Spawn";
inline constexpr const char* IDLE = "Idle";
inline constexpr const char* IDLE_RELAX = "Idle_Relax";
inline constexpr const char* VICTORY = "Victory";
inline constexpr const char* TAUNT = "Taunt";
inline constexpr const char* DIE = "Die";

inline constexpr const char* MOVE = "Move";
inline constexpr const char* DASH = "Dash";
// From here on a constant and its clip can have different names: JUMP is "JumpUpper" and FALL_IDLE
// is "JumpFall2Idle". Search for the text, not the constant, when looking for a clip.
inline constexpr const char* JUMP = "JumpUpper";
inline constexpr const char* JUMP_2 = "Jump2";
inline constexpr const char* JUMP_LOOP = "Jump_Loop";
inline constexpr const char* JUMP_FALL = "JumpUpper2Fall";
inline constexpr const char* FALL_LOOP = "JumpFallLoop";
inline constexpr const char* FALL_IDLE = "JumpFall2Idle";

inline constexpr const char* ATTACK1 = "Attack1";
inline constexpr const char* ATTACK2 = "Attack2";
inline constexpr const char* ATTACK3 = "Attack3";
inline constexpr const char* ATTACK4 = "Attack4";
// The clip has no number, unlike the constant.
inline constexpr const char* DASH_ATTACK1 = "DashAttack";
inline constexpr const char* JUMP_ATTACK1 = "JumpAttack1";
inline constexpr const char* JUMP_ATTACK2 = "JumpAttack2";
inline constexpr const char* SKILL_1 = "Skill1";
inline constexpr const char* SKILL_2 = "Skill2";
inline constexpr const char* SKILL_3 = "Skill3";
inline constexpr const char* SKILL_3_Air = "Skill3_Air";
inline constexpr const char* SKILL_4 = "Skill4";
inline constexpr const char* SKILL_4_Air = "Skill4_Air";
inline constexpr const char* SKILL_5 = "Skill5";
inline constexpr const char* SKILL_5_Air = "Skill5_Air";
inline constexpr const char* SKILL_6 = "Skill6";
inline constexpr const char* SKILL_7 = "Skill7";
inline constexpr const char* TIER_1_SKILL_1 = "Tier1_Skill1";
inline constexpr const char* TIER_1_SKILL_3 = "Tier1_Skill3";

inline constexpr const char* STUN = "Stun";
inline constexpr const char* SHACKLE = "Shackle";

namespace Stagger {
inline constexpr const char* SOFT = "Stagger_Soft";
inline constexpr const char* HARD = "Stagger_Hard";
}  // namespace Stagger

// From losing one's feet to standing on them again.
struct FallClips {
  // The sets below are filled by position, so reordering these fields would silently swap clips,
  // as they share one type.
  const char* UPPER;
  // Belongs to a set and is distinct from the namespace's own FALL_LOOP, which is "JumpFallLoop".
  const char* FALL_LOOP;
  const char* FALL_TO_LIE;
  const char* LIE_LOOP;
  const char* LIE_TO_IDLE;
};

namespace Knockdown {
// Constants and clips are named differently in this group: Medium uses the "Knockdown" clips, High
// the "Launcher" ones and Far the "Blast" ones.
inline constexpr FallClips Medium{"Knockdown_Upper", "Knockdown_FallLoop", "Knockdown_Fall2Lie",
                                  "Knockdown_LieLoop", "Knockdown_Lie2Idle"};
inline constexpr FallClips High{"Launcher_Upper", "Launcher_FallLoop", "Launcher_Fall2Lie",
                                "Launcher_LieLoop", "Launcher_Lie2Idle"};
inline constexpr FallClips Far{"Blast_Upper", "Blast_FallLoop", "Blast_Fall2Lie", "Blast_LieLoop",
                               "Blast_Lie2Idle"};
}  // namespace Knockdown

// Has the same five stages but stands outside Knockdown, so it is reached as AnimationName::Trip.
inline constexpr FallClips Trip{"Trip_Upper", "Trip_FallLoop", "Trip_Fall2Lie", "Trip_LieLoop",
                                "Trip_Lie2Idle"};

}  // namespace AnimationName

}  // namespace Skills
