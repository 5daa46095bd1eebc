/*
 * Supplies small equipment rules whose results can be worked out by hand. The constructor parses
 * four JSON texts into configs and registers them, so code under test finds its rules there as it
 * would in the game. Item builds an item directly, without any roll, in the same scale as these
 * rules.
 */
#include "support/equipment_test.h"

#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/config/read_config.h"

using namespace JsonConfig::Model;

namespace {

// A range of 0 to 1000 turns a roll of 0.25 into a main stat of 250, and a range of 0 to 1 leaves
// a bonus roll as it is. A Common item gets 0 to 3 bonus stats, a Rare one exactly 2.
constexpr const char* GENERATION = R"({
  "mainStatTypes": {
    "1": {"equipmentType": "Weapon", "mainStatType": "Atk"},
    "2": {"equipmentType": "Helmet", "mainStatType": "Def"}
  },
  "mainStatValues": {
    "1": {"rarity": "Common", "grade": 1, "weapon": [0, 1000], "helmet": [0, 1000], "ring": [0, 1000]},
    "2": {"rarity": "Rare", "grade": 1, "weapon": [0, 1000], "helmet": [0, 1000], "ring": [0, 1000]}
  },
  "bonusStatTypeAvailables": {
    "1": {"statType": "AtkScale", "weapon": 1},
    "2": {"statType": "Atk", "weapon": 1, "helmet": 1},
    "3": {"statType": "Hp", "weapon": 1}
  },
  "bonusStatQuantities": {
    "1": {"rarity": "Common", "grade": 1, "quantityMin": 0, "quantityMax": 3},
    "2": {"rarity": "Rare", "grade": 1, "quantityMin": 2, "quantityMax": 2}
  },
  "bonusStatValues": {
    "1": {"statType": "AtkScale", "common": [0, 1], "rare": [0, 1]},
    "2": {"statType": "Atk", "common": [0, 1], "rare": [0, 1]}
  }
})";

// Limits are within easy reach: a helmet or ring is at its maximum after 3 levels, a weapon after
// 10. Only Common items of grade 1 have a price base.
constexpr const char* ENHANCING = R"({
  "equipmentConstants": {
    "1": {"equipmentType": "Weapon", "mainStatPrice": 3, "sellPriceHandicap": 4, "enhancedScale": 3, "maxEnhanceLevel": 10},
    "2": {"equipmentType": "Helmet", "mainStatPrice": 1, "sellPriceHandicap": 1, "enhancedScale": 2, "maxEnhanceLevel": 3},
    "3": {"equipmentType": "Ring", "mainStatPrice": 1, "sellPriceHandicap": 1, "enhancedScale": 2, "maxEnhanceLevel": 3}
  },
  "priceBases": {"1": {"rarity": "Common", "grade": 1, "weapon": 550, "helmet": 100}}
})";

// Chest 7 names only grade, rarities and types for which GENERATION has entries, so that whatever
// comes out of it can be rolled. Keep the two in step.
constexpr const char* RANDOM_EQUIPMENT = R"({
  "chest": {
    "1": {"id": 7, "grades": ["One=1"], "rarities": ["Common=3", "Rare=1"], "types": ["Weapon=2", "Helmet=0"]}
  }
})";

// Both visuals fit a weapon of either rarity, so there is a choice to be made between 4 and 9.
constexpr const char* VISUALS = R"({
  "weaponAvailables": {
    "1": {"equipmentType": "Weapon", "visualId": 4, "minRarity": "Common", "maxRarity": "Rare"},
    "2": {"equipmentType": "Weapon", "visualId": 9, "minRarity": "Common", "maxRarity": "Rare"}
  }
})";

}  // namespace

EquipmentTest::EquipmentTest() {
  configs.Register(ReadConfig<EquipmentGenerationConfig>(GENERATION));
  configs.Register(ReadConfig<EnhanceEquipmentConfig>(ENHANCING));
  configs.Register(ReadConfig<RandomEquipmentConfig>(RANDOM_EQUIPMENT));
  configs.Register(ReadConfig<EquipmentVisualConfig>(VISUALS));
}

EquipmentConfigId EquipmentTest::Item(EquipmentType type, float mainStat, std::vector<Stat> bonusStats,
                                      Rarity rarity) {
  // The main stat is given as a player would read it and stored as its roll: 250 becomes 0.25.
  // Bonus stats are passed on unscaled, since there the value is the roll.
  return {type, rarity, Grade::One, {StatType::Atk, mainStat / 1000}, std::move(bonusStats)};
}
