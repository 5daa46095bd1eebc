/*
 * Checks the tables that decide the stats of generated equipment: which main stat a slot has,
 * which bonus stats it may get and how many, and the range each value is rolled from. Reading a
 * text also looks for duplicate rows, some of which are logged and some refused. The Find methods
 * then give a row or throw, and GetStat turns a roll from 0 to 1 into a value of the row's range.
 * CheckError looks for gaps and bad ranges in the whole config.
 */
#include "game_data/config/equipment/equipment_generation_config.h"

#include <gmock/gmock.h>

#include "game_data/config/read_config.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using namespace JsonConfig::Model;
using enum EquipmentType;
using enum StatType;
using testing::ElementsAre;
using testing::ThrowsMessage;

struct EquipmentGenerationConfigTest : ApplicationTest {
  static auto Read(const std::string& text) { return ReadConfig<EquipmentGenerationConfig>(text); }
};

TEST_F(EquipmentGenerationConfigTest, OfEqualRowsTheFirstCounts) {
  const auto config = Read(R"({
    "mainStatTypes": {"z": {"equipmentType": "Weapon", "mainStatType": "Atk"},
                      "a": {"equipmentType": "Weapon", "mainStatType": "AtkScale"}},
    "mainStatValues": {"z": {"rarity": "Rare", "grade": 2, "ring": [1, 2]},
                       "a": {"rarity": "Rare", "grade": 2, "ring": [8, 9]}},
    "bonusStatTypeAvailables": {"z": {"statType": "Hp", "ring": 5, "amulet": 1},
                                "y": {"statType": "Def"},
                                "b": {"statType": "Atk", "ring": 1},
                                "a": {"statType": "Hp", "ring": 1}},
    "bonusStatValues": {"z": {"statType": "Hp", "rare": [1, 2]}, "a": {"statType": "Hp", "rare": [8, 9]}}
  })");
  const std::vector<std::string> log = TakeLog();
  // One line for the main stat type, one for Hp on Ring, six for the slots of the doubled main
  // stat row and six for the rarities of the doubled bonus row: 1 + 1 + 6 + 6 = 14. The main stat
  // lines thus begin at 2 and the bonus lines at 8.
  ASSERT_EQ(log.size(), 14u);
  EXPECT_EQ(log[0], "error: Duplicate equipment type Weapon");
  EXPECT_EQ(log[1], "error: Duplicate stat available Hp for equipment Ring");
  EXPECT_EQ(log[2], "error: Duplicate config main stat value for Weapon Rare Two");
  EXPECT_EQ(log[8], "error: Duplicate config bonus stat value for Common Hp");

  EXPECT_EQ(config->FindMainStatType(Weapon), Atk);
  // The range is [1, 2] from row "z". Roll 0 gives its lower end, and roll 1 in the next line the
  // upper end.
  EXPECT_EQ(config->FindMainStatValue(Ring, Rarity::Rare, Grade::Two).GetStat(Ring, 0), 1);
  EXPECT_EQ(config->FindBonusStatValue(Hp, Rarity::Rare).GetStat(Rarity::Rare, 1), 2);
  // Hp is listed once in spite of its two rows. Def has no rate for a slot, so it is in none of
  // these lists.
  EXPECT_THAT(config->FindStatTypeAvailables(Ring), ElementsAre(Hp, Atk));
  EXPECT_THAT(config->FindStatTypeAvailables(Amulet), ElementsAre(Hp));
  EXPECT_THAT(config->ListStatTypeAvailables(), ElementsAre(Hp, Atk));

  // A name that is never needed can't fail.
  const auto unread = Read(R"({
    "mainStatTypes": {"a": {"equipmentType": "Ring", "mainStatType": "Hp"},
                      "b": {"equipmentType": "Ring", "mainStatType": "Luck"}},
    "bonusStatTypeAvailables": {"a": {"statType": "Luck"}}
  })");
  EXPECT_EQ(unread->FindMainStatType(Ring), Hp);
  EXPECT_TRUE(unread->ListStatTypeAvailables().empty());
  // The single line is about the second row for Ring, which is reported as a duplicate without its
  // stat name being read.
  EXPECT_EQ(TakeLog().size(), 1u);

  const std::string twice = R"({"bonusStatQuantities": {"a": {"rarity": "Rare", "grade": 2},
                                                        "b": {"rarity": "Rare", "grade": 2}}})";
  // Doubled quantities end the reading with an exception, where the doubled rows above were logged
  // and the first kept.
  EXPECT_THAT([&] { Read(twice); },
              ThrowsMessage<Engine::Exception>("Duplicate bonus stat quantity for Rare grade Two"));
}

