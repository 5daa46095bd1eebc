#include "game_data/profile/character_stats.h"

CombineStat& CombineStat::operator+=(const CombineStat& other) {
  baseFlat += other.baseFlat;
  bonusFlat += other.bonusFlat;
  bonusScale += other.bonusScale;
  return *this;
}

BasicStat& BasicStat::operator+=(const BasicStat& other) {
  value += other.value;
  return *this;
}

CharacterStats& CharacterStats::operator+=(const CharacterStats& other) {
  Attack += other.Attack;
  Def += other.Def;
  Hp += other.Hp;
  DamageReductionScale += other.DamageReductionScale;
  CriticalDamageScale += other.CriticalDamageScale;
  CriticalChanceScale += other.CriticalChanceScale;
  CriticalDmgResistScale += other.CriticalDmgResistScale;
  CDReductionScale += other.CDReductionScale;
  DamageUpScale += other.DamageUpScale;
  PvEDamageScale += other.PvEDamageScale;
  PvPDamageScale += other.PvPDamageScale;
  PvEResistScale += other.PvEResistScale;
  PvPResistScale += other.PvPResistScale;
  SkillScale += other.SkillScale;
  SkillResistScale += other.SkillResistScale;
  PiercingScale += other.PiercingScale;
  PiercingFlat += other.PiercingFlat;
  AetherCapacity += other.AetherCapacity;
  HealingAmplifyScale += other.HealingAmplifyScale;
  PotionHealingUp += other.PotionHealingUp;
  PowerUpDropRate += other.PowerUpDropRate;
  ItemDropRate += other.ItemDropRate;
  ExpBonus += other.ExpBonus;
  BloodShardBonus += other.BloodShardBonus;
  return *this;

}  // namespace EntrySystem
