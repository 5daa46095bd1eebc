#pragma once

#include <filesystem>
#include <optional>
#include <span>

#include "engine/application.h"

// The machine's side of the game: a headless one, which has no screen, sound or input devices.
namespace Host {

struct Options {
  Engine::Application::Folders folders{"assets", {}};
  std::optional<int> frames = {};  // none: until the game or the player ends it
  bool fast = false;               // one frame after the other, without waiting for its time
};

// Fails with a message for the player.
Options ReadOptions(std::span<const char* const> arguments);

// Writes what the game logs to the standard output.
void PrintConsole();

// Runs frames until one of the options' ends is reached, the game quits or fails, or a signal asks the
// process to end.
void RunFrames(Engine::Application& application, const Options& options);

}  // namespace Host
