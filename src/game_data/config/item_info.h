#pragma once

#include <optional>
#include <vector>

#include "foundation/text/enum_names.h"
#include "game_data/equipment/equipment_config_id.h"

enum class ItemType { Undefinied, Equipment, Blood, Soul, RandomEquipment };

template <>
inline constexpr std::pair<ItemType, std::string_view> ENUM_NAMES<ItemType>[] = {
    {ItemType::Undefinied, "Undefinied"},
    {ItemType::Equipment, "Equipment"},
    {ItemType::Blood, "Blood"},
    {ItemType::Soul, "Soul"},
    {ItemType::RandomEquipment, "RandomEquipment"},
};

// One thing that the player is given.
struct ItemInfo {
  ItemInfo() = default;
  ItemInfo(ItemType type, int amount, int times) : itemType(type), value(amount), quantity(times) {}

  ItemInfo& SetInfo(ItemType type, int amount, int times);
  // Makes it that item, once.
  ItemInfo& SetEquipment(EquipmentConfigId item);

  ItemType itemType = ItemType::Undefinied;
  std::optional<EquipmentConfigId> equipmentConfigId;  // random equipment has one once it is drawn
  int value = -1;     // how much Blood or Soul; for random equipment the id by which it is drawn
  int quantity = -1;  // how many times it is given
};

namespace MiscExtension {

ItemInfo ToItemInfo(const EquipmentConfigId& item);
std::vector<ItemInfo> ToItemInfos(const std::vector<EquipmentConfigId>& items);

}  // namespace MiscExtension
