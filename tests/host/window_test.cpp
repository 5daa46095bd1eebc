/*
 * Feeds SDL events to the window and checks what reaches the application: screen size, pausing,
 * quitting, keys, touches and composed text. The fixture opens the window with SDL's dummy driver,
 * so no display is needed. Send puts an event into SDL's queue and lets the window hear it. Tests
 * of the input then run a frame before they read it. The last test needs no window and checks how
 * scancodes map to keys.
 */
#include "host/window.h"

#include <SDL2/SDL.h>

#include <cstdlib>

#include "host/keys.h"
#include "support/application_test.h"

namespace Host {
namespace {

using Engine::Input;
using Engine::Key;

class WindowTest : public ApplicationTest {
 protected:
  WindowTest() {
    // SDL reads this variable when its video starts, so it must be set before the window opens.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    window = Window::Open();
  }

  void Send(SDL_Event event) {
    // SDL copies the event into its queue, so the local one may go when Send returns.
    SDL_PushEvent(&event);
    window->Hear(*app);
  }
  void Send(SDL_WindowEventID id, int width = 0, int height = 0) {
    SDL_Event event{};
    event.window = {
        .type = SDL_WINDOWEVENT, .event = static_cast<Uint8>(id), .data1 = width, .data2 = height};
    Send(event);
  }

  std::unique_ptr<Window> window;
};

TEST_F(WindowTest, TheScreenFollowsItAndTheGamePausesWhileItIsHidden) {
  ASSERT_NE(window, nullptr);
  Send(SDL_WINDOWEVENT_SIZE_CHANGED, 1000, 500);
  EXPECT_EQ(Engine::Screen::Current().Aspect(), 2);
  EXPECT_FALSE(window->IsHidden());
  Send(SDL_WINDOWEVENT_MINIMIZED);
  EXPECT_TRUE(window->IsHidden());
  Send(SDL_WINDOWEVENT_RESTORED);
  EXPECT_FALSE(window->IsHidden());
  SDL_Event quit{};
  quit.type = SDL_QUIT;
  Send(quit);
  EXPECT_TRUE(app->IsQuitting());
}

TEST_F(WindowTest, NoneOpensWhereNobodyWouldSeeIt) {
  // The fixture's window has to go first, so that the next one starts with the other driver.
  window = nullptr;
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  EXPECT_EQ(Window::Open(), nullptr);
}

TEST_F(WindowTest, NothingStaysPressedWhenItLosesTheFocus) {
  ASSERT_NE(window, nullptr);
  Input::Current().Press(Key::D);
  // The key has to be held for a frame before the focus is lost, or there would be nothing to
  // release.
  RunFrames(1);
  Send(SDL_WINDOWEVENT_FOCUS_LOST);
  RunFrames(1);
  EXPECT_FALSE(Input::Current().IsHeld(Key::D));
  // A window without the focus can still be seen, so it does not count as hidden.
  EXPECT_FALSE(window->IsHidden());
}

TEST_F(WindowTest, TheMouseIsAFingerThatCountsFromBelow) {
  ASSERT_NE(window, nullptr);
  SDL_Event press{};
  press.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 30, .y = 20};
  Send(press);
  RunFrames(1);
  const auto& touches = Input::Current().TouchEvents();
  ASSERT_FALSE(touches.empty());
  EXPECT_EQ(touches.back().finger, Engine::MOUSE);
  // SDL counts y from the top and the game counts from the bottom: 20 below the top of a screen
  // 720 high is 700.
  EXPECT_EQ(touches.back().point, glm::vec2(30, 700));
}

TEST_F(WindowTest, TellsWhatIsBeingComposedHoweverLongItIs) {
  ASSERT_NE(window, nullptr);
  const auto composed = [this](const SDL_Event& event) {
    Send(event);
    RunFrames(1);
    return Input::Current().ComposedText();
  };
  SDL_Event event{};
  event.edit = {.type = SDL_TEXTEDITING, .text = "たろう"};
  EXPECT_EQ(composed(event), "たろう");
  // In UTF-8 this takes 36 bytes, more than the 32 that the text array of a plain SDL_TEXTEDITING
  // event holds.
  const std::string name = "たろうたろうたろうたろう";
  // The extended event carries a pointer that its receiver has to release with SDL_free, so the
  // text must come from SDL's own allocator.
  event.editExt = {.type = SDL_TEXTEDITING_EXT, .text = SDL_strdup(name.c_str())};
  EXPECT_EQ(composed(event), name);
}

TEST(KeysTest, AreKnownByTheirPlace) {
  EXPECT_EQ(KeyAt(SDL_SCANCODE_A), Key::A);
  EXPECT_EQ(KeyAt(SDL_SCANCODE_Z), Key::Z);
  EXPECT_EQ(KeyAt(SDL_SCANCODE_1), Key::Digit1);
  // SDL places the scancode of 0 after that of 9, so counting up from 1 does not give the right
  // digit for it.
  EXPECT_EQ(KeyAt(SDL_SCANCODE_0), Key::Digit0);
  EXPECT_EQ(KeyAt(SDL_SCANCODE_KP_9), Key::Keypad9);
  EXPECT_EQ(KeyAt(SDL_SCANCODE_F12), Key::F12);
  EXPECT_EQ(KeyAt(SDL_SCANCODE_AC_BACK), Key::Escape);
  // A key that the game does not know gives no value instead of some default key.
  EXPECT_EQ(KeyAt(SDL_SCANCODE_PAUSE), std::nullopt);
}

}  // namespace
}  // namespace Host
