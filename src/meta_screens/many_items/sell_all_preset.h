#pragma once

#include <vector>

#include "engine/json/member_list.h"
#include "game_data/equipment/equipment_types.h"

// Which items the player sells at once: those that are of one of the types and of one of the rarities.
struct SellAllPreset {
  std::vector<EquipmentCombinedType> combinedTypes;
  std::vector<Rarity> Rarities;

  void Members(Engine::MemberList& members) {
    members("combinedTypes", combinedTypes);
    members("Rarities", Rarities);
  }
};
