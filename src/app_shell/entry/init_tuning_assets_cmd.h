#pragma once

#include "engine/context/command.h"

// Loads the tuning assets. The game also starts without them.
class InitTuningAssetsCmd final : public Engine::Command {
 public:
  void Execute() override;
};
