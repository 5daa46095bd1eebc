/*
 * Names an item's fields for reading and writing, the capitalised ones being derived from the same
 * values, and builds the text key of a collect id.
 */
#include "game_data/equipment/equipment_collect_data.h"

#include "engine/json/member_list.h"

void EquipmentCollectData::Members(Engine::MemberList& members) {
  members.Derived("CollectId", collectId);
  members.Derived("CollectType", CollectType());
  members.Derived("EquipmentConfigId", equipmentConfigId);
  members.Derived("EnhanceLevel", enhanceLevel);
  members("collectId", collectId);
  members("equipmentConfigId", equipmentConfigId);
  members("enhanceLevel", enhanceLevel);
}

std::string EquipmentCollectId::CollectId() const { return fmt::format("e_{}", collectId); }
