/*
 * Adds one set of stats to another, through the EQUIPMENT_STATS table for those that items raise
 * and by name for the rest. A stat in neither place is left out of the sum.
 */
#include "game_data/profile/character_stats.h"

#include "game_data/equipment/equipment_stats.h"

CharacterStats& CharacterStats::operator+=(const CharacterStats& other) {
  for (const EquipmentStat& stat : EQUIPMENT_STATS) stat.place.raise(*this, stat.place.bonus(other));

  // What no item raises.
  Attack.baseFlat += other.Attack.baseFlat;
  Def.baseFlat += other.Def.baseFlat;
  Hp.baseFlat += other.Hp.baseFlat;
  HealingAmplifyScale.value += other.HealingAmplifyScale.value;
  PotionHealingUp.value += other.PotionHealingUp.value;
  return *this;
}
