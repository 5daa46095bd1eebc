#pragma once

#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/application.h"

// The machine's side of the game.
namespace Host {

class Window;

struct Options {
  Engine::Application::Folders folders{"assets", {}};
  bool asksForHelp = false;               // the options are listed, and no game starts
  std::optional<int> frames = {};         // none: until the game or the player ends it
  bool fast = false;                      // one frame after the other, without waiting for its time
  bool isHeadless = false;                // without a window, even where there is a display
  bool isTester = false;                  // with the testers' tools
  std::string scene = {};                 // where developers go from the title, if anywhere
  std::vector<std::string> taps = {};     // buttons to tap on before, in this order
  std::filesystem::path screenshot = {};  // where to put a picture of the last frame, if anywhere
  glm::ivec2 screenSize{1280, 720};
};

// Fails with a message for the player.
Options ReadOptions(std::span<const char* const> arguments);

// Writes what the game logs to the standard output.
void PrintConsole();

// Runs frames, in the window if there is one, until one of the options' ends is reached, the game quits, or a
// signal asks the process to end. Without a window also until the game fails.
void RunFrames(Engine::Application& application, const Options& options, Window* window = nullptr);

}  // namespace Host
