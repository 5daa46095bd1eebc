#include "host/open_address.h"

#include <SDL.h>

#include "engine/core/console.h"

namespace Host {

// No shell reads the address: it is an argument of its own.
void OpenAddress(const std::string& address) {
  if (SDL_OpenURL(address.c_str()) == 0) return;
  Engine::Console::Current().Warning(fmt::format("'{}' can't be opened: {}", address, SDL_GetError()));
}

}  // namespace Host
