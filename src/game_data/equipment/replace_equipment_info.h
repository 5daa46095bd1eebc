#pragma once

#include "game_data/equipment/equipment_types.h"

// What a slot of the hero's model shows: the look of an item when enabled, else the slot's own.
struct ReplaceEquipmentInfo {
  bool enable = false;
  int visualId = 0;
  Rarity rarity{};
};
