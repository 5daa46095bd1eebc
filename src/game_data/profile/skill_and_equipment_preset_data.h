#pragma once

#include <string>

#include "foundation/collections/ordered_map.h"
#include "game_data/equipment/equipment_collect_data.h"

// What a hero wears, by the collect ids of the items. A slot holds -1 when it is empty.
class SkillAndEquipmentPresetData {
 public:
  void EquipEquipment(const EquipmentCollectData& equipment);  // in place of what the slot held
  void UnequipEquipment(EquipmentType slot);
  void UnequipEquipment(const EquipmentCollectData& equipment);  // nothing when another item is worn there

  // A slot that was never asked for is noted as empty.
  int GetEquippedEquipmentCollectId(EquipmentType slot) const;

  void Members(Engine::MemberList& members);

 private:
  mutable OrderedMap<std::string, int> equippedEquipmentData;  // by the names of the slots
};
