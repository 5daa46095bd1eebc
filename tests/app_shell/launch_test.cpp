/*
 * Plays the game from launch through the title to the main scene as a player would: it taps
 * widgets by name, lets frames run and looks at what is shown. Restarting leaves the save in
 * place, so a later launch can be checked against what an earlier one did, or against a save
 * overwritten with unreadable text. Trouble with saves is looked for in the log and in the tooltip
 * the player gets.
 */
#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "engine/localization/localization.h"
#include "engine/storage/files.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/profile/save_and_load_controller.h"
#include "support/layout.h"
#include "support/player_test.h"
#include "support/touch.h"

namespace {

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;

class LaunchTest : public PlayerTest {
 protected:
  // The assertion leaves only this helper, so the calling test goes on after a missing tooltip.
  // The text is compared in the language set at that moment.
  void ExpectTooltip(const std::string& term) {
    RunFrames(2);
    ASSERT_TRUE(IsShown("TooltipPopup")) << term;
    EXPECT_EQ(Text("TooltipPopup", "lb_text"), Engine::Localization::Current().Find(term));
    EXPECT_THAT(LayoutFaults(), IsEmpty());
  }
};

TEST_F(LaunchTest, ANewHeroIsThereAgainAtTheNextLaunchAndAlsoWhenItsFileIsBroken) {
  Launch();
  EXPECT_FALSE(IsShown("btn_newGame"));
  EnterMainScene("btn_newGame");
  EXPECT_FALSE(IsShown("TitleSceneContext"));
  Hero()->SetDisplayName("Ada");
  // 3100 frames of 0.1 s make 310 s of play, yet the next launch is expected to report 300: the
  // last 10 s aren't in the save it reads.
  RunFrames(310 * 10, 0.1);

  Restart();
  Launch();
  EnterMainScene("btn_continue");
  EXPECT_EQ(Hero()->GetDisplayName(), "Ada");
  EXPECT_EQ(Hero()->GetPlayTime(), 300);

  const std::filesystem::path save = SaveAndLoadController::FilePath();
  // Ending saves as well, as the last lines of this test show, so the file is broken only
  // afterwards; otherwise that save would replace the broken text.
  End();
  Engine::ReplaceFile(save, "broken");
  Restart();
  Launch();
  EnterMainScene("btn_continue");
  EXPECT_EQ(Hero()->GetDisplayName(), "Ada");
  EXPECT_THAT(TakeLog(), Contains(AllOf(StartsWith("error"), HasSubstr("is damaged"))));
  ExpectTooltip("SAVE_BACKUP_USED");

  std::filesystem::remove_all(save.parent_path());
  // With a plain file where the folder was, no save can be written beneath it. Pausing has to
  // report that, and so does ending.
  Engine::ReplaceFile(save.parent_path(), "in the way");
  app->Pause();
  app->Resume();
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("Can't write")));
  ExpectTooltip("SAVE_FAILED");
  End();
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("Can't write")));
}

TEST_F(LaunchTest, TheTitleOffersANewGameOnlyWhereThereIsNoneToContinue) {
  Launch();
  TapOn("tapToPlay");
  EXPECT_TRUE(IsShown("btn_newGame"));
  EXPECT_FALSE(IsShown("btn_continue"));
  EXPECT_FALSE(IsShown("tapToPlay"));
  TapOn("btn_credit");
  EXPECT_TRUE(IsShown("TooltipPopup"));

  // A save of which nothing can be read.
  Restart();
  Engine::ReplaceFile(SaveAndLoadController::FilePath(), "broken");
  Launch();
  TapOn("tapToPlay");
  EXPECT_FALSE(IsShown("btn_newGame"));
  // Unlike in the test above no backup helps here, so the title has to withdraw this button and
  // offer a new game instead.
  TapOn("btn_continue");
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("is damaged")));
  EXPECT_FALSE(IsShown("btn_continue"));
  ExpectTooltip("SAVE_SET_ASIDE");
  // Twice in one frame.
  Tap(Shown("btn_newGame").Require<Engine::Widget>());
  TapOn("btn_newGame");
  WaitUntil([] { return IsShown("MainContext"); });
}

TEST_F(LaunchTest, TheMainSceneSellsAListOfItems) {
  Launch();
  EnterMainScene("btn_newGame");
  const auto items = Hero()->InventoryData().GetAllEquipmentCollectDatas();
  // With nothing to sell, finding the inventory empty below would prove nothing.
  ASSERT_FALSE(items.empty());
  const int before = Hero()->GetBlood();
  Bound<SellAllEquipmentSignal>()->Dispatch(items);
  EXPECT_TRUE(Hero()->InventoryData().GetAllEquipmentCollectDatas().empty());
  EXPECT_GT(Hero()->GetBlood(), before);
}

TEST_F(LaunchTest, TheTitlesFirstWordsPulseInGameTime) {
  Launch();
  const auto& label = Shown("tapToPlay").Require<Engine::Label>();
  // Each starts at the other's end of the range, so the first frame already sets both: an alpha of
  // 0.6 gives 0.6 and 0.6.
  float least = 1, most = 0;
  for (int frame = 0; frame < 120; ++frame) {
    RunFrames(1);
    least = std::min(least, label.color.a);
    most = std::max(most, label.color.a);
  }
  EXPECT_NEAR(least, 0.25f, 0.01f);
  EXPECT_NEAR(most, 1, 0.01f);
}

TEST_F(LaunchTest, WhatThePlayerSeesCanBeReadAndTapped) {
  // The order matters: the first pass starts a new game in Japanese, and the second continues it
  // in English.
  for (const auto& [language, button] :
       {std::pair("Japanese", "btn_newGame"), std::pair("English", "btn_continue")}) {
    SCOPED_TRACE(language);
    Restart();
    // Not Launch(), so that the language is set before the title is waited for.
    StartGame();
    RunFrames(1);
    Engine::Localization::Current().SetLanguage(language);
    WaitUntil([] { return IsShown("tapToPlay"); });
    EXPECT_THAT(LayoutFaults(), IsEmpty());
    TapOn("tapToPlay");
    EXPECT_THAT(LayoutFaults(), IsEmpty());
    TapOn("btn_credit");
    EXPECT_TRUE(IsShown("TooltipPopup"));
    EXPECT_THAT(LayoutFaults(), IsEmpty());
    TapOn(button);
    WaitUntil([] { return IsShown("container"); });
    EXPECT_THAT(LayoutFaults(), IsEmpty());
  }
}

}  // namespace
