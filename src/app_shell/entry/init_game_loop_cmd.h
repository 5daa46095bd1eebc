#pragma once

#include "engine/context/command.h"

// Starts the application's own game loop, which runs in every scene until the end.
class InitGameLoopCmd final : public Engine::Command {
 public:
  void Execute() override;
};
