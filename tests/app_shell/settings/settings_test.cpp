/*
 * Checks the settings popup and the popups it opens, for gift codes and for developers. The tests
 * tap rows by their position and compare labels, stored settings, dispatched signals and the
 * hero's blood. The layout test opens the popups directly by their signals, for two languages and
 * two screen widths. The developer tests need the tester flag set before the settings are opened.
 */
#include <gmock/gmock.h>

#include "app_shell/settings/dev_tool_popup.h"
#include "app_shell/settings/gift_code_popup.h"
#include "app_shell/settings/setting_popup_item_view.h"
#include "app_shell/version.h"
#include "foundation/utils.h"
#include "game_data/settings/settings_store.h"
#include "interface/popups/show_setting_popup_signal.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

// Counts from 0.
SettingPopupItemView& Row(std::size_t row) {
  // Looked up again at each call, so a test holds no row from a popup that has been closed
  // meanwhile.
  return Shown("SettingPopup", "table").Child(row).Require<SettingPopupItemView>();
}
std::string TextOf(const SettingPopupItemView& row) {
  return row.Object().FindInChildren<Engine::Label>()->text;
}

void Type(std::string_view text) {
  auto& field = Shown("InputField").Require<Engine::TextInput>();
  // Emptied first, so that nothing of an earlier text mixes with the new one.
  field.SetValue("");
  field.Write(text);
}

class SettingsTest : public RunTest {
 protected:
  void SetUp() override {
    Launch();
    // The tests compare labels with English words.
    Engine::Localization::Current().SetLanguage("English");
  }
  void OpenFromTitle() {
    TapOn("tapToPlay");
    TapOn("btn_setting");
    RunFrames(2);
  }
  template <class S>
  void ExpectGoodLayout(std::string_view popup) {
    // The signal has to show the popup that is named, since it is looked up by that name to be
    // destroyed.
    Bound<S>()->Dispatch();
    RunFrames(3);
    EXPECT_THAT(LayoutFaults(), IsEmpty()) << popup;
    Engine::DestroyImmediate(Shown(popup));  // the next one is made for its screen and language
  }
  void TapOnRow(std::size_t row) {
    TapOn(Row(row).Object());
    RunFrames(1);
  }
};

TEST_F(SettingsTest, EachRowDoesWhatItSays) {
  OpenFromTitle();
  EXPECT_EQ(Shown("SettingPopup", "table").ChildCount(), 4u);
  EXPECT_EQ(Text("lb_version"), fmt::format("Version: {}", APPLICATION_VERSION));
  // The data version is the application's with ".0" after it: 1.2 would show as 1.2.0.
  EXPECT_EQ(Text("lb_configVersion"), fmt::format("Data Version: {}.0", APPLICATION_VERSION));

  EXPECT_EQ(TextOf(Row(0)), "On");
  TapOnRow(0);
  EXPECT_EQ(TextOf(Row(0)), "Off");
  // The default is the opposite of what is expected, so only a stored value can pass. The check
  // after the second tap does the same the other way round.
  EXPECT_FALSE(SettingsStore::GetBool(SettingsStore::FPS_CONFIG, true));
  TapOnRow(0);
  EXPECT_TRUE(SettingsStore::GetBool(SettingsStore::FPS_CONFIG, false));

  EXPECT_EQ(TextOf(Row(1)), "Feedback");
  TapOnRow(1);
  EXPECT_TRUE(IsShown("AskForFeedbackPopup"));
  // Closed again, to get back to the rows beneath it.
  TapOn("btn_notNow");

  EXPECT_EQ(TextOf(Row(3)), "Copy User ID");
  TapOnRow(3);
  EXPECT_TRUE(IsShown("TooltipPopup"));
  TapOn("btn_close");
  EXPECT_FALSE(IsShown("SettingPopup"));
}

