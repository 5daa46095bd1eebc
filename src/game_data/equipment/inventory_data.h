#pragma once

#include <memory>
#include <string>
#include <vector>

#include "foundation/collections/ordered_map.h"
#include "game_data/equipment/equipment_collect_data.h"

// All items that a hero owns, worn or not.
class InventoryData {
 public:
  // The new item's id is one above the highest, or the lowest free one when there is none above.
  std::shared_ptr<EquipmentCollectData> AddEquipment(EquipmentConfigId item);
  void RemoveEquipment(const EquipmentCollectData& equipment);

  // None when the hero has no such item.
  std::shared_ptr<EquipmentCollectData> GetEquipment(const EquipmentCollectId& id) const;

  // In the order in which they came, but a new item takes the place of the one that went last.
  std::vector<std::shared_ptr<EquipmentCollectData>> GetAllEquipmentCollectDatas() const;

  // What the rule accepts, in the comparer's order.
  std::vector<std::shared_ptr<ICollectData>> ToList(CollectType type, const ICollectDataComparer& comparer,
                                                    const IGetCollectDataRule& rule) const;
  std::vector<std::shared_ptr<ICollectData>> GetListEquipment(const ICollectDataComparer& comparer,
                                                              const IGetCollectDataRule& rule) const;

  void Members(Engine::MemberList& members);

 private:
  int FreeCollectId() const;

  OrderedMap<std::string, std::shared_ptr<EquipmentCollectData>> equipmentCollectDatas;
};
