/*
 * Defines the kinds of modifiers twice, as running ones and as those that data can name, and ties
 * the two together by number. One table, MODIFIER_KINDS, says for each running kind how it treats
 * the character's state and what it is called. Both ENUM_NAMES lists are computed from that table
 * at compile time, so names are written in one place. A new kind needs an enumerator and a row;
 * one that data can name also needs the same number in the second enum and a name for data.
 */
#pragma once

#include <algorithm>
#include <array>

#include "foundation/text/enum_names.h"

namespace Modifiers {

// The kinds of running modifiers. The number is the rank: of two that compete for a character's state the
// higher one wins. The positive ones are those that do; their numbers are those of the states.
enum class ModifierType {
  // From here to MovementSpeed each number from -56 to -1 is taken, so a further negative kind has
  // to go below -56.
  IkAnimation = -56,
  StunBreak = -55,
  MovementSpeed2 = -54,
  Scale = -53,
  WeakArmor = -52,
  SuperArmor = -51,
  ColliderConfig = -50,
  Dash = -49,
  Invisible = -48,
  Stats = -47,
  HitboxTransform = -46,
  DamageOverTime = -45,
  PlayAnimation = -44,
  PauseAnimation = -43,
  PauseMovement = -42,
  PlayImpactVfx = -41,
  CameraFxShake = -40,
  Vibrate = -39,
  AdvancedFrame = -38,
  LockFrame = -37,
  DamageImmune = -36,
  CcImmune = -35,
  DarkArcane = -34,
  DisableJump = -33,
  WildHowl = -32,
  Bleed = -31,
  Bless = -30,
  Warcry = -29,
  ActiveSkillCooldown = -28,
  ArenaRuneHaste = -27,
  ArenaRuneHealth = -26,
  ArenaRuneArcane = -25,
  ArenaRuneAttack = -24,
  SkillCritRate = -23,
  SkillCritDamage = -22,
  Shock = -21,
  ColdBurn = -20,
  Cursed = -19,
  Scream = -18,
  KnockdownWeight = -17,
  KnockbackWeight = -16,
  DamageBlock = -15,
  InstantHp = -14,
  MagicResistOverride = -13,
  DefOverride = -12,
  MaxHpOverride = -11,
  AttackOverride = -10,
  CritRateOverride = -9,
  CritDamageOverride = -8,
  ReduceDamagePercentage = -7,
  ReduceDamageByDistance = -6,
  Healing = -5,
  Burn = -4,
  Def = -3,
  Attack = -2,
  MovementSpeed = -1,
  // From here on there are gaps. The order alone decides who wins, but the numbers can't be moved
  // freely, since they are also those of the states.
  Stagger = 5,
  Stun = 10,
  Trip = 12,
  Launcher = 13,
  Blast = 14,
  Knockdown = 16,
  Shackle = 40,
  Ragdoll = 50,
  Vanish = 70,
  // The highest number, yet its row in the table says LeavesState, so as a debuff it does not
  // compete.
  Immune = 80,
};

namespace ModifierTypeMethods {

// Makes ranks comparable as plain numbers, since a scoped enum does not convert by itself: Stun
// gives 10 and Stagger 5, so Stun wins.
constexpr int Rank(ModifierType type) { return static_cast<int>(type); }

}  // namespace ModifierTypeMethods

}  // namespace Modifiers

// The kinds that data can name. A running modifier of the same number comes of each.
namespace ModifierConfigs {

enum class ModifierType {
  IkAnimation = -56,
  StunBreak = -55,
  MovementSpeed2 = -54,
  Scale = -53,
  WeakArmor = -52,
  SuperArmor = -51,
  ColliderConfig = -50,
  Dash = -49,
  Invisible = -48,
  Stats = -47,
  HitboxTransform = -46,
  DamageOverTime = -45,
  PlayAnimation = -44,
  PauseAnimation = -43,
  PauseMovement = -42,
  PlayImpactVfx = -41,
  CameraFxShake = -40,
  Vibrate = -39,
  // The one whose name differs from that of its running kind, AdvancedFrame; the shared -38 is
  // what links them.
  AdvancedFrameToSelf = -38,
  LockFrame = -37,
  // The numbers between, -36 to -18, belong to running kinds that data can't name.
  KnockdownWeight = -17,
  KnockbackWeight = -16,
  Healing = -5,
  MovementSpeed = -1,
  Stagger = 5,
  Stun = 10,
  Trip = 12,
  Launcher = 13,
  Blast = 14,
  Knockdown = 16,
  Shackle = 40,
  Ragdoll = 50,
  Vanish = 70,
  Immune = 80,
};

}  // namespace ModifierConfigs

