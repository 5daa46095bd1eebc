/*
 * Checks what starting the game sets up for the scenes after it: the global fixed-step loop, the
 * back key, the texts and the tuning assets, and how a failed start is shown. Most tests launch
 * the whole game and then look into the shared objects. The failing start moves files away in a
 * copy of the assets and starts again for each of them. The order of contexts in GlobalData is
 * tested without a game.
 */
#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "engine/context/context.h"
#include "foundation/time/game_loop.h"
#include "interface/popups/abs_popup.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "interface/scenes/global_data.h"
#include "interface/texts/localization_text.h"
#include "interface/tuning/tuning_asset_data.h"
#include "support/layout.h"
#include "support/player_test.h"

namespace {

class EntryTest : public PlayerTest {};

// Adds up what the loop reports, so both the number of steps and their total length can be
// checked.
struct StepCounter : SimTimeObserver {
  void OnSimTime(float dt) override {
    ++steps;
    time += dt;
  }
  int steps = 0;
  float time = 0;
};

TEST_F(EntryTest, TheGlobalLoopRunsFixedStepsInEverySceneWhateverTheFramesDo) {
  Launch();
  const auto loop =
      Engine::InjectionBinder::CrossContext().Get<GameLoop>(EntryContextInjectionName::GameLoop);
  const auto counter = std::make_shared<StepCounter>();
  loop->RegisterSimTimeObserver(counter);

  // These uneven frames add up to 0.5 seconds, which is 30 steps of 1/60. One step more or less is
  // allowed, because time left over from before the counter was registered may complete a step.
  for (const double seconds : {0.2, 0.001, 0.05, 0.149, 0.1}) RunFrames(1, seconds);
  EXPECT_NEAR(counter->steps, 30, 1);
  EXPECT_NEAR(counter->time, 0.5f, 1.01f / 60) << "the launch may have left most of a step";

  Engine::SceneManager::Current().Load("Title");
  // Frames go on at time scale 0 but no time passes for the loop, so it may not take a step.
  Engine::Clock::Current().SetTimeScale(0);
  counter->steps = 0;
  RunFrames(10);
  EXPECT_EQ(counter->steps, 0);
  Engine::Clock::Current().SetTimeScale(1);
  RunFrames(30);
  EXPECT_NEAR(counter->steps, 30, 1);
}

// The least a popup needs here: it has nothing to show and allows the back key to close it.
struct Notice final : PopupWith<EmptyShowPopupParameter> {
  bool EnableBack() const override { return true; }
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override {}
};

TEST_F(EntryTest, TheBackKeyIsHeardAndTextsAreThereFromTheStart) {
  Launch();
  EXPECT_NE(LocalizationText::BACK(), "BACK");

  Engine::SceneObject& notice =
      Engine::NewObject("notice", &Shared<GlobalData>()->GetLastestContext().Root());
  notice.Add<Notice>().ShowPopup(std::make_shared<EmptyShowPopupParameter>());
  Engine::Input::Current().Press(Engine::Key::Escape);
  RunFrames(1);
  EXPECT_FALSE(notice.IsActive());
}

TEST_F(EntryTest, TheTuningAssetsAreThereBeforeTheTitleAndStay) {
  Launch();
  EXPECT_NE(TuningAssetData::HudConfig(), nullptr);
  const auto hackTool = TuningAssetData::HackTool();
  EXPECT_NE(hackTool, nullptr);
  // A second call must keep the asset already loaded, so pointers handed out earlier stay the
  // current ones.
  TuningAssetData::InitHackTool();
  EXPECT_EQ(TuningAssetData::HackTool(), hackTool);
}

class FailingStartTest : public PlayerTest {
 protected:
  FailingStartTest() : PlayerTest(Game::Copied) {}
};

TEST_F(FailingStartTest, IsLoggedWithItsCauseAndShownToThePlayer) {
  for (const char* const missing : {"Config/General/HeroConfig.json", "Scenes/Title.scene"}) {
    SCOPED_TRACE(missing);
    std::filesystem::rename(assets / missing, assets / "away");
    // Begins with a new game each time, since the previous one has either failed or not been
    // started yet.
    Restart();
    StartGame();
    WaitUntil([&] { return app->HasFailed(); });
    EXPECT_THAT(TakeLog(), testing::Contains(testing::HasSubstr(std::filesystem::path(missing).stem())));
    EXPECT_TRUE(IsShown("lb_failure"));
    EXPECT_THAT(LayoutFaults(), testing::IsEmpty());
    // Put back before the next round, so that each start lacks exactly one file.
    std::filesystem::rename(assets / "away", assets / missing);
  }
}

TEST(GlobalDataTest, ContextsMayEndInAnyOrder) {
  Engine::Context first, second, third;
  GlobalData globalData;
  for (Engine::Context* const context : {&first, &second, &third}) globalData.AddLastestContext(*context);
  globalData.RemoveLastestContext(second);
  // Removing a context twice has no further effect, and removing one from the middle leaves the
  // latest in place. When the third goes too, the first is next, because the second is no longer
  // in the list.
  globalData.RemoveLastestContext(second);
  EXPECT_EQ(&globalData.GetLastestContext(), &third);
  globalData.RemoveLastestContext(third);
  EXPECT_EQ(&globalData.GetLastestContext(), &first);
}

}  // namespace
