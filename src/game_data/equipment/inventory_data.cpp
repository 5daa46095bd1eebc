/*
 * Keeps a hero's items in a map under keys made from their collect ids. Adding, finding and
 * removing must all build the key in the same way, or items are lost from sight. Null items count
 * as absent. The lists are new vectors, but share their items with the map.
 */
#include "game_data/equipment/inventory_data.h"

#include <limits>
#include <set>

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"

std::shared_ptr<EquipmentCollectData> InventoryData::AddEquipment(EquipmentConfigId item) {
  const int collectId = FreeCollectId();
  auto added = std::make_shared<EquipmentCollectData>(std::move(item), collectId);
  equipmentCollectDatas[EquipmentCollectId{collectId}.CollectId()] = added;
  return added;
}

// A save file can hold the largest id, and items under the ids of others.
int InventoryData::FreeCollectId() const {
  constexpr int LARGEST = std::numeric_limits<int>::max();
  std::set<int> taken;
  for (const auto& [key, item] : equipmentCollectDatas) {
    if (item != nullptr) taken.insert(item->CollectId());
  }
  // Ids 1, 2 and 7 give 8. If the highest is negative, say -5, numbering begins at 1. The loop
  // then skips both the items' own ids and the occupied keys, which may differ, and goes on at 1
  // after the largest int.
  int id = taken.empty() ? 1 : std::max(1, IntegerExtension::Add(*taken.rbegin(), 1));
  while (taken.contains(id) || GetEquipment({id}) != nullptr) id = id == LARGEST ? 1 : id + 1;
  return id;
}

// Only the id counts, so a copy of the item serves as well.
void InventoryData::RemoveEquipment(const EquipmentCollectData& equipment) {
  equipmentCollectDatas.Remove(EquipmentCollectId{equipment.CollectId()}.CollectId());
}

std::shared_ptr<EquipmentCollectData> InventoryData::GetEquipment(const EquipmentCollectId& id) const {
  const auto* const found = equipmentCollectDatas.Find(id.CollectId());
  return found == nullptr ? nullptr : *found;
}

std::vector<std::shared_ptr<EquipmentCollectData>> InventoryData::GetAllEquipmentCollectDatas() const {
  std::vector<std::shared_ptr<EquipmentCollectData>> items;
  items.reserve(equipmentCollectDatas.size());
  for (const auto& [key, item] : equipmentCollectDatas) {
    if (item != nullptr) items.push_back(item);  // a save file can hold null
  }
  return items;
}

std::vector<std::shared_ptr<ICollectData>> InventoryData::ToList(CollectType type,
                                                                 const ICollectDataComparer& comparer,
                                                                 const IGetCollectDataRule& rule) const {
  std::vector<std::shared_ptr<ICollectData>> list;
  if (type == CollectType::Equipment) {
    for (auto& item : GetAllEquipmentCollectDatas()) {
      // The moved pointers belong to a temporary vector, so the inventory keeps its own.
      if (rule.IsSuitableConditions(*item)) list.push_back(std::move(item));
    }
  }
  // The sort isn't stable: items that the comparer finds equal can come in any order.
  std::sort(list.begin(), list.end(),
            [&](const auto& x, const auto& y) { return comparer.Compare(*x, *y) < 0; });
  return list;
}

std::vector<std::shared_ptr<ICollectData>> InventoryData::GetListEquipment(
    const ICollectDataComparer& comparer, const IGetCollectDataRule& rule) const {
  return ToList(CollectType::Equipment, comparer, rule);
}

void InventoryData::Members(Engine::MemberList& members) {
  members("equipmentCollectDatas", equipmentCollectDatas);
}
