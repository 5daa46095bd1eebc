#pragma once

// A stat that has a base, and bonuses on it.
struct CombineStat {
  float baseFlat = 0;
  float bonusFlat = 0;
  float bonusScale = 0;  // 0.1 is a tenth more of all the rest

  float GetFinalValue() const { return (baseFlat + bonusFlat) * (1 + bonusScale); }
};

// A stat that just adds up.
struct BasicStat {
  float value = 0;

  float GetFinalValue() const { return value; }
};

// What a character's kind, level and items make of it, before a fight.
struct CharacterStats {
  CombineStat Attack;
  CombineStat Def;
  CombineStat Hp;
  BasicStat DamageReductionScale;
  BasicStat CriticalDamageScale;
  BasicStat CriticalChanceScale;
  BasicStat CriticalDmgResistScale;
  BasicStat CDReductionScale;
  BasicStat DamageUpScale;
  BasicStat PvEDamageScale;
  BasicStat PvPDamageScale;
  BasicStat PvEResistScale;
  BasicStat PvPResistScale;
  BasicStat SkillScale;
  BasicStat SkillResistScale;
  BasicStat PiercingScale;
  BasicStat PiercingFlat;
  BasicStat AetherCapacity;
  BasicStat HealingAmplifyScale;
  BasicStat PotionHealingUp;
  BasicStat PowerUpDropRate;
  BasicStat ItemDropRate;
  BasicStat ExpBonus;
  BasicStat BloodShardBonus;

  CharacterStats& operator+=(const CharacterStats& other);
};
