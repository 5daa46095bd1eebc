#pragma once

#include <string>

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

class ConfigManager;
class DungeonRun;

// Lets the rules of the run stand still: nobody comes, and nothing is won or lost.
class PauseDungeonLogicCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(run); }
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
};

// Brings a monster that has the mind, as eager as it is told.
class SpawnMonsterByAIBehaviourCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::string behaviourName;
  float aggressiveValue = 0;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<DungeonRun> run;
};
