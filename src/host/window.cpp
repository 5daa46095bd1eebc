/*
 * Connects an SDL window with the game: events go in as input, pause or quit, and the painted
 * canvas comes out. The public Hear empties SDL's queue, then starts or stops text input to match
 * the field being written in. SDL counts from the top and the game from the bottom, so places pass
 * through OnScreen, which needs the screen's current height. Open and the destructor pair the
 * start and the end of SDL's video part.
 */
#include "host/window.h"

#include <SDL.h>

#include "engine/rendering/paint_screen.h"
#include "host/keys.h"

namespace Host {
namespace {

constexpr int LEAST_WIDTH = 320;
constexpr int LEAST_HEIGHT = 180;

// The window counts from its upper left corner.
glm::vec2 OnScreen(float x, float y) { return {x, Engine::Screen::Current().height - y}; }

glm::vec2 OnScreen(const SDL_TouchFingerEvent& finger) {
  const Engine::Screen& screen = Engine::Screen::Current();
  // SDL gives touches as fractions of the window: on a screen of 1280x720, (0.25, 0.25) becomes
  // (320, 180) and, counted from below, (320, 540).
  return OnScreen(finger.x * screen.width, finger.y * screen.height);
}

// Touches follow the mouse in their numbers.
int NumberOf(const SDL_TouchFingerEvent& finger) {
  return Engine::MOUSE + 1 + static_cast<int>(finger.fingerId);
}

// Where an input method shows what it suggests.
SDL_Rect PlaceOf(const Engine::TextInput& field) {
  const glm::ivec2 low = field.ScreenPoint({0, 0}), high = field.ScreenPoint({1, 1});
  // SDL wants the upper left corner and a size: on a screen 720 high, corners at (100, 200) and
  // (300, 240) give {100, 480, 200, 40}.
  return {low.x, static_cast<int>(Engine::Screen::Current().height) - high.y, high.x - low.x, high.y - low.y};
}

}  // namespace

std::unique_ptr<Window> Window::Open() {
  // Leaves the signals to the handlers of RunFrames. SDL looks at this hint when it starts, so it
  // has to come before that.
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  // Otherwise SDL would make mouse events out of touches as well, and one tap would arrive as two
  // fingers.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // else a long text arrives in pieces
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return nullptr;
  const std::string_view driver = SDL_GetCurrentVideoDriver();
  // What SDL falls back to without a display: its windows are painted, and nobody sees them.
  if (driver == "offscreen") {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return nullptr;
  }
  // X11 shows a finished picture by itself. By way of OpenGL, as elsewhere, it would cost much of a processor
  // where there is no graphics device.
  if (driver == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  const Engine::Screen& screen = Engine::Screen::Current();
  SDL_Window* const opened =
      SDL_CreateWindow("Game", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(screen.width),
                       static_cast<int>(screen.height), SDL_WINDOW_RESIZABLE);
  if (opened == nullptr) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return nullptr;
  }
  SDL_SetWindowMinimumSize(opened, LEAST_WIDTH, LEAST_HEIGHT);
  // As writing is null at first, Hear wouldn't stop it until a field had been entered and left.
  SDL_StopTextInput();  // it begins by itself
  // The constructor is private, so make_unique can't reach it.
  return std::unique_ptr<Window>(new Window(opened));
}

Window::~Window() {
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::Hear(Engine::Application& application) {
  for (SDL_Event event; SDL_PollEvent(&event) != 0;) Hear(event, application);
  const Engine::TextInput* const field = Engine::TouchRouter::Current().Writing();
  // Only a change goes on from here. From one field straight to another, text input stops and
  // starts again at the new place.
  if (std::exchange(writing, field) == field) return;
  // The last field has taken what was being composed for it.
  SDL_StopTextInput();
  Engine::Input::Current().Compose("");
  if (field == nullptr) return;
  const SDL_Rect place = PlaceOf(*field);
  SDL_SetTextInputRect(&place);
  SDL_StartTextInput();
}

void Window::Hear(const SDL_Event& event, Engine::Application& application) {
  Engine::Input& input = Engine::Input::Current();
  const auto mouse = [&] {
    // Reads the event as one of a mouse button, so only those two cases may call it. Motion and
    // wheel events keep their place in other fields.
    return OnScreen(static_cast<float>(event.button.x), static_cast<float>(event.button.y));
  };
  switch (event.type) {
    case SDL_QUIT:
      return application.Quit();
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
        // Updated at once, so that events later in the queue are placed by the new size.
        Engine::Screen::Current().width = static_cast<float>(event.window.data1);
        Engine::Screen::Current().height = static_cast<float>(event.window.data2);
      } else if (event.window.event == SDL_WINDOWEVENT_HIDDEN ||
                 event.window.event == SDL_WINDOWEVENT_MINIMIZED) {
        SetHidden(true, application);
      } else if (event.window.event == SDL_WINDOWEVENT_SHOWN ||
                 event.window.event == SDL_WINDOWEVENT_RESTORED) {
        SetHidden(false, application);
      } else if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) {
        // What is held now may be let go while another window has the focus, and that release
        // might not arrive here.
        input.ReleaseAll();
      }
      return;

    case SDL_KEYDOWN:
      // SDL sends no text for this key, so it is typed here. Holding it down repeats the event and
      // so the deletion.
      if (event.key.keysym.scancode == SDL_SCANCODE_BACKSPACE) input.Type("\b");
      if (const std::optional<Engine::Key> key = KeyAt(event.key.keysym.scancode)) input.Press(*key);
      return;
    case SDL_KEYUP:
      if (const std::optional<Engine::Key> key = KeyAt(event.key.keysym.scancode)) input.Release(*key);
      return;
    case SDL_TEXTINPUT:
      return input.Type(event.text.text);
    case SDL_TEXTEDITING:
      return input.Compose(event.edit.text);
    case SDL_TEXTEDITING_EXT:
      // The receiver owns the text of this event, so it is freed, but only after Compose has had
      // it.
      input.Compose(event.editExt.text);
      return SDL_free(event.editExt.text);

    case SDL_MOUSEBUTTONDOWN:
      if (event.button.button == SDL_BUTTON_LEFT) input.PressFinger(Engine::MOUSE, mouse());
      return;
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT) input.ReleaseFinger(Engine::MOUSE, mouse());
      return;
    case SDL_MOUSEMOTION:
      return input.MoveFinger(
          Engine::MOUSE, OnScreen(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y)));
    case SDL_MOUSEWHEEL:
      return input.TurnWheel(
          OnScreen(static_cast<float>(event.wheel.mouseX), static_cast<float>(event.wheel.mouseY)),
          event.wheel.preciseY);

    case SDL_FINGERDOWN:
      return input.PressFinger(NumberOf(event.tfinger), OnScreen(event.tfinger));
    case SDL_FINGERMOTION:
      return input.MoveFinger(NumberOf(event.tfinger), OnScreen(event.tfinger));
    case SDL_FINGERUP:
      return input.ReleaseFinger(NumberOf(event.tfinger), OnScreen(event.tfinger));
    default:
      return;
  }
}

void Window::SetHidden(bool hidden, Engine::Application& application) {
  // Hiding can be told twice, as hidden and as minimized. Only a real change passes, so Pause and
  // Resume take turns.
  if (std::exchange(isHidden, hidden) == hidden) return;
  if (hidden) {
    application.Pause();
  } else {
    application.Resume();
  }
}

void Window::Show() {
  Engine::PaintScreen(canvas);
  // Wraps the canvas's pixels without copying them, so freeing the surface leaves them alone. The
  // cast is there because SDL takes no const pointer; the blit only reads from them. A row of 1280
  // pixels takes 5120 bytes.
  SDL_Surface* const picture = SDL_CreateRGBSurfaceWithFormatFrom(
      const_cast<std::uint32_t*>(canvas.Pixels().data()), canvas.Width(), canvas.Height(), 32,
      canvas.Width() * static_cast<int>(sizeof(std::uint32_t)), SDL_PIXELFORMAT_RGB888);
  // Asked for again with each picture, because a change of size makes the window's old surface
  // invalid.
  SDL_BlitSurface(picture, nullptr, SDL_GetWindowSurface(window), nullptr);
  SDL_FreeSurface(picture);
  SDL_UpdateWindowSurface(window);
}

}  // namespace Host
