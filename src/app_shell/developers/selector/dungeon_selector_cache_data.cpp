/*
 * Holds a chosen hero with his equipment by slot and builds a playable character from it. The hero
 * gets items of his own, so what happens to them in a run doesn't come back into this data.
 */
#include "app_shell/developers/selector/dungeon_selector_cache_data.h"

#include "engine/json/member_list.h"
#include "foundation/time/time_utils.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"

std::shared_ptr<EquipmentCollectData> DungeonSelectorCacheData::GetEquipment(EquipmentType type) const {
  const auto* const found = EquipmentCollectDatas.Find(EnumText(type));
  // A slot that was never filled and one that was emptied both give null.
  return found == nullptr ? nullptr : *found;
}

void DungeonSelectorCacheData::EquipEquipment(std::shared_ptr<EquipmentCollectData> item) {
  // The item's own type picks the slot, and what was there is replaced. std::move is just a cast
  // here; the pointer is emptied inside the assignment, after the key was read from it. The item
  // mustn't be null.
  EquipmentCollectDatas[EnumText(item->EquipmentConfigId().equipmentType)] = std::move(item);
}

void DungeonSelectorCacheData::UnEquipEquipment(EquipmentType type) {
  // The key stays, with null behind it; a slot that isn't in the map doesn't get one.
  if (auto* const found = EquipmentCollectDatas.Find(EnumText(type))) *found = nullptr;
}

std::shared_ptr<MainCharacterData> DungeonSelectorCacheData::GenerateMainCharacter(
    const ConfigManager& configManager) const {
  auto hero = std::make_shared<MainCharacterData>(groupId, subId, TimeUtils::CurrentTimeInSecond(),
                                                  std::make_shared<WorldMapData>(configManager));
  hero->SetLevel(static_cast<float>(level));
  for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) {
    const auto item = GetEquipment(slot);
    if (item == nullptr) continue;
    const auto own = hero->InventoryData().AddEquipment(item->EquipmentConfigId());
    // AddEquipment was given just the config id, so the level has to be carried over separately.
    own->SetEnhanceLevel(item->EnhanceLevel());
    // Lying in the inventory isn't enough: the item is put on in the Pve preset, and in no other.
    hero->PresetData(Preset::Pve).EquipEquipment(*own);
  }
  return hero;
}

// The names are keys of the stored data; a renamed one no longer matches what was kept before.
void DungeonSelectorCacheData::Members(Engine::MemberList& members) {
  members("groupId", groupId);
  members("subId", subId);
  members("level", level);
  members("map", map);
  members("node", node);
  members("EquipmentCollectDatas", EquipmentCollectDatas);
}