namespace Modifiers {

// What one that is no buff does to the character's state.
enum class AsDebuff {
  // A negative number is no hindrance here, as in the row of Stats, -47.
  LeavesState,
  CompetesForState  // by its number: with a negative one it can never win, and so does nothing
};

// All that there is to say of a kind.
struct ModifierKind {
  ModifierType type;
  AsDebuff asDebuff;
  std::string_view name;
  // Being empty is what keeps a row out of the second ENUM_NAMES list, so it must not be filled
  // for a kind that only runs.
  std::string_view nameInData = {};  // none for what data can't name
};

// Each running kind has one row, in the order of the enum. An enumerator added without a row would
// have no entry in ENUM_NAMES.
inline constexpr auto MODIFIER_KINDS = [] {
  using enum ModifierType;
  using enum AsDebuff;
  // The rows are counted by to_array, so a new one needs no size to be changed here or in the
  // lists below.
  return std::to_array<ModifierKind>({
      {IkAnimation, CompetesForState, "IkAnimation", "IkAnimation"},
      {StunBreak, LeavesState, "StunBreak", "StunBreak"},
      {MovementSpeed2, LeavesState, "MovementSpeed2", "MovementSpeed2"},
      {Scale, LeavesState, "Scale", "Scale"},
      {WeakArmor, LeavesState, "WeakArmor", "WeakArmor"},
      {SuperArmor, LeavesState, "SuperArmor", "SuperArmor"},
      {ColliderConfig, LeavesState, "ColliderConfig", "ColliderConfig"},
      {Dash, LeavesState, "Dash", "Dash"},
      {Invisible, LeavesState, "Invisible", "Invisible"},
      {Stats, LeavesState, "Stats", "Stats"},
      {HitboxTransform, LeavesState, "HitboxTransform", "HitboxTransform"},
      {DamageOverTime, LeavesState, "DamageOverTime", "DamageOverTime"},
      {PlayAnimation, LeavesState, "PlayAnimation", "PlayAnimation"},
      {PauseAnimation, LeavesState, "PauseAnimation", "PauseAnimation"},
      {PauseMovement, LeavesState, "PauseMovement", "PauseMovement"},
      {PlayImpactVfx, CompetesForState, "PlayImpactVfx", "PlayImpactVfx"},
      {CameraFxShake, CompetesForState, "CameraFxShake", "CameraFxShake"},
      {Vibrate, LeavesState, "Vibrate", "Vibrate"},
      {AdvancedFrame, LeavesState, "AdvancedFrame", "AdvancedFrameToSelf"},
      {LockFrame, LeavesState, "LockFrame", "LockFrame"},
      {DamageImmune, CompetesForState, "DamageImmune"},
      {CcImmune, CompetesForState, "CcImmune"},
      {DarkArcane, CompetesForState, "DarkArcane"},
      {DisableJump, CompetesForState, "DisableJump"},
      {WildHowl, LeavesState, "WildHowl"},
      {Bleed, LeavesState, "Bleed"},
      {Bless, LeavesState, "Bless"},
      {Warcry, LeavesState, "Warcry"},
      {ActiveSkillCooldown, LeavesState, "ActiveSkillCooldown"},
      {ArenaRuneHaste, LeavesState, "ArenaRuneHaste"},
      {ArenaRuneHealth, LeavesState, "ArenaRuneHealth"},
      {ArenaRuneArcane, LeavesState, "ArenaRuneArcane"},
      {ArenaRuneAttack, LeavesState, "ArenaRuneAttack"},
      {SkillCritRate, LeavesState, "SkillCritRate"},
      {SkillCritDamage, LeavesState, "SkillCritDamage"},
      {Shock, LeavesState, "Shock"},
      {ColdBurn, LeavesState, "ColdBurn"},
      {Cursed, LeavesState, "Cursed"},
      {Scream, LeavesState, "Scream"},
      {KnockdownWeight, LeavesState, "KnockdownWeight", "KnockdownWeight"},
      {KnockbackWeight, LeavesState, "KnockbackWeight", "KnockbackWeight"},
      {DamageBlock, CompetesForState, "DamageBlock"},
      {InstantHp, CompetesForState, "InstantHp"},
      {MagicResistOverride, LeavesState, "MagicResistOverride"},
      {DefOverride, LeavesState, "DefOverride"},
      {MaxHpOverride, LeavesState, "MaxHpOverride"},
      {AttackOverride, LeavesState, "AttackOverride"},
      {CritRateOverride, LeavesState, "CritRateOverride"},
      {CritDamageOverride, LeavesState, "CritDamageOverride"},
      {ReduceDamagePercentage, CompetesForState, "ReduceDamagePercentage"},
      {ReduceDamageByDistance, LeavesState, "ReduceDamageByDistance"},
      {Healing, LeavesState, "Healing", "Healing"},
      {Burn, LeavesState, "Burn"},
      {Def, LeavesState, "Def"},
      {Attack, LeavesState, "Attack"},
      {MovementSpeed, LeavesState, "MovementSpeed", "MovementSpeed"},
      {Stagger, CompetesForState, "Stagger", "Stagger"},
      {Stun, CompetesForState, "Stun", "Stun"},
      {Trip, CompetesForState, "Trip", "Trip"},
      {Launcher, CompetesForState, "Launcher", "Launcher"},
      {Blast, CompetesForState, "Blast", "Blast"},
      {Knockdown, CompetesForState, "Knockdown", "Knockdown"},
      {Shackle, CompetesForState, "Shackle", "Shackle"},
      {Ragdoll, CompetesForState, "Ragdoll", "Ragdoll"},
      {Vanish, CompetesForState, "Vanish", "Vanish"},
      {Immune, LeavesState, "Immune", "Immune"},
  });
}();

}  // namespace Modifiers

