/*
 * Checks the notices that come up by themselves in the menus: choosing a name, a level gained and
 * the question for feedback. One test walks through the whole chain as a player would, and others
 * take the feedback popup, its trigger and the queue of notices separately. The queue shows one
 * notice at a time and waits for its callback before it goes on, so the tests must close each one
 * to see the next. When a notice was due is kept in shared state, which has to be set before the
 * main menu opens.
 */
#include <gmock/gmock.h>

#include "engine/core/device.h"
#include "engine/localization/localization.h"
#include "game_data/settings/settings_store.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"
#include "meta_screens/notices/ask_for_feedback_trigger_logic.h"
#include "meta_screens/notices/popup_notify_manager.h"
#include "support/layout.h"
#include "support/player_test.h"

namespace {

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;
using testing::MatchesRegex;

class NoticesTest : public PlayerTest {
 protected:
  // Commas between thousands are removed first, since std::stoi stops at the first one and would
  // read "1,234" as 1.
  static int Number(std::string_view object, std::string_view label) {
    std::string text = Text(object, label);
    std::erase(text, ',');
    return std::stoi(text);
  }
  static std::string TypedName() { return Shown("input").Require<Engine::TextInput>().Value(); }
  void TypeName(std::string_view name) {
    TapOn("input");
    // Sends one backspace for each byte of the present text. That is at least one for each
    // character, so the field is empty before the new name is typed.
    Engine::Input::Current().Type(std::string(TypedName().size(), '\b'));
    Engine::Input::Current().Type(name);
    RunFrames(1);
  }
  void ExpectGoodLayout(std::string_view popup) {
    // A failed assertion here leaves just this helper, and the calling test goes on.
    ASSERT_TRUE(IsShown(popup)) << popup;
    ExpectSoundLayout();
  }
};

TEST_F(NoticesTest, ComeOneAfterAnotherInTheMainMenu) {
  for (const char* const language : {"Japanese", "English"}) {
    SCOPED_TRACE(language);
    // The second language needs a fresh start too. The saved data goes before Launch(), or the
    // hero would already have a name and the first popup wouldn't come.
    Restart();
    std::filesystem::remove_all(data);
    Launch();
    Engine::Localization::Current().SetLanguage(language);
    // Both reasons are set before the main menu opens: levels 3 to 5 for the level popup, and a
    // beaten boss for the feedback question.
    Shared<GlobalData>()->LevelUpCacheData().SetLevelUp(3, 5);
    Shared<AskForFeedbackTriggerLogic>()->SetWinBoss();
    TapOn("tapToPlay");
    TapOn("btn_newGame");
    WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });

    ExpectGoodLayout("ChangeDisplayNamePopup");
    // The suggested name is a capitalised word with a number from 1 to 99 without a leading zero.
    EXPECT_THAT(TypedName(), MatchesRegex("[A-Z][a-z]+[1-9][0-9]?"));
    // Two letters are too few: the name is refused with a tooltip and the popup stays.
    TypeName("Al");
    TapOn("btn_confirm");
    EXPECT_TRUE(IsShown("TooltipPopup"));
    PressBack();
    EXPECT_TRUE(IsShown("ChangeDisplayNamePopup")) << "it needs a name";
    // Letters of one unit, and a symbol of two.
    TypeName("[b]Ada 1234567");
    // Twelve units fit: three for "[b]", three for "Ada", one for the space and five digits. The
    // rest is cut off, and the markup stays as plain text.
    EXPECT_EQ(TypedName(), "[b]Ada 12345");
    TypeName("A\U0001F600");
    // One letter and a symbol of two units make three, which is enough where "Al" was not.
    TapOn("btn_confirm");
    EXPECT_EQ(Hero()->GetDisplayName(), "A\U0001F600");

    RunFrames(1);
    ExpectGoodLayout("LevelUpPopup");
    EXPECT_THAT(Text("LevelUpPopup", "lb_level"), EndsWith(" 5"));
    EXPECT_EQ(Text("LevelUpPopup", "lb_soul"), "12");
    EXPECT_EQ(Text("LevelUpPopup", "lb_blood"), "160");
    for (const auto* const row : {"attack", "def", "hp"}) {
      EXPECT_LT(Number(row, "before"), Number(row, "after")) << row;
    }
    // The gain is used up once it has been shown, so it can't come a second time.
    EXPECT_FALSE(Shared<GlobalData>()->LevelUpCacheData().IsLevelUp());
    EXPECT_FALSE(IsShown("AskForFeedbackPopup"));
    // Closing the level popup is what lets the next notice come.
    PressBack();

