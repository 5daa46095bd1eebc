/*
 * Leads a player from the title into the main scene by tapping objects found by name, and checks
 * the layout at three widths. Launch has to come before EnterMainScene, whose first tap needs the
 * title's "tapToPlay". Scene changes are waited for by what is shown; taps and key presses just
 * get two frames.
 */
#include "support/player_test.h"

#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "support/layout.h"
#include "support/touch.h"

// The base class gets an empty path for a copy, and the shipped files then go into `assets`, so
// breaking them leaves the originals whole.
PlayerTest::PlayerTest(Game game)
    : ApplicationTest(game == Game::Copied ? std::filesystem::path() : ASSETS_FOLDER) {
  if (game == Game::Copied) {
    std::filesystem::copy(ASSETS_FOLDER, assets, std::filesystem::copy_options::recursive);
  }
}

void PlayerTest::Launch() {
  StartGame();
  WaitUntil([] { return IsShown("tapToPlay"); });
  RunFrames(2);  // what has just been opened comes to the front
}

void PlayerTest::EnterMainScene(std::string_view button) {
  TapOn("tapToPlay");
  TapOn(button);
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  if (!IsShown("ChangeDisplayNamePopup")) return;
  RunFrames(2);  // it comes to the front
  TapOn("btn_confirm");
}

void PlayerTest::TapOn(const Engine::SceneObject& button) {
  // A failed ASSERT leaves this method alone: the caller carries on with its next step.
  ASSERT_TRUE(button.IsActive()) << button.name;
  Tap(button.Require<Engine::Widget>());
  RunFrames(2);
}

void PlayerTest::TapOn(std::string_view name) { TapOn(Shown(name)); }

void PlayerTest::TapOn(std::string_view screen, std::string_view name) { TapOn(Shown(screen, name)); }

void PlayerTest::PressBack() {
  Engine::Input::Current().Press(Engine::Key::Escape);
  Engine::Input::Current().Release(Engine::Key::Escape);
  RunFrames(2);
}

void PlayerTest::ExpectSoundLayout() {
  for (const float width : {960.0f, 1280.0f, 1680.0f}) {
    Engine::Screen::Current().width = width;
    RunFrames(2);
    EXPECT_THAT(LayoutFaults(), testing::IsEmpty()) << width;
  }
}