template <>
inline constexpr auto ENUM_NAMES<Modifiers::ModifierType> = [] {
  std::array<std::pair<Modifiers::ModifierType, std::string_view>, Modifiers::MODIFIER_KINDS.size()> names;
  // Takes every row, whether data can name it or not, and keeps the order of the table.
  std::ranges::transform(Modifiers::MODIFIER_KINDS, names.begin(),
                         [](const Modifiers::ModifierKind& kind) { return std::pair(kind.type, kind.name); });
  return names;
}();

template <>
inline constexpr auto ENUM_NAMES<ModifierConfigs::ModifierType> = [] {
  constexpr auto isInData = [](const Modifiers::ModifierKind& kind) { return !kind.nameInData.empty(); };
  // Has to be known at compile time, since it is the size of the array: 34 of the 66 rows have a
  // name for data.
  constexpr auto count = std::ranges::count_if(Modifiers::MODIFIER_KINDS, isInData);
  std::array<std::pair<ModifierConfigs::ModifierType, std::string_view>, count> names;
  auto name = names.begin();
  for (const Modifiers::ModifierKind& kind : Modifiers::MODIFIER_KINDS) {
    // Converted by number, so both enums must agree: AdvancedFrame, -38, becomes
    // AdvancedFrameToSelf. A number changed in just one of them would put the name on another kind
    // or on a value that is no enumerator. The same test gave the count, so the writes stop
    // exactly at the end of the array.
    if (isInData(kind)) *name++ = {static_cast<ModifierConfigs::ModifierType>(kind.type), kind.nameInData};
  }
  return names;
}();
