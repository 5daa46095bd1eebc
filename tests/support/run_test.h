#pragma once

#include "dungeon/run/dungeon_run.h"
#include "support/kill.h"
#include "support/player_test.h"

// A run in the whole game, against its own monsters.
class RunTest : public PlayerTest {
 protected:
  using PlayerTest::PlayerTest;
  void SetUp() override;

  // Until it can be seen.
  void Enter(int node = 1);
  void WaitForRun();

  std::string Obstacle() const override;  // to winning the stage

  static std::shared_ptr<DungeonRun> Run() { return Bound<DungeonRun>(); }
  static bool IsRunning();

  static Entity& Ilven() { return *(*Logic::instance)->EntityToControl(); }
  static void Send(float x);

  static void KillAllMonsters();
  void WinBothStages();  // of the first node
  void LoseHero();
};
