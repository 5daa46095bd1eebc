/*
 * Names the fields of an item's description for JSON and turns the description into text.
 */
#include "game_data/equipment/equipment_config_id.h"

#include "engine/json/json.h"

// Limits the roll when it is read; the stored number stays as it was, and Members passes on both.
float Stat::Value() const { return std::clamp(value, 0.0f, 1.0f); }

void Stat::Members(Engine::MemberList& members) {
  members.Derived("Value", Value());
  members("statType", statType);
  members("value", value);
}

void EquipmentConfigId::Members(Engine::MemberList& members) {
  members.Derived("VisualId", visualId);
  members("equipmentType", equipmentType);
  members("rarity", rarity);
  members("grade", grade);
  members("mainStat", mainStat);
  members("bonusStats", bonusStats);
  members("visualId", visualId);
}

std::string EquipmentConfigId::ToString() const { return Engine::WriteJson(*this, Engine::JsonFormat::Save); }
