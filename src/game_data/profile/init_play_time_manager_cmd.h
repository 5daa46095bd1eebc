#pragma once

#include "engine/context/command.h"
#include "foundation/time/game_loop.h"

// Begins to count the current hero's play time. Once in an application's life; fails the second time.
class InitPlayTimeManagerCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<GameLoop> gameLoop;
};
