#pragma once

#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "support/application_test.h"

// Rules in which the main stat of a Common or Rare item of grade One is a thousand times its roll, and a
// bonus stat the roll itself.
class EquipmentTest : public ApplicationTest {
 protected:
  EquipmentTest();

  static EquipmentConfigId Item(EquipmentType type, float mainStat, std::vector<Stat> bonusStats = {},
                                Rarity rarity = Rarity::Common);

  ConfigManager configs;
};
