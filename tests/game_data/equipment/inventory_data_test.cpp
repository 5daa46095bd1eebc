/*
 * Checks the inventory's save format and how it hands out collect ids and places. A new item gets
 * the id above the highest one, and the list follows the places, which need not be in the order of
 * the ids. A place freed by RemoveEquipment is filled again before the list grows. The save text
 * is compared character by character, so renaming or reordering a member fails here.
 */
#include "game_data/equipment/inventory_data.h"

#include <gmock/gmock.h>

#include "engine/json/json.h"

using testing::ElementsAre;

namespace {

std::vector<int> Ids(const InventoryData& inventory) {
  std::vector<int> ids;
  for (const auto& item : inventory.GetAllEquipmentCollectDatas()) ids.push_back(item->CollectId());
  return ids;
}

}  // namespace

TEST(InventoryDataTest, TheSaveFileHasAnItemWithItsDerivedMembersFirst) {
  InventoryData inventory;
  // In the text Value is cut to 1.0 while value keeps 1.25, so the excess survives saving and
  // reading.
  const Stat overRolled(StatType::Def, 1.25f);
  const auto item = inventory.AddEquipment(
      {EquipmentType::Helmet, Rarity::Rare, Grade::Two, {StatType::Hp, 0.5f}, {overRolled}, 4});
  item->SetEnhanceLevel(2);

  // An item holds this description twice, once for each spelling of EquipmentConfigId.
  const std::string description = R"({"VisualId":4,"equipmentType":1,"rarity":4,"grade":2,)"
                                  R"("mainStat":{"Value":0.5,"statType":5,"value":0.5},)"
                                  R"("bonusStats":[{"Value":1.0,"statType":3,"value":1.25}],"visualId":4})";
  const std::string text =
      R"({"equipmentCollectDatas":{"e_1":{"CollectId":1,"CollectType":0,"EquipmentConfigId":)" + description +
      R"(,"EnhanceLevel":2,"collectId":1,"equipmentConfigId":)" + description + R"(,"enhanceLevel":2}}})";
  EXPECT_EQ(Engine::WriteJson(inventory, Engine::JsonFormat::Save), text);
  EXPECT_EQ(item->EquipmentConfigId().ToString(), description);

  const auto read = Engine::ReadJson<InventoryData>(text);
  EXPECT_EQ(Engine::WriteJson(read, Engine::JsonFormat::Save), text);
}

TEST(InventoryDataTest, MembersThatASaveFileLacksHaveTheirDefaults) {
  const auto inventory = Engine::ReadJson<InventoryData>(
      R"({"equipmentCollectDatas":{"e_3":{"CollectId":9,"collectId":3},"e_4":null}})");
  // collectId counts and the derived CollectId of 9 is ignored. The null entry is dropped.
  EXPECT_THAT(Ids(inventory), ElementsAre(3));
  const auto item = inventory.GetEquipment({3});
  EXPECT_EQ(item->EnhanceLevel(), 0);
  EXPECT_EQ(item->EquipmentConfigId().visualId, 1);
  EXPECT_TRUE(item->EquipmentConfigId().bonusStats.empty());
}

TEST(InventoryDataTest, NewItemsGetTheIdAboveTheHighestAndTheLastFreedPlace) {
  InventoryData inventory;
  for (int i = 0; i < 5; ++i) inventory.AddEquipment({});
  // The shared pointer keeps the item alive for the second removal, which must change nothing.
  const auto second = inventory.GetEquipment({2});
  inventory.RemoveEquipment(*second);
  inventory.RemoveEquipment(*second);
  inventory.RemoveEquipment(*inventory.GetEquipment({4}));
  EXPECT_EQ(inventory.GetEquipment({2}), nullptr);

  for (int i = 0; i < 3; ++i) inventory.AddEquipment({});
  // The highest id was 5, so the new ones are 6, 7 and 8. Item 6 takes the place of 4, which was
  // freed last, 7 that of 2, and 8 goes to the end.
  EXPECT_THAT(Ids(inventory), ElementsAre(1, 7, 3, 6, 5, 8));

  // This leaves 7 as the highest id, so 8 is given out again.
  inventory.RemoveEquipment(*inventory.GetEquipment({8}));
  EXPECT_EQ(inventory.AddEquipment({})->CollectId(), 8);
}

TEST(InventoryDataTest, ANewItemNeverReplacesAnOwnedOne) {
  // Above the largest int there is no id left, so the lowest free one is taken: 1, or 2 when 1 and
  // 3 are owned. In the last case 3 + 1 = 4 is free as an id, but the key e_4 is in use, so 5
  // follows.
  const std::tuple<std::string, int> cases[] = {
      {R"("e_2147483647":{"collectId":2147483647})", 1},
      {R"("e_2147483647":{"collectId":2147483647},"e_1":{"collectId":1},"e_3":{"collectId":3})", 2},
      {R"("e_4":{"collectId":3},"e_-7":{"collectId":-7})", 5},
  };
  for (const auto& [items, newId] : cases) {
    auto inventory = Engine::ReadJson<InventoryData>(R"({"equipmentCollectDatas":{)" + items + "}}");
    // Counted before adding, because an item that took over a used key would leave the number
    // unchanged.
    const std::size_t owned = Ids(inventory).size();
    EXPECT_EQ(inventory.AddEquipment({})->CollectId(), newId) << items;
    EXPECT_EQ(Ids(inventory).size(), owned + 1) << items;
  }
}
