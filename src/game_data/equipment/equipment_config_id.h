#pragma once

#include <string>
#include <vector>

#include "game_data/equipment/equipment_stats.h"
#include "game_data/equipment/equipment_types.h"

namespace Engine {
class MemberList;
}

// One stat of an item. It keeps the roll from 0 to 1, not what that is worth: the configuration decides
// anew each time.
class Stat {
 public:
  Stat() = default;  // to be read
  Stat(::StatType type, float roll) : statType(type), value(roll) {}

  ::StatType StatType() const { return statType; }
  float Value() const;  // the roll

  void Members(Engine::MemberList& members);

 private:
  ::StatType statType{};
  float value = 0;
};

// What an item is. It means the same whoever owns it, and whether anyone does.
struct EquipmentConfigId {
  EquipmentType equipmentType{};
  Rarity rarity = Rarity::Common;
  Grade grade = Grade::One;
  Stat mainStat;
  std::vector<Stat> bonusStats;
  int visualId = 1;  // its look and name, among those of its slot

  void Members(Engine::MemberList& members);

  std::string ToString() const;  // as in the save file
};
