#pragma once

#include <memory>
#include <string>

#include "foundation/collections/ordered_map.h"
#include "foundation/identifiers/character_id.h"
#include "game_data/equipment/equipment_collect_data.h"

class ConfigManager;
class MainCharacterData;

// What a developer has chosen for his runs. The device keeps it.
class DungeonSelectorCacheData {
 public:
  int groupId = 1;
  int subId = 1;
  int level = 1;
  int map = 4;
  int node = 1;
  // By the names of their slots; none in one that was emptied.
  OrderedMap<std::string, std::shared_ptr<EquipmentCollectData>> EquipmentCollectDatas;

  ::CharacterId CharacterId() const { return {groupId, subId}; }

  std::shared_ptr<EquipmentCollectData> GetEquipment(EquipmentType type) const;
  void EquipEquipment(std::shared_ptr<EquipmentCollectData> item);
  void UnEquipEquipment(EquipmentType type);

  // A new hero each time, who is nobody's profile.
  std::shared_ptr<MainCharacterData> GenerateMainCharacter(const ConfigManager& configManager) const;

  void Members(Engine::MemberList& members);
};
