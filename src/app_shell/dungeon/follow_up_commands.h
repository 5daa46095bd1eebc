#pragma once

#include "app_shell/loading/scene_loader.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"
#include "game_data/config/config_manager.h"

class DungeonRun;

// What follows, one after another, when a run has been built.

// The player may have switched the pictures of the maps off.
class CheckDisableMapTerrainCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(run); }
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
};

// Lets the run be seen, and begin.
class FinishSetupDungeonCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<SceneLoader> sceneLoader;
};

class SetupPowerUpRuneSystem final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(run); }
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
};

class SetupEquipmentDropSystem final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<OnEquipmentDropSignal> dropSignal;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
};
