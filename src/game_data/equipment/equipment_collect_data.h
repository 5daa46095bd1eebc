#pragma once

#include <string>

#include "foundation/text/integer_extension.h"
#include "game_data/equipment/collect_data.h"
#include "game_data/equipment/equipment_config_id.h"

// An item that a hero owns.
class EquipmentCollectData final : public ICollectData {
 public:
  EquipmentCollectData() = default;  // to be read
  EquipmentCollectData(::EquipmentConfigId item, int id)
      : collectId(id), equipmentConfigId(std::move(item)) {}

  int CollectId() const override { return collectId; }  // from 1
  ::CollectType CollectType() const override { return ::CollectType::Equipment; }
  const ::EquipmentConfigId& EquipmentConfigId() const { return equipmentConfigId; }

  // From 0. Whoever raises it sees to it that it stays within the slot's limit.
  int EnhanceLevel() const { return enhanceLevel; }
  void IncreaseEnhanceLevel() { enhanceLevel = IntegerExtension::Add(enhanceLevel, 1); }
  void SetEnhanceLevel(int level) { enhanceLevel = level; }

  void Members(Engine::MemberList& members);

 private:
  int collectId = 0;
  ::EquipmentConfigId equipmentConfigId;
  int enhanceLevel = 0;
};

// A collect id as the inventory's table has it: "e_7".
struct EquipmentCollectId {
  int collectId;

  std::string CollectId() const;
};
