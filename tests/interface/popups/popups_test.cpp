/*
 * Exercises the question, tooltip and mask popups: signals or ShowPopupUtils ask for them, and a
 * few frames later they stand in the scene. Taps go to the place of a widget on the screen, so
 * whatever lies on top gets them. Frame counts matter, because popups arrive and fade over frames,
 * and StartScene replaces the scene together with its popups.
 */
#include <gmock/gmock.h>

#include "interface/interface_scene_test.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/black_mask_popup.h"
#include "interface/popups/confirm_popup.h"
#include "interface/popups/show_popup_utils.h"
#include "interface/popups/tooltip_popup.h"
#include "support/layout.h"
#include "support/touch.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class PopupsTest : public InterfaceSceneTest {
 protected:
  void Ask(
      const std::string& question, std::function<void()> onRight = [] {},
      std::function<void()> onLeft = [] {}) {
    // The text and the callback for the right button come before those for the left: "Cancel" is
    // on the right, "Sell" on the left.
    Dispatch<ShowConfirmPopupSignal>(
        ShowConfirmPopupParameter(question, "Cancel", "Sell", std::move(onRight), std::move(onLeft)));
    RunFrames(2);
  }
  void Tell(const std::string& text, bool atBottom = false) {
    Dispatch<ShowTooltipPopupSignal>(ShowTooltipParameter(text, atBottom));
    RunFrames(2);
  }

  void TapOn(std::string_view name) {
    Tap(context->Root().FindDescendant(name)->Require<Engine::Widget>());
    RunFrames(1);
  }
  std::string TextOf(std::string_view name) {
    return context->Root().FindDescendant(name)->FindInChildren<Engine::Label>()->text;
  }
  template <class T>
  bool IsShown() {
    return context->Root().FindInChildren<T>() != nullptr;
  }
};

TEST_F(PopupsTest, AQuestionIsAnsweredByOneOfTwoButtonsOrNotAtAll) {
  std::string answer;
  const auto ask = [&] {
    Ask(
        "Sell it?", [&] { answer += "right "; }, [&] { answer += "left "; });
    EXPECT_TRUE(IsShown<ConfirmPopup>());
  };
  ask();
  EXPECT_EQ(TextOf("lb_content") + TextOf("btn_right") + TextOf("btn_left"), "Sell it?CancelSell");
  TapOn("lb_content");
  EXPECT_TRUE(IsShown<ConfirmPopup>()) << "the question itself is no answer";
  TapOn("btn_right");
  EXPECT_FALSE(IsShown<ConfirmPopup>());
  ask();
  TapOn("btn_left");
  EXPECT_FALSE(IsShown<ConfirmPopup>());
  ask();
  // A touch in the corner, outside the question, closes it without calling either answer.
  Engine::Input::Current().PressFinger(1, {5, 5});
  Engine::Input::Current().ReleaseFinger(1, {5, 5});
  RunFrames(1);
  EXPECT_FALSE(IsShown<ConfirmPopup>());
  EXPECT_EQ(answer, "right left ");
}

TEST_F(PopupsTest, AnAnswerMayAskTheNextQuestion) {
  // The second question is asked while the first answer is still being handled. It uses the same
  // popup, so hiding after the callback would close it again.
  Ask("First?", [&] { Ask("Second?"); });
  const ConfirmPopup& popup = Get<ConfirmPopup>();
  TapOn("btn_right");
  EXPECT_EQ(TextOf("lb_content"), "Second?");
  EXPECT_TRUE(IsShown<ConfirmPopup>());
  EXPECT_EQ(&Get<ConfirmPopup>(), &popup);
  TapOn("btn_right");
  EXPECT_FALSE(IsShown<ConfirmPopup>());
}

TEST_F(PopupsTest, EachSceneHasItsOwn) {
  Ask("Before?");
  // The open question must go with the old scene, and the next one needs a popup in the new scene.
  StartScene();
  EXPECT_FALSE(popupManager->HasPopupShow());
  Ask("After?");
  EXPECT_EQ(TextOf("lb_content"), "After?");
  EXPECT_TRUE(IsShown<ConfirmPopup>());
}

TEST_F(PopupsTest, ATooltipGoesByItselfAlsoOverAPausedFight) {
  Engine::Clock::Current().SetTimeScale(0);
  Tell("Coming soon");
  // The first text has been up for 62 frames here. After 102 more it would be at 164, and since a
  // text is gone after 132 at the latest, still seeing it then means that the time began again.
  RunFrames(60);
  Tell("Not enough Blood", true);
  EXPECT_EQ(TextOf("lb_text"), "Not enough Blood");
  EXPECT_LT(Get<TooltipPopup>().Object().FindDescendant("anchor")->transform.LocalPosition().y, -200);
  EXPECT_FALSE(popupManager->HasPopupShow());
  RunFrames(100);
  EXPECT_TRUE(IsShown<TooltipPopup>()) << "its time starts anew";
  RunFrames(30);
  EXPECT_FALSE(IsShown<TooltipPopup>());
}

