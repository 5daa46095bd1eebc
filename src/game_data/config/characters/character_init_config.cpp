/*
 * Reads what new heroes start with and finds it by group. The table has the file's own keys, so
 * OnMapValue builds an index by groupId that points into it; until then GetCharacterInitInfo finds
 * nothing.
 */
#include "game_data/config/characters/character_init_config.h"

#include "game_data/equipment/generation/random_equipment_with_enhance.h"

namespace JsonConfig::Model {

void CharacterInitInfo::Members(Engine::MemberList& members) {
  members("groupId", groupId);
  members("blood", blood);
  members("soul", soul);
  SlotValues::Members(members);
  members("equipments", equipments);
}

int CharacterInitInfo::GetRandomEquipmentId(EquipmentType equipmentType) const {
  const int* const id = Find(equipmentType);
  return id == nullptr ? -1 : *id;
}

std::vector<RandomEquipmentWithEnhance> CharacterInitInfo::GetRandomEquipmentWithEnhances() const {
  // Builds one item from each text, in the order of the file; no texts give an empty list.
  return {equipments.begin(), equipments.end()};
}

void CharacterInitConfig::Members(Engine::MemberList& members) { members("config", config); }

void CharacterInitConfig::OnMapValue(const std::string&) {
  // try_emplace keeps the first row of a group and passes over later ones with the same groupId.
  for (const auto& [key, info] : config) groupIdToInfo.try_emplace(info.groupId, &info);
}

const CharacterInitInfo* CharacterInitConfig::GetCharacterInitInfo(int groupId) const {
  const auto found = groupIdToInfo.find(groupId);
  return found == groupIdToInfo.end() ? nullptr : found->second;
}

}  // namespace JsonConfig::Model
