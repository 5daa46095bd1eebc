/*
 * Asks the equipment tables about enhancement limits and prices, about random equipment, and about
 * how an item looks on a character, and also reads the "name=number" rates that random equipment
 * uses. Some faults throw and others are only logged, so the fixtures rest on ApplicationTest.
 * TakeLog empties the log as it returns it; each check therefore sees the lines since the last
 * one.
 */
#include <gmock/gmock.h>

#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/config/read_config.h"
#include "support/application_test.h"

namespace {

using namespace JsonConfig::Model;
using enum EquipmentType;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

struct EquipmentConfigTest : ApplicationTest {};

TEST_F(EquipmentConfigTest, OnePriceRowServesAllSlots) {
  const auto config = ReadConfig<EnhanceEquipmentConfig>(R"({
    "equipmentConstants": {"z": {"equipmentType": "Ring", "maxEnhanceLevel": 5},
                           "a": {"equipmentType": "Ring", "maxEnhanceLevel": 9}},
    "priceBases": {"a": {"rarity": "Rare", "grade": 2, "weapon": 1, "chestArmor": 2, "helmet": 3, "pant": 4,
                         "ring": 5, "amulet": 6}}
  })");
  // Two rows for Ring are allowed here, and the first in the text, "z", counts.
  EXPECT_EQ(config->GetEquipmentConstantConfig(Ring)->maxEnhanceLevel, 5);
  EXPECT_EQ(config->GetEquipmentConstantConfig(Pant), nullptr);

  std::vector<int> prices;
  for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
    // The type takes part twice: once to find the row, together with rarity and grade, and once to
    // pick the column for the slot.
    prices.push_back(config->GetEquipmentPriceBase(type, Rarity::Rare, Grade::Two)->GetPriceBase(type));
  }
  // The slots come in enum order, with the helmet before the chest armor. The JSON has them the
  // other way round, hence 1, 3, 2.
  EXPECT_THAT(prices, ElementsAre(1, 3, 2, 4, 5, 6));
  EXPECT_EQ(config->GetEquipmentPriceBase(Ring, Rarity::Rare, Grade::One), nullptr);
  // The check stops at the first slot without constants. Ring is the one slot that has them, so
  // Weapon is named.
  EXPECT_THAT([&] { config->ValidateError(); },
              ThrowsMessage<Engine::Exception>("Not found config for equipment type: Weapon"));
}

TEST_F(EquipmentConfigTest, TwoPricesForOneItemAreRefused) {
  const std::string twice = R"({"priceBases": {"a": {"rarity": "Rare", "grade": 2},
                                               "b": {"rarity": "Rare", "grade": 2}}})";
  // One row sets the price for all slots, so the second row clashes at the first slot already.
  // Unlike two rows of constants, this throws while reading.
  EXPECT_THAT([&] { ReadConfig<EnhanceEquipmentConfig>(twice); },
              ThrowsMessage<Engine::Exception>("Duplicate config for Weapon Rare Two"));
}

TEST_F(EquipmentConfigTest, RatesAreNamesWithNumbers) {
  using StringExtension::ToRates;
  // A third part is ignored, so "Ring=5=7" counts as 5. Weapon may occur twice: the total is 30 +
  // 5 + 20 = 55, and ToDict adds its two rates up to 50.
  const auto rates = ToRates<EquipmentType>({"Weapon=30", "Ring=5=7", "Weapon=20"});
  EXPECT_EQ(MiscExtension::TotalRate(rates), 55);
  EXPECT_TRUE(MiscExtension::HasDuplicate(rates));
  EXPECT_THAT(MiscExtension::ToDict(rates), ElementsAre(std::pair(Weapon, 50), std::pair(Ring, 5)));
  // In turn: no number, wrong case, a leading space, an empty number and a fraction.
  for (const std::string text : {"Ring", "ring=5", " Ring=5", "Ring=", "Ring=5.5"}) {
    EXPECT_THROW(ToRates<EquipmentType>({text}), Engine::Exception) << text;
  }
}

TEST_F(EquipmentConfigTest, AnIdOfRandomEquipmentCountsOnce) {
  const auto config = ReadConfig<RandomEquipmentConfig>(R"({
    "chest": {"a": {"id": 7, "visualCategory": "chest"},
              "b": {"id": 8, "types": ["Ring=0"], "rarities": ["Rare=1", "Rare=2"], "grades": ["One=1"]}},
    "test": {"a": {"id": 7, "visualCategory": "test", "types": ["Ring=1"], "rarities": ["Rare=1"],
                   "grades": ["One=1"]}}
  })");
  EXPECT_THAT(TakeLog(), ElementsAre("error: Duplicate id 7"));
  // Of two rows with the same id, the later one answers, here the one under "test".
  EXPECT_EQ(config->FindRandomEquipmentInfo(7)->visualCategory, "test");
  EXPECT_EQ(config->FindRandomEquipmentInfo(9), nullptr);

  // The check logs its findings and goes on, so both faults of id 8 are told. The "chest" row of
  // id 7 has no types at all, yet is not mentioned, since the other row has taken its place.
  config->CheckError();
  EXPECT_THAT(TakeLog(), ElementsAre("error: Equipment id 8 has type rate = 0",
                                     "error: Equipment id 8 duplicate rarity "));
}