TEST_F(EquipmentGenerationConfigTest, ARollRunsThroughTheRange) {
  MainStatValue row;
  row.weapon = {10, 20};
  EXPECT_EQ(row.GetStat(Weapon, 0), 10);
  // A quarter of the way from 10 to 20: 10 + 0.25 * 10 = 12.5.
  EXPECT_EQ(row.GetStat(Weapon, 0.25f), 12.5f);
  EXPECT_EQ(row.GetStat(Weapon, 1), 20);
  row.weapon = {0.1, 0.7};
  // EXPECT_EQ allows no tolerance, so the upper end has to come out as exactly 0.7f, with no
  // rounding error from the arithmetic.
  EXPECT_EQ(row.GetStat(Weapon, 1), 0.7f);
  row.weapon = {5};
  EXPECT_THROW(row.GetStat(Weapon, 0), std::exception);
  // 6 is one past the last slot and has no name, so the message shows the number.
  EXPECT_THAT([&] { row.GetStat(EquipmentType{6}, 0); },
              ThrowsMessage<Engine::Exception>("Not found config main stat value for 6"));
}

TEST_F(EquipmentGenerationConfigTest, ChecksTheRangeOfEveryStat) {
  auto config = Read("{}");
  int row = 0;
  // Gives "0", "1" and so on from one counter for all tables, so no row overwrites another.
  const auto key = [&row] { return fmt::format("{}", row++); };
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) {
    config->mainStatTypes[key()] = {std::string(typeName), "Hp"};
  }
  for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
    for (int grade = 1; grade <= 3; ++grade) {
      config->bonusStatQuantities[key()] = {std::string(rarityName), grade, 0, 1};
      config->mainStatValues[key()] = {
          {{1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}}, std::string(rarityName), grade};
    }
  }
  config->bonusStatTypeAvailables["Hp"] = {{1, 1, 1, 1, 1, 1}, "Hp"};
  config->bonusStatValues["Hp"] = {"Hp", {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}, {1, 2}};
  // The rows were put in by hand after the reading, so the config has to take them up in this step
  // before it is checked.
  config->OnMapValue("");
  EXPECT_NO_THROW(config->CheckError());

  // Puts one wrong range in place, notes the complaint and restores the right one, so that each
  // case has a single fault. The range is changed inside the config itself, which is why
  // CheckError sees it without another OnMapValue.
  const auto failureWith = [&](StatRange& range, const StatRange& wrong) {
    const StatRange right = std::exchange(range, wrong);
    const std::string message = MessageOf([&] { config->CheckError(); });
    range = right;
    return message;
  };
  // The rows keep the order in which they were added, so the first is Common One. Sorted by key it
  // would not be: "11", the row of Common Three, comes before "7" as text.
  StatRange& ring = config->mainStatValues.begin()->second.ring;
  EXPECT_EQ(failureWith(ring, {5}), "Main Stat value of Ring Common One array length different 2");
  EXPECT_EQ(failureWith(ring, {}), "Main Stat value of Ring Common One is null or empty");
  EXPECT_EQ(failureWith(config->bonusStatValues["Hp"].magic, {2, 1}),
            "Bonus Stat value of Hp Magic min value bigger than max value");
}

TEST_F(EquipmentGenerationConfigTest, SaysWhatIsMissing) {
  const auto config = Read("{}");
  // Reading an empty config succeeds; the gaps show when something is looked up. CheckError ends
  // at the first one it meets, the main stat of Weapon.
  const std::vector<std::pair<std::function<void()>, std::string>> cases{
      {[&] { config->FindMainStatType(Pant); }, "Not found main stat for equipment type Pant"},
      {[&] { config->FindStatTypeAvailables(Pant); }, "Not found list stat avaiable for Pant"},
      {[&] { config->FindMainStatValue(Pant, Rarity::Rare, Grade::One); },
       "Not found config main stat value for Pant Rare One"},
      {[&] { config->FindBonusStatQuantity(Rarity::Rare, Grade::One); },
       "Not found bonus stat quantity for Rare One"},
      {[&] { config->FindBonusStatValue(Hp, Rarity::Rare); },
       "Not found config bonus stat value for Rare Hp"},
      {[&] { config->CheckError(); }, "Not found main stat for equipment type Weapon"}};
  for (const auto& [find, message] : cases) EXPECT_THAT(find, ThrowsMessage<Engine::Exception>(message));
}

}  // namespace
