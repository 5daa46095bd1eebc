/*
 * Drives the world map by taps, from choosing a node to a run and back again. The fixture writes
 * progress straight into the hero's data and then opens the map through its signal, so the order
 * matters: what is to be seen has to be set before ShowMap(). The tests use chapters 4 and 5 and
 * read the nodes, the info box and the arrows between chapters.
 */
#include <gmock/gmock.h>

#include "engine/ui/pictures/sprite.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/progress/world_map_utils.h"
#include "meta_screens/world_map/show_world_map_popup_signal.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::IsEmpty;

class WorldMapScreenTest : public RunTest {
 protected:
  void ShowMap() {
    Bound<ShowWorldMapPopupSignal>()->Dispatch(
        {ShowWorldMapType::HighestNode, false, Bound<Engine::InjectionBinder>()});
    RunFrames(3);
  }
  // Gives one star to each node of chapters 4 and 5 at normal difficulty, which opens them for
  // tapping.
  static void ReachAllNodes() {
    WorldMapData& progress = Hero()->WorldMapData();
    for (const int map : {4, 5}) {
      for (int node = 1; node <= WorldMapUtils::NUM_OF_NODE_IN_MAP; ++node)
        progress.GetNodeProgress({map, node, Difficulty::Normal}).SetNodeStatus(NodeStatus::OneStar);
    }
  }
  void TapOnNode(int node) { TapOn("nodes" + std::to_string(node), "objectClick"); }
  static std::string Value(std::string_view row) { return Text(row, "value"); }
};

TEST_F(WorldMapScreenTest, LeadsByTapsIntoARunAndIsThereAgainAfterIt) {
  ShowMap();
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOnNode(1);
  EXPECT_EQ(Text("lb_title"), WorldMapUtils::GetChapterName(4) + "-1");
  for (const auto* const row :
       {"battleTime", "comboCount", "dmgTaken", "deathCount", "tryCount", "totalTime"}) {
    // A node that was never tried has no records, so its rows show N/A rather than zeros.
    EXPECT_EQ(Value(row), "N/A") << row;
  }
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOn("btn_start");
  WaitForRun();

  TapOn("btn_pause");
  WaitUntil([] { return IsShown("PausePopup"); });
  RunFrames(2);
  TapOn("btn_exit");
  // The map comes back by itself after the run is left. The loading screen must be gone too, or
  // the next tap would be too early.
  WaitUntil([] { return IsShown("WorldMapPopup") && !IsShown("LoadingScreen"); });
  RunFrames(3);
  TapOnNode(1);
  // A run that is left from the pause still counts as a try.
  EXPECT_EQ(Value("tryCount"), "1");
}

// Adds nothing to the fixture but gives its test a suite name of its own, by which it can be
// filtered.
class ShippedWorldMapTest : public WorldMapScreenTest {};

TEST_F(ShippedWorldMapTest, HasAPictureForEveryNodeThatTheHeroCanReach) {
  ReachAllNodes();
  // One node of chapter 5 is locked again, so the chapter holds locked and reached nodes at once.
  // The map opens there, and btn_left then leads to chapter 4.
  Hero()->WorldMapData().GetNodeProgress({5, 1, Difficulty::Normal}).SetNodeStatus(NodeStatus::Lock);
  ShowMap();
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOn("btn_left");
  EXPECT_THAT(LayoutFaults(), IsEmpty());
}

TEST_F(WorldMapScreenTest, ADoubleTapOnANodeOnlyOpensItsBox) {
  ReachAllNodes();
  ShowMap();
  for (int node = 1; node <= WorldMapUtils::NUM_OF_NODE_IN_MAP; ++node) {
    // The second tap comes when the box is already open and must not reach anything that starts
    // the run.
    for (int tap = 0; tap < 2; ++tap) TapOnNode(node);
    EXPECT_TRUE(IsShown("NodeInfoPopup")) << node;
    EXPECT_FALSE(IsShown("LoadingScreen")) << node;
    TapOn("btn_close");
  }
}

TEST_F(WorldMapScreenTest, ShowsHowFarTheHeroHasCome) {
  WorldMapData& progress = Hero()->WorldMapData();
  progress.GetNodeProgress({4, 1, Difficulty::Normal}).SetNodeStatus(NodeStatus::TwoStar);
  progress.GetNodeProgress({4, 5, Difficulty::Normal}).SetNodeStatus(NodeStatus::Unlocked);
  // Two of the values are 0 and are shown differently below: a battle time of 0 reads N/A, while a
  // combo count of 0 reads 0. The damage of 1234 gets its comma.
  progress.UpdateBestRunInfo({4, 1, Difficulty::Normal}, 0, 1234, 0);
  ShowMap();

  // Joins the sprite names of the active parts in the order of the array, so a hidden boss or lock
  // simply leaves no word.
  const auto look = [](int node) {
    std::string sprites;
    for (const auto* const part : {"stars1", "stars2", "stars3", "sp_boss", "sp_lock"}) {
      const Engine::SceneObject& object = Shown("nodes" + std::to_string(node), part);
      if (object.IsActive()) sprites += object.Require<Engine::Sprite>().spriteName + " ";
    }
    return sprites;
  };
  EXPECT_EQ(look(1), "icon_star icon_star icon_star_dark ");
  EXPECT_EQ(look(5), "icon_star_dark icon_star_dark icon_star_dark icon_boss45 ");
  // Node 8 was given no progress and is locked: its stars use an empty sprite but stay active, so
  // they still appear in the text.
  EXPECT_EQ(look(8), "empty empty empty lock ");

  // A locked node answers with a tooltip instead of its box.
  TapOnNode(8);
  EXPECT_TRUE(IsShown("TooltipPopup"));
  EXPECT_FALSE(IsShown("NodeInfoPopup"));
  TapOnNode(1);
  EXPECT_EQ(Value("battleTime") + " " + Value("comboCount") + " " + Value("dmgTaken"), "N/A 0 1,234");
  TapOn("btn_close");

  // The arrows end with the chapters: none to the left of 4 and none to the right of 5.
  EXPECT_FALSE(IsShown("btn_left"));
  TapOn("btn_right");
  EXPECT_EQ(Text("lb_chapter"), WorldMapUtils::GetChapterName(5));
  EXPECT_TRUE(IsShown("btn_left"));
  EXPECT_FALSE(IsShown("btn_right"));
  TapOn("btn_back");
  EXPECT_FALSE(IsShown("WorldMapPopup"));
}

}  // namespace