struct EquipmentVisualConfigTest : ApplicationTest {
  // Visual 2 is in both lists with different ranges of rarity: cosmetic for Common, regular for
  // Magic to Rare. Visual 3 is cosmetic and goes from Common to Magic.
  std::shared_ptr<EquipmentVisualConfig> config = ReadConfig<EquipmentVisualConfig>(R"({
    "defaults": {"Weapon": {"path": "Fist", "visualFolderParent": {"character11": "Hero"}}},
    "cosmeticWeaponAvailables": {
      "a": {"equipmentType": "Weapon", "visualId": 2, "minRarity": "Common", "maxRarity": "Common",
            "visualCategory": ["Feast"], "visualFolderParent": {"character41": "Hats"}},
      "b": {"equipmentType": "Weapon", "visualId": 3, "minRarity": "Common", "maxRarity": "Magic",
            "visualCategory": ["Feast"]}},
    "weaponAvailables": {
      "a": {"equipmentType": "Weapon", "visualId": 2, "minRarity": "Magic", "maxRarity": "Rare",
            "visualMagicPath": "Axe", "visualFolderParent": {"character11": "Axes", "character31": "Hats"}}}
  })");
};

TEST_F(EquipmentVisualConfigTest, ListsWhatARarityMayShow) {
  using enum Rarity;
  const auto idsFor = [&](Rarity rarity) { return config->GetListEquipmentVisualVailables(Weapon, rarity); };
  EXPECT_THAT(idsFor(Common), ElementsAre(2, 3));
  // Both ends of a range belong to it, and so does what lies between. Uncommon is inside the range
  // of visual 3 but falls into the gap between the two ranges of visual 2.
  EXPECT_THAT(idsFor(Uncommon), ElementsAre(3));
  EXPECT_THAT(idsFor(Magic), ElementsAre(2, 3));
  EXPECT_THAT(idsFor(Rare), ElementsAre(2));
  EXPECT_THAT(idsFor(Legendary), IsEmpty());

  // Visuals 2 and 3 are both in Feast and end at Common and at Magic; the higher end is the
  // answer.
  EXPECT_EQ(config->GetMaxRarityOfItem(Weapon, "Feast"), Magic);
  EXPECT_EQ(config->GetMaxRarityOfItem(Ring, "Feast"), std::nullopt);
  EXPECT_EQ(config->GetAllEquipmentVisualAvailableInfos(Weapon).size(), 1u);
  // One matching folder of a row is enough, whichever character it is for. The regular rows come
  // before the cosmetic ones, although the JSON has them the other way round.
  EXPECT_THAT(config->GetAllEquipmentVisualHasFolderParent("Hats"),
              ElementsAre(config->weaponAvailables.Find("a"), config->cosmeticWeaponAvailables.Find("a")));
}

TEST_F(EquipmentVisualConfigTest, FindsTheModelForACharacter) {
  const CharacterId hero("1_1");
  // The id is in both lists, and the regular row is the one found.
  const auto& axe = config->GetEquipmentVisualInfo(Weapon, 2);
  EXPECT_EQ(axe.GetVisualPath(hero, Rarity::Magic), "Axes/Axe");
  // Without a path for the rarity the result is empty, not the folder alone.
  EXPECT_EQ(axe.GetVisualPath(hero, Rarity::Rare), "");
  // There is no entry for 3_2, so the one of 3_1, the same group, serves.
  EXPECT_EQ(axe.GetFolderParent(CharacterId("3_2")), "Hats");
  EXPECT_EQ(config->GetEquipmentDefaultVisualInfo(Weapon).GetVisualPath(hero), "Hero/Fist");
  EXPECT_THAT(TakeLog(), IsEmpty());

  // Group 2 has no entry at all. The folder becomes the word "null" and the fault is logged, but
  // nothing is thrown.
  EXPECT_EQ(axe.GetVisualPath(CharacterId("2_2"), Rarity::Magic), "null/Axe");
  EXPECT_THAT(TakeLog(), ElementsAre("error: Not found config for character :2 2"));

  const auto& unknown = config->GetEquipmentVisualInfo(Ring, 2);
  EXPECT_EQ(unknown.GetIcon(hero) + unknown.GetLocalizeName(hero), "");
  // C++ doesn't fix which side of the + above is evaluated first, so the two lines may come in
  // either order.
  EXPECT_THAT(TakeLog(), testing::UnorderedElementsAre("error: icon null", "error: localizeName null"));
}

}  // namespace
