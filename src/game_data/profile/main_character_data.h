#pragma once

#include <memory>
#include <string>

#include "foundation/identifiers/character_id.h"
#include "game_data/equipment/inventory_data.h"
#include "game_data/profile/resource_data.h"
#include "game_data/profile/skill_and_equipment_preset_data.h"

class WorldMapData;

// The ways of play for which a hero dresses.
enum class Preset { Pve };

// All that the player's hero is and has.
class MainCharacterData {
 public:
  static constexpr std::string_view TypeName = "MainCharacterData";

  MainCharacterData() = default;  // to be read
  MainCharacterData(int group, int sub, int creationTime, std::shared_ptr<::WorldMapData> worldMap);

  // ---- who it is ----

  int GroupdId() const { return groupId; }
  int SubId() const { return subId; }
  const std::string& GetDisplayName() const { return displayName; }
  void SetDisplayName(std::string name) { displayName = std::move(name); }
  int CreateId() const { return createId; }  // from 1, among the player's heroes
  void SetCreateId(int id) { createId = id; }

  // ---- how far it has come ----

  // The fraction is the way to the next level that lies behind.
  float GetLevel() const { return level; }
  void SetLevel(float newLevel) { level = newLevel; }
  void AddLevel(float expPercent);
  int GetPlayTime() const { return playTime; }  // in seconds
  void AddPlayTime(int second);
  ::WorldMapData& WorldMapData() const;  // fails for a hero that was made without one

  // ---- what it owns ----

  // Amounts below 1 change nothing. What is consumed beyond the balance counts too: see ResourceData.
  int GetSoul() const { return soulData.Value(); }
  int GetBlood() const { return bloodData.Value(); }
  void AddSoul(int amount, AddReason reason);
  void AddBlood(int amount, AddReason reason);
  void ConsumeSoul(int amount, ConsumeReason reason);
  void ConsumeBlood(int amount, ConsumeReason reason);

  ::InventoryData& InventoryData() { return inventoryData; }
  const ::InventoryData& InventoryData() const { return inventoryData; }
  SkillAndEquipmentPresetData& PresetData(Preset) { return pvePresetData; }
  const SkillAndEquipmentPresetData& PresetData(Preset) const { return pvePresetData; }

  void Members(Engine::MemberList& members);

 private:
  float level = 1;
  int groupId = 1;
  int subId = 1;
  std::string displayName = "Guest";
  ::InventoryData inventoryData;
  SkillAndEquipmentPresetData pvePresetData;
  int createId = 1;
  ResourceData soulData;
  ResourceData bloodData;
  std::shared_ptr<::WorldMapData> worldMapData;
  int timeCreateCharacter = 0;  // as TimeUtils::CurrentTimeInSecond gives it
  int playTime = 0;
};

namespace MiscExtension {

::CharacterId CharacterId(const MainCharacterData& hero);

}  // namespace MiscExtension
