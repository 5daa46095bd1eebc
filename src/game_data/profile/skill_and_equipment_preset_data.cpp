/*
 * Keeps what a hero wears as a map from a slot's name to the item's collect id. The item's own
 * equipment type decides its slot, so callers never name one when they equip.
 */
#include "game_data/profile/skill_and_equipment_preset_data.h"

#include "engine/json/member_list.h"

namespace {

constexpr int NOTHING_WORN = -1;

}  // namespace

void SkillAndEquipmentPresetData::EquipEquipment(const EquipmentCollectData& equipment) {
  equippedEquipmentData[EnumText(equipment.EquipmentConfigId().equipmentType)] = equipment.CollectId();
}

void SkillAndEquipmentPresetData::UnequipEquipment(EquipmentType slot) {
  // Only a slot that is already noted is changed; for one without an entry nothing is added.
  if (int* const worn = equippedEquipmentData.Find(EnumText(slot))) *worn = NOTHING_WORN;
}

void SkillAndEquipmentPresetData::UnequipEquipment(const EquipmentCollectData& equipment) {
  const EquipmentType slot = equipment.EquipmentConfigId().equipmentType;
  if (GetEquippedEquipmentCollectId(slot) == equipment.CollectId()) UnequipEquipment(slot);
}

int SkillAndEquipmentPresetData::GetEquippedEquipmentCollectId(EquipmentType slot) const {
  // After the Add the slot has an entry, so the result of Find can be dereferenced. It counts on
  // Add leaving an existing entry alone, and it writes to the map although the method is const.
  equippedEquipmentData.Add(EnumText(slot), NOTHING_WORN);
  return *equippedEquipmentData.Find(EnumText(slot));
}

void SkillAndEquipmentPresetData::Members(Engine::MemberList& members) {
  members("equippedEquipmentData", equippedEquipmentData);
}
