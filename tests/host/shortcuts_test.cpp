/*
 * Goes through the title screen and taps on buttons by name, then checks which popup is shown and
 * that a step which cannot be done throws.
 */
#include "host/shortcuts.h"

#include "app_shell/start_game.h"
#include "support/player_test.h"

namespace {

class ShortcutsTest : public PlayerTest {};

TEST_F(ShortcutsTest, LeadToThePopupsOfANewHero) {
  StartGame();
  Host::GoOnFromTitle(*app, "Main");
  Host::TapOn(*app, "btn_setting");
  WaitUntil([] { return IsShown("SettingPopup"); });
  EXPECT_FALSE(IsShown("ChangeDisplayNamePopup"));
  EXPECT_THROW(Host::TapOn(*app, "btn_adventure"), Engine::Exception) << "the popup lies on it";
}

TEST_F(ShortcutsTest, DoNotWaitForATitleThatNeverAppears) {
  // StartGame was not called, so there is no title to go on from, and the call must throw instead
  // of waiting forever.
  EXPECT_THROW(Host::GoOnFromTitle(*app, "Main"), Engine::Exception);
}

}  // namespace
