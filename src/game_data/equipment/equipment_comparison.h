#pragma once

#include <map>
#include <memory>
#include <vector>

#include "game_data/equipment/equipment_collect_data.h"

class ConfigManager;
class MainCharacterData;

// By how much one item's stats are above another's, for what both have.
struct EquipmentStatCompare {
  float mainStatDelta = 0;  // whole numbers
  std::map<StatType, float> bonusStatDelta;
};

namespace EquipmentUtils {

// ---- what the hero wears ----

bool IsEquipEquipment(const EquipmentCollectData& item, const MainCharacterData& hero);
// None when the slot is empty.
std::shared_ptr<EquipmentCollectData> GetEquippedEquipment(const MainCharacterData& hero, EquipmentType slot);

// ---- which item is better ----

// Everything is stronger than no item.
bool IsEquipmentStronger(const EquipmentCollectData* current, const EquipmentCollectData& target,
                         const ConfigManager& configManager);
// The best item of each slot, also where the hero already wears it.
std::vector<std::shared_ptr<EquipmentCollectData>> GetListEquipmentStrongerThanCurrentEquippedEquipment(
    const MainCharacterData& hero, const ConfigManager& configManager);

// Nothing differs when an item is missing.
EquipmentStatCompare StatComparer(const EquipmentCollectData* a, const EquipmentCollectData* b,
                                  const ConfigManager& configManager);

// ---- room for items that aren't worn; shown, but not enforced ----

constexpr int GetMaxSlotCount() { return 30; }

}  // namespace EquipmentUtils
