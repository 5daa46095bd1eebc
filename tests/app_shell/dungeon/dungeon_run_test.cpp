#include "dungeon/run/dungeon_run.h"

#include <gmock/gmock.h>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/context.h"
#include "engine/core/clock.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/damage_from_attack.h"
#include "modifiers/damage/health_component.h"
#include "support/player_test.h"

namespace {

using JsonConfig::Model::HeroAndMonsterConfig;
using testing::Contains;
using testing::HasSubstr;

// A run in the whole game, against monsters who only stand there.
class DungeonRunTest : public PlayerTest {
 protected:
  DungeonRunTest() : PlayerTest(std::filesystem::path()) {
    std::filesystem::copy(ASSETS_FOLDER, assets, std::filesystem::copy_options::recursive);
    Launch();
    EnterMainScene("btn_newGame");
    for (const char* const kind : {"1102_1", "4007_1", "5004_1", "100_1"}) Tame(CharacterId(kind));
    for (const char* const skill : {"Passive/1_Die1_0", "Active/1_Resurrect1_1"}) {
      WriteAsset(fmt::format("Characters/Group_1/SkillConfig/{}.asset", skill), HARMLESS);
    }
  }

  template <class T>
  static std::shared_ptr<T> Shared() {
    return Engine::InjectionBinder::CrossContext().Get<T>();
  }
  static std::shared_ptr<MainCharacterData> Hero() { return Shared<MainCharacterData>(); }

  void Enter(int node = 1) {
    EnterDungeonLogic::Enter({4, node, Difficulty::Normal}, Hero(), EnterDungeonFrom::WorldMap);
    WaitUntil([] { return IsRunning() && !IsShown("LoadingScreen"); });
  }
  static bool IsRunning() {
    return *Logic::instance != nullptr && (*Logic::instance)->EntityToControl() != nullptr;
  }
  static std::shared_ptr<DungeonRun> Run() {
    return Shared<GlobalData>()->GetLastestContext().injectionBinder.Get<DungeonRun>();
  }
  static Entity& Ilven() { return *(*Logic::instance)->EntityToControl(); }
  static void Send(float x) { Ilven().Require<MovementComponent>().ForceSetPosition({x, 0, 0}); }

  static void Kill(const Entity& victim) {
    const auto stats = victim.ShareComponent<StatsComponent>();
    victim.Require<HealthComponent>().ReceiveDamage(std::make_shared<DamageFromAttack>(
        DamageFromAttack::Hit{.scale = 2,
                              .isHpPercent = true,
                              .characterStats = {stats, &stats->CharacterStats()},
                              .buffStats = {stats, &stats->BuffStats()},
                              .requireCasterToBeAlive = false}));
  }
  static void KillAllMonsters() {
    (*Logic::instance)
        ->World()
        .VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, [](const Entity* monster) {
          if (monster->Require<HealthComponent>().IsAlive()) Kill(*monster);
        });
  }

 private:
  static constexpr const char* HARMLESS =
      R"({"__type__": "SkillFrameConfig", "__value__": {"animationName": "Idle", "lifetimeInSeconds": 0.5}})";

  void Tame(const CharacterId& kind) const {
    const auto& characters = Shared<ConfigManager>()->GetConfig<HeroAndMonsterConfig>();
    for (const SkillId& skill : characters.ListAllSortedSkillIdOf(kind)) {
      const auto folder = EnumName(SkillCategoryMethods::ShowParentSkillCategory(skill.Category()));
      const std::string path = fmt::format("Characters/Group_{}/SkillConfig/{}/{}.asset", kind.GroupId(),
                                           folder, skill.StringValue());
      std::filesystem::create_directories((assets / path).parent_path());
      WriteAsset(path, HARMLESS);
    }
  }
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
  Kill(Ilven());
  WaitUntil([] { return Run()->Rules().Result() == DungeonLogic::DungeonResult::Failed; });

  bool isHidden = false;
  const auto resurrect = Shared<GlobalData>()->GetLastestContext().injectionBinder.Get<ResurrectSignal>();
  resurrect->Dispatch([&] { isHidden = true; });
  EXPECT_TRUE(isHidden);
  RunFrames(60);
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Undefined);

  Ilven().Require<HealthComponent>().RecoverHealthBy(1);
  RunFrames(2);
  Kill(Ilven());
  WaitUntil([] { return Run()->Rules().Result() == DungeonLogic::DungeonResult::Failed; });
  resurrect->Dispatch([] {});
  RunFrames(60);
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Failed) << "only once in a run";
}

TEST_F(DungeonRunTest, BeginsAnewAtAnyMoment) {
  Enter();
  const std::weak_ptr<DungeonRun> first = Run();
  Send(10);
  RunFrames(30);
  (*Logic::instance)->DoRestart();
  WaitUntil([&] { return first.expired() && IsRunning(); });
  EXPECT_LT(Ilven().Require<MovementComponent>().Position().x, 5);
}

TEST_F(DungeonRunTest, LeadsBackToTheMainSceneWhenItCantBegin) {
  WriteAsset("Maps/Map4/TerrainCollider/Road.template", R"({"name": "Road"})");
  EnterDungeonLogic::Enter({4, 1, Difficulty::Normal}, Hero(), EnterDungeonFrom::WorldMap);
  RunFrames(2);
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("MapColliderBoundariesConfig")));
  EXPECT_EQ(*Logic::instance, nullptr);
}

}  // namespace
