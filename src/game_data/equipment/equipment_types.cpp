/*
 * Maps a slot to the group it is sold in and, through that group, to its screen tab, so that a new
 * slot needs its case in one switch only. A number that is no slot gives Undefined as group but
 * throws as tab.
 */
#include "game_data/equipment/equipment_types.h"

EquipmentCombinedType EquipmentUtils::GetEquipmentCombinedType(EquipmentType type) {
  switch (type) {
    case EquipmentType::Weapon:
      return EquipmentCombinedType::Weapon;
    case EquipmentType::Helmet:
    case EquipmentType::ChestArmor:
    case EquipmentType::Pant:
      return EquipmentCombinedType::Armor;
    case EquipmentType::Ring:
    case EquipmentType::Amulet:
      return EquipmentCombinedType::Accessory;
  }
  return EquipmentCombinedType::Undefined;
}

EquipmentCategory EnumExtension::ToEquipmentCategory(EquipmentType type) {
  switch (EquipmentUtils::GetEquipmentCombinedType(type)) {
    case EquipmentCombinedType::Weapon:
      return EquipmentCategory::Weapon;
    case EquipmentCombinedType::Armor:
      return EquipmentCategory::Armor;
    case EquipmentCombinedType::Accessory:
      return EquipmentCategory::Accessory;
    // Leaves the switch for the throw below.
    case EquipmentCombinedType::Undefined:
      break;
  }
  throw Engine::Exception(fmt::format("Unfinifed {}", static_cast<int>(type)));
}
