/*
 * Fills an ItemInfo from a type with its numbers or from one piece of equipment, and wraps lists
 * of equipment in their order.
 */
#include "game_data/config/item_info.h"

ItemInfo& ItemInfo::SetInfo(ItemType type, int amount, int times) {
  itemType = type;
  value = amount;
  quantity = times;
  return *this;
}

ItemInfo& ItemInfo::SetEquipment(EquipmentConfigId item) {
  itemType = ItemType::Equipment;
  // value keeps what it had, which is -1 in a fresh ItemInfo.
  equipmentConfigId = std::move(item);
  quantity = 1;
  return *this;
}

ItemInfo MiscExtension::ToItemInfo(const EquipmentConfigId& item) { return ItemInfo().SetEquipment(item); }

std::vector<ItemInfo> MiscExtension::ToItemInfos(const std::vector<EquipmentConfigId>& items) {
  std::vector<ItemInfo> infos;
  for (const EquipmentConfigId& item : items) infos.push_back(ToItemInfo(item));
  return infos;
}
