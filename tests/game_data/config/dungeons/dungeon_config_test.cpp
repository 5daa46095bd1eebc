/*
 * Covers dungeon ids as text, as numbers and as saved JSON, the step from one dungeon to the next,
 * and the tables that are asked by map and node. Ids and tables are built in memory. Finding the
 * next dungeon also needs a ConfigManager, because the end of the world map is a value in
 * GameConfigConstant, so that config is registered first. The last test follows an ItemInfo as it
 * turns into equipment.
 */
#include "game_data/config/dungeons/dungeon_config.h"

#include <gmock/gmock.h>

#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/config/item_info.h"
#include "game_data/config/read_config.h"

namespace {

using namespace JsonConfig::Model;
using testing::ThrowsMessage;

TEST(DungeonId, IsWrittenAndReadAsText) {
  const DungeonId built(4, 1, Difficulty::Normal);
  EXPECT_EQ(built.ToString(), "4_1_Normal");
  EXPECT_EQ(MiscExtension::ToIntValue(built), 152);

  // The text is kept as it was given, with the leading zero and the surplus part, while the
  // numbers are read from it as 4 and 10.
  const DungeonId parsed("04_10_Normal_x");
  EXPECT_EQ(parsed.ToString(), "04_10_Normal_x");
  EXPECT_EQ(parsed.MapId(), 4);
  EXPECT_EQ(parsed.NodeId(), 10);
  // In turn: empty, no difficulty, a map that is no number, and a difficulty in the wrong case.
  for (const std::string text : {"", "4_1", "a_1_Normal", "4_1_normal"}) {
    EXPECT_THROW(DungeonId{text}, Engine::Exception) << text;
  }
}

TEST(DungeonId, KeepsItsFormInTheSaveFile) {
  // The numbers are saved twice, under two spellings, next to the text and the int value. The
  // strings are compared whole, so the order of the members counts too.
  const std::string saved = R"({"MapId":4,"NodeId":1,"Difficulty":0,"mapId":4,"nodeId":1,"difficulty":0,)"
                            R"("stringValue":"4_1_Normal","intValue":152})";
  EXPECT_EQ(Engine::WriteJson(DungeonId("4_1_Normal"), Engine::JsonFormat::Save), saved);
  EXPECT_EQ(Engine::WriteJson(Engine::ReadJson<DungeonId>(saved), Engine::JsonFormat::Save), saved);
}

TEST(DungeonId, FollowsTheWorldMapToItsEnd) {
  ConfigManager manager;
  manager.Register(ReadConfig<GameConfigConstant>(R"({"constant": {"highestMapPlayable": "5_2_Normal"}})"));
  const auto next = [&](const std::string& id) {
    const auto found = MiscExtension::GetNextDungeonId(DungeonId(id), manager);
    return found ? found->ToString() : "none";
  };
  EXPECT_EQ(next("4_9_Normal"), "4_10_Normal");
  // Node 10 is the last of a map, so the next step leads to node 1 of the following map.
  EXPECT_EQ(next("4_10_Normal"), "5_1_Normal");
  EXPECT_EQ(next("5_1_Normal"), "5_2_Normal");
  // 5_3 would lie beyond the highest playable dungeon, 5_2.
  EXPECT_EQ(next("5_2_Normal"), "none");

  const DungeonId last(4, 10, Difficulty::Normal);
  const DungeonId first(5, 1, Difficulty::Normal);
  // The map weighs more than the node: 4_10 is below 5_1 although 10 is more than 1.
  EXPECT_TRUE(MiscExtension::IsSmallerThan(last, first));
  EXPECT_FALSE(MiscExtension::IsBiggerThan(last, first));
  // Both comparisons are true for equal ids, whatever their names suggest.
  EXPECT_TRUE(MiscExtension::IsSmallerThan(last, last) && MiscExtension::IsBiggerThan(last, last));

  // As a damaged save file can have them.
  EXPECT_TRUE(MiscExtension::IsBiggerThan(DungeonId("2000000000_1_Normal"), last));
  // These numbers are the largest a 32-bit int can hold, so adding one to the node here, or to the
  // map in the next line, would overflow.
  EXPECT_EQ(next("1_2147483647_Normal"), "none");
  EXPECT_EQ(next("2147483647_10_Normal"), "none");
}

TEST(DungeonConfig, AMissingNodeIsNamed) {
  const DungeonConfig config;
  EXPECT_THAT([&] { config.FindNode(4, 3); },
              ThrowsMessage<Engine::Exception>("Cannot find dungeon of map 4 node order 3"));
}

TEST(DungeonFirstTimeRewardConfig, TheFirstRowOfANodeDecides) {
  const auto config = ReadConfig<DungeonFirstTimeRewardConfig>(R"({"rewards": {
    "z": {"mapId": 4, "nodeId": 1, "rewardType": "Soul", "value": 20, "quantity": 1},
    "a": {"mapId": 4, "nodeId": 1, "rewardType": "Gold", "value": 99, "quantity": 1},
    "none": {"mapId": 4, "nodeId": 2, "rewardType": "Soul", "value": 20, "quantity": 0},
    "late": {"mapId": 4, "nodeId": 2, "rewardType": "Soul", "value": 20, "quantity": 1}
  }})");
  const ItemInfo reward = config->GetFirstTimeReward(DungeonId("4_1_Normal"))->ItemInfo();
  EXPECT_EQ(reward.itemType, ItemType::Soul);
  EXPECT_EQ(reward.value, 20);
  // The first row of node 2 has quantity 0, which means no reward. The search ends there and does
  // not go on to "late".
  EXPECT_EQ(config->GetFirstTimeReward(DungeonId("4_2_Normal")), nullptr);
  EXPECT_EQ(config->GetFirstTimeReward(DungeonId("4_3_Normal")), nullptr);

  EXPECT_THROW(config->Validate(), Engine::ArgumentException);  // Gold doesn't count, but is wrong
  // Here the wrong name is in the row that counts for its node, so reading fails at once. Gold
  // stood in a second row, which reading let pass and Validate found.
  EXPECT_THROW(ReadConfig<DungeonFirstTimeRewardConfig>(R"({"rewards": {"a": {"rewardType": "soul"}}})"),
               Engine::ArgumentException);
}

TEST(ItemInfo, BecomesAnItem) {
  EquipmentConfigId item;
  item.visualId = 7;
  // Setting the equipment changes the type and brings the quantity from 3 down to 1, but leaves
  // the value at 50.
  const ItemInfo info = ItemInfo(ItemType::Blood, 50, 3).SetEquipment(item);
  EXPECT_EQ(info.itemType, ItemType::Equipment);
  EXPECT_EQ(info.equipmentConfigId->visualId, 7);
  EXPECT_EQ(info.value, 50);
  EXPECT_EQ(info.quantity, 1);
}

}  // namespace
