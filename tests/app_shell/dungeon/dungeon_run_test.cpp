#include "dungeon/run/dungeon_run.h"

#include <gmock/gmock.h>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/context.h"
#include "engine/core/clock.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/skill_component.h"
#include "support/run_test.h"

namespace {

using testing::Contains;
using testing::HasSubstr;

class DungeonRunTest : public RunTest {
  using RunTest::RunTest;
};

TEST_F(DungeonRunTest, IsWonStageByStage) {
  Enter();
  const DungeonId node(4, 1, Difficulty::Normal);
  EXPECT_EQ(Hero()->WorldMapData().GetNodeProgress(node).NodeCombatLogInfo().TryCount(), 1);
  std::vector<int> stages;
  (*Logic::instance)->onChangeStage.Subscribe([&](int stage, int) { stages.push_back(stage); });
  bool isWon = false;
  Run()->Rules().dungeonResultEventHandler.Subscribe(
      [&](auto result) { isWon = result == DungeonLogic::DungeonResult::Completed; });

  const auto& objective = (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals();
  EXPECT_EQ(objective.require, 6);
  Send(10);
  WaitUntil([&] {
    KillAllMonsters();
    return objective.IsCompleted();
  });
  EXPECT_TRUE(IsShown("Gate"));
  WaitUntil([] { return !IsShown("Gate"); });
  Send(50);
  WaitUntil([&] { return !stages.empty(); });
  RunFrames(1);
  EXPECT_TRUE(IsShown("Gate")) << "behind him";
  WaitUntil([&] {
    KillAllMonsters();
    return isWon;
  });
  EXPECT_THAT(stages, testing::ElementsAre(2));
}

TEST_F(DungeonRunTest, IsLostWithTheHeroAndGoesOnAfterAResurrection) {
  Enter();
  RunFrames(90);  // he has to stand on his feet first
  LoseHero();
  WaitUntil([] { return IsShown("DungeonLosePopup"); });

  bool isHidden = false;
  const auto resurrect = Shared<GlobalData>()->GetLastestContext().injectionBinder.Get<ResurrectSignal>();
  resurrect->Dispatch([&] { isHidden = true; });
  EXPECT_TRUE(isHidden);
  RunFrames(60);
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Undefined);

  LoseHero();
  resurrect->Dispatch([] {});
  RunFrames(60);
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Failed) << "only once in a run";
}

TEST_F(DungeonRunTest, BeginsAnewAtAnyMomentAndLeavesNothingBehind) {
  Enter();
  std::vector<int> componentCounts;
  for (int i = 0; i < 4; ++i) {
    int count = 0;
    Engine::SceneManager::Current().VisitComponents<Engine::Component>([&](const auto&) { ++count; });
    componentCounts.push_back(count);

    const std::weak_ptr<DungeonRun> last = Run();
    Send(10);
    RunFrames(10 + 20 * i);
    (*Logic::instance)->DoRestart();
    WaitUntil([&] { return last.expired() && IsRunning(); });
    EXPECT_LT(Ilven().Require<MovementComponent>().Position().x, 5);
  }
  EXPECT_EQ(componentCounts[1], componentCounts[3]);
}

// Runs to the nearest monster, or else to the right, and strikes whoever is before him.
void PressButtons(const LogicInterface& logic) {
  if (logic.EntityToControl() == nullptr) return;
  const Entity& hero = *logic.EntityToControl();
  const float x = hero.Require<MovementComponent>().Position().x;
  std::optional<float> way;
  logic.World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, [&](const Entity* monster) {
    const auto role = monster->Require<StatsComponent>().BasicStatsFromConfig().ShowRole();
    if (role == EntityRole::Environment || !monster->Require<HealthComponent>().IsAlive()) return;
    const float wayThere = monster->Require<MovementComponent>().Position().x - x;
    if (!way || std::abs(wayThere) < std::abs(*way)) way = wayThere;
  });

  auto& buttons = hero.Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
  buttons.SetRunDirection(way.value_or(1) < 0 ? Direction::Left : Direction::Right, false);
  if (way && std::abs(*way) < 1.8f) {
    buttons.StopRun();
    buttons.StartComboAttack();
  } else {
    buttons.StopComboAttack();
    buttons.StartRun();
  }
}

std::string Situation(const LogicInterface& logic) {
  std::string situation;
  logic.World().VisitEntities(Aspect::All<HealthComponent>(), [&](const Entity* fighter) {
    const glm::vec2 place = fighter->Require<MovementComponent>().Position();
    const auto& control = fighter->Require<HeroStateMachines::HeroStateMachineComponent>();
    situation += fmt::format(
        "{} is at {}, {} with {} left and {}\n",
        fighter->Require<Skills::SkillComponent>().Character().CharacterId().StringValue(), place.x, place.y,
        fighter->Require<HealthComponent>().Health(), control.HeroStateMachine().GetCurrentStateName());
  });
  return situation;
}

TEST_F(DungeonRunTest, ABeginnerWinsTheFirstNode) {
  Enter();
  // After the pad, which takes everything back in each frame that isn't pressed there.
  (*Logic::instance)->OnInputPolling().Subscribe([](float) { PressButtons(**Logic::instance); });
  for (int second = 0; second < 180 && Run()->Rules().Result() == DungeonLogic::DungeonResult::Undefined;
       ++second) {
    RunFrames(60);
  }
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Completed) << Situation(**Logic::instance);
}

// With files that can be broken.
class FailingRunTest : public DungeonRunTest {
 protected:
  FailingRunTest() : DungeonRunTest(std::filesystem::path()) {
    std::filesystem::copy(ASSETS_FOLDER, assets, std::filesystem::copy_options::recursive);
  }
};

TEST_F(FailingRunTest, LeadsBackToTheMainScene) {
  WriteAsset("Maps/Map4/TerrainCollider/Road.template", R"({"name": "Road"})");
  EnterDungeonLogic::Enter({4, 1, Difficulty::Normal}, Hero(), EnterDungeonFrom::WorldMap);
  RunFrames(2);
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("MapColliderBoundariesConfig")));
  EXPECT_EQ(*Logic::instance, nullptr);
}

TEST_F(DungeonRunTest, TheNextNodeFollowsTheLastOneOfAMapToo) {
  const auto entered = [] { return Shared<DungeonId>()->ToString(); };
  const auto enterAfter = [&](int node) {
    EnterDungeonLogic::Enter({4, node, Difficulty::Normal}, Hero(), EnterDungeonFrom::DungeonSelector);
    EnterDungeonLogic::EnterNext(Hero());
    EXPECT_THAT(TakeLog(), Contains(HasSubstr("Is in loading scene")));
  };
  enterAfter(3);
  EXPECT_EQ(entered(), "4_4_Normal");
  enterAfter(10);
  EXPECT_EQ(entered(), "5_1_Normal");
  EXPECT_EQ(Shared<GlobalData>()->GetEnterDungeonFrom(), EnterDungeonFrom::DungeonSelector);
}

}  // namespace
