#include "support/player_test.h"

#include <thread>

#include "app_shell/start_game.h"
#include "support/touch.h"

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

void PlayerTest::WaitUntil(const std::function<bool()>& condition) {
  for (int frame = 0; frame < 5000; ++frame) {
    if (condition()) return;
    RunFrames(1);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  FAIL() << "waited in vain";
}

void PlayerTest::TapOn(std::string_view name) {
  ASSERT_TRUE(IsShown(name)) << name;
  Tap(Engine::SceneManager::Current().FindObject(name)->Require<Engine::Widget>());
  RunFrames(1);
}

void PlayerTest::TapOn(std::string_view screen, std::string_view name) {
  ASSERT_TRUE(IsShown(screen)) << screen;
  const auto* const found = Engine::SceneManager::Current().FindObject(screen)->FindDescendant(name);
  ASSERT_TRUE(found != nullptr && found->IsActive()) << screen << ' ' << name;
  Tap(found->Require<Engine::Widget>());
  RunFrames(2);
}

void PlayerTest::PressBack() {
  Engine::Input::Current().Press(Engine::Key::Escape);
  Engine::Input::Current().Release(Engine::Key::Escape);
  RunFrames(2);
}

bool PlayerTest::IsShown(std::string_view name) {
  return Engine::SceneManager::Current().FindObject(name) != nullptr;
}
