#pragma once

#include "app_shell/loading/scene_loader.h"
#include "dungeon/run/dungeon_run.h"
#include "engine/context/command.h"
#include "engine/context/signal.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "interface/scenes/global_data.h"

class StartDungeonContextSignal : public Engine::Signal<> {};

// Builds the run that was asked for, behind the loading screen, and binds it as a DungeonRun. When a step
// fails, there is no run, and the player is back in the main scene.
class StartDungeonContextCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  using Step = std::function<Engine::Promise<>()>;
  std::vector<Step> Steps() const;
  // The share is that of the whole loading.
  Step Build(Engine::Promise<> (DungeonRun::*step)(), float share = 0) const;
  static Engine::Promise<> InitHackTool();
  // From now on the context hears of births and deaths, and of the result.
  Engine::Promise<> ConnectWorld() const;
  Engine::Promise<> ConnectRules() const;

  ::DungeonId dungeonId;
  std::shared_ptr<MainCharacterData> hero;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<SceneLoader> sceneLoader;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
  std::shared_ptr<DungeonRun> run;
};
