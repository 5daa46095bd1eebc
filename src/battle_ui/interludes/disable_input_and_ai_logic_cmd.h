#pragma once

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

class DungeonRun;

// Freezes or releases the fighters who are there now. One release is enough, however often they were frozen.
class DisableInputAndAILogicCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  bool disable = false;
  std::shared_ptr<DungeonRun> run;
};
