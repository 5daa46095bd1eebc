/*
 * Finds a stat's row by searching, since the rows don't stand in enum order.
 */
#include "game_data/equipment/equipment_stats.h"

const EquipmentStat& EquipmentStat::Of(StatType type) {
  for (const EquipmentStat& stat : EQUIPMENT_STATS) {
    if (stat.type == type) return stat;
  }
  throw Engine::ArgumentException(fmt::format("No stat has the number {}", static_cast<int>(type)));
}