TEST_F(SettingsTest, AGiftCodeIsTakenAndThePopupStays) {
  std::string codes;
  int successes = 0;
  // The semicolon makes an empty code visible: "SPRING" and then "" give "SPRING;;". The empty one
  // is dispatched and counts as a success too.
  Bound<UseGiftCodeSignal>()->AddListener([&](const std::string& code) { codes += code + ";"; });
  Bound<OnUseGiftCodeSuccessSignal>()->AddListener([&] { ++successes; });
  OpenFromTitle();
  EXPECT_EQ(TextOf(Row(2)), "Gift Code");
  for (const char* const code : {"SPRING", ""}) {
    TapOnRow(2);
    // The field starts empty each time, also after a code was typed into it before.
    EXPECT_EQ(Shown("InputField").Require<Engine::TextInput>().Value(), "");
    Type(code);
    TapOn("btn_claim");
    EXPECT_TRUE(IsShown("GiftCodePopup"));
    // Claiming leaves the popup open, so it has to be closed before the row can be tapped again.
    Shown("GiftCodePopup").Require<AbsPopup>().BackPopup();
  }
  EXPECT_EQ(codes, "SPRING;;");
  EXPECT_EQ(successes, 2);
}

class ShippedSettingsTest : public SettingsTest {};

TEST_F(ShippedSettingsTest, CanBeReadAndTappedOnEveryScreen) {
  for (const char* const language : {"Japanese", "English"}) {
    Engine::Localization::Current().SetLanguage(language);
    for (const float width : {960.0f, 1680.0f}) {
      SCOPED_TRACE(testing::Message() << language << ' ' << width);
      // Set before the popups are opened, as they are laid out for the width they find.
      Engine::Screen::Current().width = width;
      ExpectGoodLayout<ShowSettingPopupSignal>("SettingPopup");
      ExpectGoodLayout<ShowGiftCodePopupSignal>("GiftCodePopup");
      ExpectGoodLayout<ShowDevToolPopupSignal>("DevToolPopup");
    }
  }
}

class DevToolTest : public SettingsTest {
 protected:
  void SetUp() override {
    SettingsTest::SetUp();
    *Utils::isTester = true;
    // The flag has to be set by now: it adds a fifth row, number 4, to the four that the title
    // test counts.
    EnterMainScene("btn_newGame");
    TapOn("btn_setting");
    RunFrames(2);
    TapOnRow(4);
  }
};

TEST_F(DevToolTest, SwitchesWhatItNames) {
  // Each switch starts as on, so one tap has to turn "AI ( ON )" into "AI ( OFF )" and store
  // false.
  const std::tuple<const char*, const char*, std::string> switches[] = {
      {"btn_disableAI", SettingsStore::ENABLE_AI_CONFIG, "AI"},
      {"btn_disableTerrain", SettingsStore::ENABLE_TERRAIN_CONFIG, "Terrain"},
      {"btn_disableEffect", SettingsStore::ENABLE_EFFECT_CONFIG, "Effect"}};
  for (const auto& [button, setting, name] : switches) {
    EXPECT_EQ(Text(button, "label"), name + " ( ON )");
    TapOn(button);
    EXPECT_EQ(Text(button, "label"), name + " ( OFF )");
    EXPECT_FALSE(SettingsStore::GetBool(setting, true));
  }
}

TEST_F(DevToolTest, GrantsWhatIsTypedOnceForEachTap) {
  const int before = Hero()->GetBlood();
  TapOn("btn_addBlood");
  EXPECT_FALSE(IsShown("wgButton"));
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  // Neither of these may change the hero's blood, nor may "12abc" below, which is reported in the
  // log instead of being read as 12.
  for (const char* const nothing : {"0", "-5"}) {
    Type(nothing);
    TapOn("btnAdd");
  }
  Type("12abc");
  TapOn("btnAdd");
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("12abc")));
  EXPECT_EQ(Hero()->GetBlood(), before);

  Type("250");
  // The amount stays in the field between the taps, so 250 is granted twice and makes 500. The
  // reward popup is closed each time to reach the button again.
  for (int i = 0; i < 2; ++i) {
    TapOn("btnAdd");
    RunFrames(2);
    EXPECT_TRUE(IsShown("RewardPopup"));
    TapOn("RewardPopup", "btn");
  }
  EXPECT_EQ(Hero()->GetBlood(), before + 500);

  TapOn("btnBack");
  EXPECT_TRUE(IsShown("wgButton"));
  TapOn("btn_addSoul");
  // Hidden while the amount is being asked for; opened again, it has to begin with its list of
  // buttons.
  Shown("DevToolPopup").Require<AbsPopup>().Hide();
  TapOnRow(4);
  EXPECT_TRUE(IsShown("wgButton")) << "it starts anew";
}

}  // namespace
