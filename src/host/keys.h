#pragma once

#include <optional>

#include "engine/input/input.h"

namespace Host {

// The game's name for a key, by its place on the keyboard (an SDL_Scancode). None for those that it doesn't
// listen to.
std::optional<Engine::Key> KeyAt(int scancode);

}  // namespace Host