TEST_F(PopupsTest, TheMaskFadesAndThenCalls) {
  BlackMaskPopup* mask = nullptr;
  ShowPopupUtils::GetPopup<BlackMaskPopup>(AssetPaths::BLACK_MASK_POPUP, CameraGroup::UI_2,
                                           [&](BlackMaskPopup& popup) { mask = &popup; });
  RunFrames(3);
  ASSERT_NE(mask, nullptr);
  const auto alpha = [&] { return mask->Object().FindDescendant("mask")->Require<Engine::Widget>().color.a; };

  std::string heard;
  // Replaced after 10 frames, so its callback must not run.
  mask->Show(0.5f, 0, 1, false, [&] { heard += "replaced "; });
  RunFrames(10);
  mask->Show(0.5f, 0, 1, false, [&] {
    heard += "dark ";
    mask->Show(0.5f, 1, 0, true, nullptr);
  });
  EXPECT_EQ(alpha(), 0);
  // A fade of 0.5 takes about 30 frames: after 15 alpha is near one half, and after 32 the
  // callback has run. That starts the way back from 1 to 0, which is why alpha is still above 0.9.
  RunFrames(15);
  EXPECT_NEAR(alpha(), 0.5f, 0.1f);
  RunFrames(17);
  EXPECT_EQ(heard, "dark ");
  EXPECT_GT(alpha(), 0.9f);
  // The fourth argument was true this time, so the mask switches itself off at the end.
  RunFrames(31);
  EXPECT_FALSE(mask->Object().IsActive());
}

TEST_F(PopupsTest, TheMaskKeepsTouchesAwayUntilItIsToldToHide) {
  Ask("Covered?");
  Dispatch<ShowBlackMaskPopupSignal>();
  RunFrames(2);
  // The tap lands on the mask, which lies above the button.
  TapOn("btn_right");
  EXPECT_TRUE(IsShown<ConfirmPopup>());
  Dispatch<HideBlackMaskPopupSignal>();
  EXPECT_FALSE(IsShown<BlackMaskPopup>());
  TapOn("btn_right");
  EXPECT_FALSE(IsShown<ConfirmPopup>());
}

TEST_F(PopupsTest, RequestsForOneLayoutGetTheSamePopupAsLongAsItLives) {
  std::vector<AbsPopup*> given;
  const auto request = [&] {
    ShowPopupUtils::GetPopup<BlackMaskPopup>(AssetPaths::BLACK_MASK_POPUP, CameraGroup::UI_2,
                                             [&](BlackMaskPopup& popup) { given.push_back(&popup); });
  };
  request();
  request();
  RunFrames(3);
  // Answered at once, without a frame, because the popup exists by now.
  request();
  ASSERT_EQ(given.size(), 3);
  EXPECT_THAT(given, testing::Each(given[0]));
  EXPECT_EQ(context->Root().FindAllInChildren<BlackMaskPopup>().size(), 1);

  StartScene();
  request();
  RunFrames(3);
  EXPECT_EQ(given.back(), &Get<BlackMaskPopup>());
}

TEST_F(PopupsTest, APopupIsNotBroughtIntoASceneThatNobodyAskedItFor) {
  bool isCalled = false;
  ShowPopupUtils::GetPopup<BlackMaskPopup>(AssetPaths::BLACK_MASK_POPUP, CameraGroup::UI_2,
                                           [&](BlackMaskPopup&) { isCalled = true; });
  // The scene changes before the popup arrives, and the request is dropped with the old scene.
  StartScene();
  RunFrames(3);
  EXPECT_FALSE(isCalled);

  ShowPopupUtils::GetPopup<BlackMaskPopup>("UIPrefabs/Misc/Nothing", CameraGroup::UI_2,
                                           [&](BlackMaskPopup&) { isCalled = true; });
  RunFrames(3);
  EXPECT_FALSE(isCalled);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("UIPrefabs/Misc/Nothing")));
}

TEST_F(PopupsTest, EveryPhoneShowsThemReadably) {
  const std::string longest =
      "Sell 120 items for 1,234,567 Blood?\nThe rarest of them: [FFD98AFF]Legendary[-]";
  for (const glm::vec2 size : {glm::vec2(1280, 720), glm::vec2(1024, 768), glm::vec2(2400, 1080)}) {
    Engine::Screen::Current().width = size.x;
    Engine::Screen::Current().height = size.y;
    // The scene is built anew for each size, so its layout is made for that screen. The sizes are
    // 16:9, 4:3 and 20:9.
    StartScene();
    Ask(longest);
    EXPECT_THAT(LayoutFaults(), IsEmpty()) << size.x;
    // Out of the way, so that the next check is about the tooltip.
    Get<ConfirmPopup>().Hide();
    Tell("A name has 3 to 12 characters", true);
    EXPECT_THAT(LayoutFaults(), IsEmpty()) << size.x;
  }
}

}  // namespace
