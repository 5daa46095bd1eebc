#pragma once

#include "dungeon/run/dungeon_run.h"
#include "engine/context/command.h"
#include "engine/context/injection_binder.h"

// Puts the battle screen over a run that has just started, and binds the DungeonDataManager that gathers what
// the run comes to. A layout that can't be loaded is only missing.
class InitBattleInterfaceCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void GatherStatistics() const;
  void GuidePlayer() const;
  static Engine::Promise<> LoadScreen();
  static Engine::Promise<> LoadStartBanner();

  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<MainCharacterData> hero;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
};
