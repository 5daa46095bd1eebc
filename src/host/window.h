#pragma once

#include <memory>

#include "engine/application.h"
#include "engine/rendering/canvas.h"

struct SDL_Window;
union SDL_Event;

namespace Host {

// The game's window, with what the player does in it.
class Window {
 public:
  // In the size of the game's screen. None where there is no display.
  static std::unique_ptr<Window> Open();
  ~Window();

  // Tells the game what has happened in the window since the last call.
  void Hear(Engine::Application& application);
  bool IsHidden() const { return isHidden; }

  void Show();  // the game as it is now

 private:
  explicit Window(SDL_Window* opened) : window(opened) {}
  Window(const Window&) = delete;
  Window& operator=(const Window&) = delete;

  void Hear(const SDL_Event& event, Engine::Application& application);
  void SetHidden(bool hidden, Engine::Application& application);

  SDL_Window* window;
  Engine::Canvas canvas;
  const Engine::TextInput* writing = nullptr;  // only to be compared with
  bool isHidden = false;
};

}  // namespace Host