    EXPECT_FALSE(IsShown("LevelUpPopup"));
    ExpectGoodLayout("AskForFeedbackPopup");
    TapOn("btn_notNow");
    RunFrames(2);
    EXPECT_THAT(LayoutFaults(), IsEmpty());
    TapOn("btn_adventure");
    EXPECT_FALSE(IsShown("AskForFeedbackPopup")) << "it has been asked";
  }
}

TEST_F(NoticesTest, FeedbackIsGivenOutsideTheGameAndEndsTheQuestions) {
  Launch();
  std::vector<std::string> journal;
  Engine::Device::Current().openAddress.Subscribe(
      [&](const std::string& address) { journal.push_back(address); });
  // The address and the closing write into the same journal, so their order can be checked as
  // well.
  Bound<ShowAskForFeedbackPopupSignal>()->Dispatch(
      ShowAskForFeedbackPopupParameter([&] { journal.push_back("closed"); }));
  RunFrames(2);
  TapOn("btn_feedback");
  EXPECT_TRUE(IsShown("AskForFeedbackPopup"));
  TapOn("btn_close");
  EXPECT_THAT(journal, ElementsAre("https://example.com/feedback", "closed"));
  // The default passed here is true, so false can only come from a stored value.
  EXPECT_FALSE(SettingsStore::GetBool(SettingsStore::AUTO_NOTIFY_FEEDBACK_POPUP, true));
}

struct FeedbackTriggerTest : ApplicationTest {};

TEST_F(FeedbackTriggerTest, IsDueAfterAWhileOrABossUnlessItWasSwitchedOff) {
  AskForFeedbackTriggerLogic trigger;
  // The times add up: 899 isn't enough, and one more makes 900, which is.
  trigger.OnSimTime(899);
  EXPECT_FALSE(trigger.IsTrigger());
  trigger.OnSimTime(1);
  EXPECT_TRUE(trigger.IsTrigger());
  trigger.Reset();
  EXPECT_FALSE(trigger.IsTrigger());
  trigger.SetWinBoss();
  EXPECT_TRUE(trigger.IsTrigger());
  SettingsStore::SetBool(SettingsStore::AUTO_NOTIFY_FEEDBACK_POPUP, false);
  EXPECT_FALSE(trigger.IsTrigger());
}

// Its popup is closed by the test.
class TestNotify final : public AbsPopupNotify {
 public:
  void Process(Engine::Context&, std::function<void()> onContinue,
               std::function<void()> onBreak) const override {
    // Keeps both callbacks instead of opening anything, so the test decides when this notice ends.
    // The members are mutable because Process() is const.
    ++shown;
    close = std::move(onContinue);
    closeAll = std::move(onBreak);
  }
  bool IsNotify(Engine::Context&) const override { return true; }
  std::vector<UIContext> SceneActive() const override { return {UIContext::Inventory}; }
  void OnShow(Engine::Context&) const override {}

  mutable int shown = 0;
  mutable std::function<void()> close;
  mutable std::function<void()> closeAll;
};

TEST_F(NoticesTest, TheScreenHearsOfTheLastOnesEnd) {
  Launch();
  const auto manager = Shared<PopupNotifyManager>();
  int ends = 0;
  const auto check = [&] { manager->Check(UIContext::Inventory, [&] { ++ends; }); };
  check();
  EXPECT_EQ(ends, 1) << "nothing is due";

  const auto notify = std::make_shared<TestNotify>();
  // The same object is queued twice, so its counter tells how many of the two have been shown.
  manager->AddAbsNotify(notify);
  manager->AddAbsNotify(notify);
  check();
  RunFrames(3);
  EXPECT_EQ(notify->shown, 1);
  notify->close();
  RunFrames(1);
  EXPECT_EQ(notify->shown, 2);
  // The end is reported after the last notice, not after each: it is still 1 here and becomes 2
  // with the next close.
  EXPECT_EQ(ends, 1);
  notify->close();
  EXPECT_EQ(ends, 2);

  check();
  // Breaking off skips the second notice: shown goes from 2 to 3, not 4, yet the end is still
  // reported.
  notify->closeAll();
  RunFrames(2);
  EXPECT_EQ(notify->shown, 3);
  EXPECT_EQ(ends, 3);
  notify->close = notify->closeAll = nullptr;  // they keep the queue, and that the notice
}

}  // namespace
