/*
 * Plays single runs in the whole game: SetUp goes as far as the main scene, Enter starts a node
 * and waits until its hero can be controlled. Winning and losing work by killing inside the
 * condition of WaitUntil, so the blow is repeated until the game shows the result.
 */
#include "support/run_test.h"

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/health_component.h"

void RunTest::SetUp() {
  Launch();
  EnterMainScene("btn_newGame");
}

void RunTest::Enter(int node) {
  EnterDungeonLogic::Enter({4, node, Difficulty::Normal}, Hero(), EnterDungeonFrom::WorldMap);
  WaitForRun();
}

void RunTest::WaitForRun() {
  WaitUntil([] { return IsRunning() && !IsShown("LoadingScreen"); });
}

bool RunTest::IsRunning() {
  // The order matters: the second half dereferences what the first has checked. Ilven() does so
  // without a check, so it needs a run.
  return *Logic::instance != nullptr && (*Logic::instance)->EntityToControl() != nullptr;
}

std::string RunTest::Obstacle() const {
  return IsRunning() ? Run()->Rules().UnfinishedReason() : PlayerTest::Obstacle();
}

void RunTest::Send(float x) { Ilven().Require<MovementComponent>().ForceSetPosition({x, 0, 0}); }

void RunTest::KillAllMonsters() {
  (*Logic::instance)
      ->World()
      .VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, [](const Entity* monster) {
        if (monster->Require<HealthComponent>().IsAlive()) Kill(*monster);
      });
}

void RunTest::WinBothStages() {
  Send(10);
  // Monsters that come later are killed too, as each check kills anew. The first stage is over
  // when "Gate" is gone.
  WaitUntil([] {
    KillAllMonsters();
    return !IsShown("Gate");
  });
  Send(50);
  WaitUntil([] {
    KillAllMonsters();
    return Run()->Rules().Result() == DungeonLogic::DungeonResult::Completed;
  });
}

// Some moments make him immune.
void RunTest::LoseHero() {
  WaitUntil([] {
    Kill(Ilven());
    return Run()->Rules().Result() == DungeonLogic::DungeonResult::Failed;
  });
}
