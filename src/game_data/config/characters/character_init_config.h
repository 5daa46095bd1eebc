#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "game_data/config/config.h"
#include "game_data/config/equipment/slot_values.h"

class RandomEquipmentWithEnhance;

namespace JsonConfig::Model {

// What a new hero starts with. Each slot has the id of the random equipment that fills it.
struct CharacterInitInfo : SlotValues<int> {
  int groupId = 0;
  int blood = 0;
  int soul = 0;
  std::vector<std::string> equipments;  // more items: "12_3" is random equipment 12, enhanced to level 3

  void Members(Engine::MemberList& members);

  // -1 for what is no slot.
  int GetRandomEquipmentId(EquipmentType equipmentType) const;
  std::vector<RandomEquipmentWithEnhance> GetRandomEquipmentWithEnhances() const;
};

class CharacterInitConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.CharacterInitConfig";

  ConfigTable<CharacterInitInfo> config;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  const CharacterInitInfo* GetCharacterInitInfo(int groupId) const;

 private:
  std::unordered_map<int, const CharacterInitInfo*> groupIdToInfo;
};

}  // namespace JsonConfig::Model
