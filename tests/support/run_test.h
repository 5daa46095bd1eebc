#pragma once

#include "dungeon/run/dungeon_run.h"
#include "engine/context/context.h"
#include "game_data/profile/main_character_data.h"
#include "interface/scenes/global_data.h"
#include "support/player_test.h"

// A run in the whole game, against its own monsters.
class RunTest : public PlayerTest {
 protected:
  explicit RunTest(const std::filesystem::path& assetsFolder = ASSETS_FOLDER) : PlayerTest(assetsFolder) {}
  void SetUp() override;
  void TearDown() override;

  // Until it can be seen.
  void Enter(int node = 1);
  void WaitForRun();

  template <class T>
  static std::shared_ptr<T> Shared() {
    return Engine::InjectionBinder::CrossContext().Get<T>();
  }
  template <class T>
  static std::shared_ptr<T> Bound() {  // by the run
    return Shared<GlobalData>()->GetLastestContext().injectionBinder.Get<T>();
  }
  static std::shared_ptr<MainCharacterData> Hero() { return Shared<MainCharacterData>(); }
  static std::shared_ptr<DungeonRun> Run() { return Bound<DungeonRun>(); }
  static bool IsRunning();

  static Entity& Ilven() { return *(*Logic::instance)->EntityToControl(); }
  static void Send(float x);

  static void Kill(const Entity& victim);
  static void KillAllMonsters();
  void WinBothStages();  // of the first node
  void LoseHero();
};
