/*
 * Checks a hero's progress on the world map: which nodes are open at the start, what a win changes
 * and what is recorded for a node. Begin() registers the first and the highest playable node and
 * makes a new hero from them. Tests then go through Win() or the map itself, and read the outcome
 * as a status or as the JSON of the save file.
 */
#include "game_data/progress/world_map_data.h"

#include <gmock/gmock.h>

#include "engine/json/json.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/config/read_config.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_utils.h"
#include "support/application_test.h"
#include "support/set_clock.h"

namespace {

DungeonId Node(int map, int node) { return {map, node, Difficulty::Normal}; }

class WorldMapTest : public ApplicationTest {
 protected:
  // The map of a new hero who may start at one node and go up to another.
  WorldMapData& Begin(const std::string& first, const std::string& last) {
    // Has to be registered before the map is made, because the map is built from this
    // configuration.
    configs.Register(ReadConfig<JsonConfig::Model::GameConfigConstant>(fmt::format(
        R"({{"constant": {{"mapUnlockWhenInit": "{}", "highestMapPlayable": "{}"}}}})", first, last)));
    // Replaces the hero of an earlier call, so a reference returned by that call is no longer
    // valid.
    hero = std::make_shared<MainCharacterData>(1, 1, 0, std::make_shared<WorldMapData>(configs));
    return hero->WorldMapData();
  }
  // Returns the status after the win, which can be higher than the stars of this run.
  NodeStatus Win(const DungeonId& node, int stars) {
    WorldMapUtils::UpdateNodeProgress(*hero, configs, node, stars);
    return Status(node);
  }
  NodeStatus Status(const DungeonId& node) {
    return hero->WorldMapData().GetNodeProgress(node).GetNodeStatus();
  }

  // Statuses by node, as the save file has them.
  std::string Statuses() {
    std::string text;
    // Reads the nodes from the JSON and not by asking the map for them, so the text shows just the
    // nodes that are really stored.
    const std::string json = Engine::WriteJson(hero->WorldMapData(), Engine::JsonFormat::Save);
    const Engine::JsonValue parsed = Engine::ParseJson(json);
    for (const Engine::JsonValue& node : parsed.Find("nodeProgresses")->Members()) {
      text += fmt::format("{}:{} ", node.Name(), node.Find("status")->Number<int>());
    }
    return text;
  }

  // 32,707 seconds are 9 hours, 5 minutes and 7 seconds, so the clock stands at 12/25/2023
  // 09:05:07, the time expected for the first clear.
  SetClock clock{Engine::DateTime(std::chrono::days(19'716) + std::chrono::seconds(32'707))};
  ConfigManager configs;
  std::shared_ptr<MainCharacterData> hero;
};

TEST_F(WorldMapTest, ANewHeroHasClearedWhatLiesBeforeTheFirstNode) {
  Begin("4_3_Normal", "5_10_Normal");
  EXPECT_EQ(Statuses(), "4_1_Normal:1 4_2_Normal:1 4_3_Normal:0 ");
  // The first node lies beyond the highest playable one, so the map ends at 4_2 with both nodes
  // cleared and none left open.
  Begin("5_2_Normal", "4_2_Normal");
  EXPECT_EQ(Statuses(), "4_1_Normal:1 4_2_Normal:1 ");
}

TEST_F(WorldMapTest, AWinRaisesTheStarsAndUnlocksTheNextNode) {
  Begin("4_9_Normal", "5_1_Normal");
  // A run without stars clears nothing: the node stays unlocked and the next one locked.
  EXPECT_EQ(Win(Node(4, 9), 0), NodeStatus::Unlocked);
  EXPECT_EQ(Status(Node(4, 10)), NodeStatus::Lock);
  EXPECT_EQ(Win(Node(4, 9), 3), NodeStatus::ThreeStar);
  EXPECT_EQ(Win(Node(4, 9), 1), NodeStatus::ThreeStar);
  EXPECT_EQ(Status(Node(4, 10)), NodeStatus::Unlocked);

  EXPECT_EQ(Win(Node(4, 10), 2), NodeStatus::TwoStar);
  // Winning an earlier node again must not set the next one back from two stars to merely
  // unlocked.
  EXPECT_EQ(Win(Node(4, 9), 3), NodeStatus::ThreeStar);
  EXPECT_EQ(Status(Node(4, 10)), NodeStatus::TwoStar);
  EXPECT_EQ(Win(Node(5, 1), 1), NodeStatus::OneStar);
  // 5_1 is the highest playable node here, so winning it opens nothing further.
  EXPECT_EQ(Status(Node(5, 2)), NodeStatus::Lock);
}

TEST_F(WorldMapTest, TheHighestNodeIsTheLastThatIsNotLocked) {
  EXPECT_EQ(WorldMapData().GetHighestNodePlayable(), nullptr);
  WorldMapData& worldMap = Begin("4_5_Normal", "5_10_Normal");
  // Asked for so that the map knows a locked node behind the open one, which the search must pass
  // over.
  worldMap.GetNodeProgress(Node(5, 1));
  // Compares addresses: the result points at the map's own entry and isn't a copy.
  EXPECT_EQ(worldMap.GetHighestNodePlayable(), &worldMap.GetNodeProgress(Node(4, 5)));
}

TEST_F(WorldMapTest, ANodeKeepsItsFirstClearItsCountsAndItsBestRun) {
  WorldMapData& worldMap = Begin("4_1_Normal", "5_10_Normal");
  NodeProgress& node = worldMap.GetNodeProgress(Node(4, 1));
  const auto text = [&] { return Engine::WriteJson(node, Engine::JsonFormat::Save); };
  EXPECT_THAT(text(), testing::HasSubstr(R"("firstTimeClear":"")"));
  // The second win happens an hour later with more stars, and the time of the first clear still
  // stands.
  for (const int stars : {1, 2}) {
    Win(Node(4, 1), stars);
    EXPECT_THAT(text(), testing::HasSubstr(R"("firstTimeClear":"12/25/2023 09:05:07")"));
    clock.Advance(std::chrono::hours(1));
  }

  worldMap.AddTryCount(Node(4, 1));
  worldMap.AddPlayTime(Node(4, 1), 42);
  worldMap.AddPlayTime(Node(4, 1), 8);
  worldMap.AddDeathCount(Node(4, 1));
  EXPECT_EQ(node.NodeCombatLogInfo().TryCount(), 1);
  EXPECT_EQ(node.NodeCombatLogInfo().TotalTime(), 50);
  EXPECT_EQ(node.NodeCombatLogInfo().DeathCount(), 1);

  // Time and damage go together: the damage is that of the fastest run, even if a slower or
  // equally fast one took less. So 120 s with 100 damage changes neither, while 80 s brings its
  // 900 along. The highest combo is kept on its own, hence 30 beside the 80 s run that had 5.
  const struct {
    std::array<int, 3> run;  // time, damage, combo
    std::array<int, 3> best;
  } cases[] = {{{90, 500, 12}, {90, 500, 12}},
               {{120, 100, 30}, {90, 500, 30}},
               {{90, 100, 30}, {90, 500, 30}},
               {{80, 900, 5}, {80, 900, 30}}};
  for (const auto& [run, best] : cases) {
    worldMap.UpdateBestRunInfo(Node(4, 1), run[0], run[1], run[2]);
    const NodeBestRunInfo& info = node.NodeBestRunInfo();
    EXPECT_EQ((std::array{info.BattleTime(), info.DamageTakenFlat(), info.ComboCount()}), best);
  }
}

}  // namespace
