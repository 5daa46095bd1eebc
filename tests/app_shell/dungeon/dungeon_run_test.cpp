/*
 * Plays dungeon runs from entry to result and checks stages, gates, restarts, resurrection, the
 * camera and what happens with broken assets. Tests enter a node, direct the hero with Send() or a
 * scripted player, and wait for conditions in the run, its rules or the scene. A restart replaces
 * the DungeonRun object, so tests hold the old one weakly and wait until it has expired and a run
 * is going again. Fixtures that overwrite or remove assets work on a copy of the game's files.
 */
#include "dungeon/run/dungeon_run.h"

#include <gmock/gmock.h>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/entity_spawner.h"
#include "engine/animation/clip_player.h"
#include "engine/camera/camera.h"
#include "engine/context/context.h"
#include "engine/core/clock.h"
#include "engine/input/input.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/ui/screen.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "modifiers/damage/health_component.h"
#include "support/run_test.h"
#include "support/scripted_player.h"

namespace {

using testing::Contains;
using testing::HasSubstr;

// The inherited constructors let a derived fixture choose how the game is set up, as
// FailingRunTest does with Game::Copied.
class DungeonRunTest : public RunTest {
  using RunTest::RunTest;
};

TEST_F(DungeonRunTest, IsWonStageByStage) {
  Enter();
  const DungeonId node(4, 1, Difficulty::Normal);
  // Entering counts as a try by itself, before anything is won or lost.
  EXPECT_EQ(Hero()->WorldMapData().GetNodeProgress(node).NodeCombatLogInfo().TryCount(), 1);
  std::vector<int> stages;
  (*Logic::instance)->onChangeStage.Subscribe([&](int stage, int) { stages.push_back(stage); });
  bool isWon = false;
  Run()->Rules().dungeonResultEventHandler.Subscribe(
      [&](auto result) { isWon = result == DungeonLogic::DungeonResult::Completed; });

  // Kept by reference, so the waits below see the goals change without fetching them again.
  const auto& objective = (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals();
  EXPECT_EQ(objective.require, 6);
  Send(10);
  // One call reaches only the monsters present at that moment, so the killing is repeated at each
  // poll until the goal of six is met.
  WaitUntil([&] {
    KillAllMonsters();
    return objective.IsCompleted();
  });
  EXPECT_TRUE(IsShown("Gate"));
  // The gate is still closed when the goal is met and opens a little later. The hero has to wait
  // for that before he is sent on.
  WaitUntil([] { return !IsShown("Gate"); });
  Send(50);
  WaitUntil([&] { return !stages.empty(); });
  RunFrames(1);
  EXPECT_TRUE(IsShown("Gate")) << "behind him";
  WaitUntil([&] {
    KillAllMonsters();
    return isWon;
  });
  // There is exactly one change, to stage 2. Winning the last stage must not announce another.
  EXPECT_THAT(stages, testing::ElementsAre(2));
}

TEST_F(DungeonRunTest, TheObjectiveAlsoCountsWhoComesOutOfOthers) {
  Enter(9);
  const auto& objective = (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals();
  EXPECT_EQ(objective.require, 4);
  Send(15);
  WaitUntil([&] {
    KillAllMonsters();
    return objective.IsCompleted();
  });
  // The goal grows during the fight: the 4 known at the start and 3 more that came out of a
  // monster make 7. Code that shows or compares the goal can't read it once and keep it.
  EXPECT_EQ(objective.require, 7) << "with the brood of one Broodbearer";
}

TEST_F(DungeonRunTest, BeginsWhenThePlayerSeesIt) {
  // Shared by the first entry and the restart. Timer and arrival clip must both be below 0.1
  // seconds, so loading may not use up any noticeable part of the beginning.
  const auto expectBeginning = [] {
    EXPECT_LT(DungeonTimerSystem::Of(Run()->World()).GetTimeElapsed(), 0.1f);
    const auto& hero = *Ilven().Require<EntityGameObjectComponent>().GameObject();
    const auto* const arrival = hero.FindInChildren<Engine::ClipPlayer>()->Find("Spawn");
    EXPECT_TRUE(arrival->IsPlaying());
    EXPECT_LT(arrival->time, 0.1f);
    EXPECT_NEAR(Engine::Camera::Main()->ViewPoint({0, 0, 0}).y, 0.28f, 0.01f) << "the ground";
  };
  Enter(5);
  expectBeginning();
  // Moves the timer and the clip well past 0.1 seconds, so the second check fails if a restart
  // carries either of them over.
  RunFrames(60);
  const std::weak_ptr<DungeonRun> last = Run();
  (*Logic::instance)->DoRestart();
  WaitUntil([&] { return last.expired() && IsRunning(); });
  expectBeginning();
}

TEST_F(DungeonRunTest, IsLostWithTheHeroAndGoesOnAfterAResurrection) {
  Enter();
  RunFrames(90);  // he has to stand on his feet first
  LoseHero();
  WaitUntil([] { return IsShown("DungeonLosePopup"); });

  bool isHidden = false;
  const auto resurrect = Bound<ResurrectSignal>();
  resurrect->Dispatch([&] { isHidden = true; });
  // No frame has run since the dispatch, so the callback has to be called within it.
  EXPECT_TRUE(isHidden);
  // A key pressed in the same frame as the resurrection must not upset it. The hero still has half
  // his health and the run is still undecided a second later.
  Engine::Input::Current().Press(Engine::Key::Space);  // with another finger
  Engine::Input::Current().Release(Engine::Key::Space);
  RunFrames(60);
  EXPECT_NEAR(Ilven().Require<HealthComponent>().Percent(), 0.5f, 0.01f);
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
    // Counts the components of the whole scene at the start of each round, before this round's
    // fight adds its own.
    Engine::SceneManager::Current().VisitComponents<Engine::Component>([&](const auto&) { ++count; });
    componentCounts.push_back(count);

    const std::weak_ptr<DungeonRun> last = Run();
    Send(10);
    // The restart comes after 10, 30, 50 and 70 frames, to catch the fight at different moments.
    RunFrames(10 + 20 * i);
    (*Logic::instance)->DoRestart();
    WaitUntil([&] { return last.expired() && IsRunning(); });
    EXPECT_LT(Ilven().Require<MovementComponent>().Position().x, 5);
  }
  // The first count is left out, since things made once and kept may appear during the first
  // round. Between the counts compared lie two restarts, and nothing may have been added by them.
  EXPECT_EQ(componentCounts[1], componentCounts[3]);
}

TEST_F(DungeonRunTest, BeginsAnewWhoeverComesMeanwhile) {
  Enter();
  const std::weak_ptr<DungeonRun> last = Run();
  (*Logic::instance)->DoRestart();
  for (int frame = 0; frame < 12; ++frame) {
    // The locked pointer lives only inside this block. If it were held across RunFrames, the test
    // itself would keep the old run from ending.
    if (const auto run = last.lock()) {
      // A monster is added in each frame in which the old run still exists, so some arrive while
      // it is being taken down.
      run->EntitySpawner().SpawnEntity(CharacterId(100, 1), 1, 3, 0, SpawnSource::Dungeon_System,
                                       Direction::Right, {1}, EntityGroup::GROUP_B);
    }
    RunFrames(1);
  }
  WaitUntil([&] { return last.expired() && IsRunning(); });
}

TEST_F(DungeonRunTest, LeadsNowhereOnceItBeginsAnew) {
  Enter();
  Send(10);
  // The way must be open first, or the hero couldn't reach the next stage and the test would prove
  // nothing.
  WaitUntil([] {
    KillAllMonsters();
    return !IsShown("Gate");
  });
  const std::weak_ptr<DungeonRun> last = Run();
  (*Logic::instance)->onChangeStage.Subscribe([](int, int) { ADD_FAILURE(); });
  (*Logic::instance)->DoRestart();
  // Sends the hero on after the restart was asked for. A change of stage from here on calls the
  // subscriber above, which fails the test.
  Send(50);
  WaitUntil([&] { return last.expired() && IsRunning(); });
}

TEST_F(DungeonRunTest, ClosesTheGateBeforeTheHeroCanTurnBackIntoIt) {
  Enter();
  Send(10);
  WaitUntil([] {
    KillAllMonsters();
    return !IsShown("Gate");
  });
  // Holds the key for the way back, so that the hero turns towards the gate as soon as he is
  // through.
  Engine::Input::Current().Press(Engine::Key::A);
  RunFrames(10);
  Send(41.5f);
  // A count of 0 shows that the goals of the new stage have replaced the completed ones.
  WaitUntil([] { return (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals().count == 0; });
  // Four frames of 0.3 seconds each make the movement per frame large, which is when a closing
  // gate could catch the hero inside it.
  RunFrames(4, 0.3);
  const glm::vec2 place = Ilven().Require<MovementComponent>().Position();
  EXPECT_GT(place.x, 40);
  EXPECT_GE(place.y, 0) << "it pushed him into the ground";
}

// On screens of all shapes.
class HeroPictureTest : public DungeonRunTest, public testing::WithParamInterface<float> {
 protected:
  // The width is set while the fixture is constructed, so it is in place before SetUp and the test
  // body.
  HeroPictureTest() { Engine::Screen::Current().width = GetParam(); }

  // From where to where he is seen: 0 is the left end of the picture, 1 the right one.
  static std::pair<float, float> Extent() {
    const Engine::Camera& camera = *Engine::Camera::Main();
    // Starts with the ends the wrong way round, so the first mesh replaces both of them and later
    // ones can only widen the range.
    std::pair<float, float> extent{std::numeric_limits<float>::max(), std::numeric_limits<float>::lowest()};
    const Engine::SceneObject& model = *Ilven().Require<EntityGameObjectComponent>().GameObject();
    for (const auto* part : model.FindAllInChildren<Engine::SkinnedMeshRenderer>()) {
      const Engine::Bounds bounds = part->WorldBounds();
      // Only x matters here, so the two opposite corners of the bounds are enough. The result
      // covers all skinned meshes of the model together.
      extent.first = std::min(extent.first, camera.ViewPoint(bounds.center - bounds.size / 2.0f).x);
      extent.second = std::max(extent.second, camera.ViewPoint(bounds.center + bounds.size / 2.0f).x);
    }
    return extent;
  }
};

TEST_P(HeroPictureTest, HoldsHimWhereverHeRunsBehindAGate) {
  using Engine::Key;
  Engine::Input& input = Engine::Input::Current();
  Enter();
  Send(10);
  WaitUntil([] {
    KillAllMonsters();
    return (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals().count >= 3;
  });
  Send(35);
  // Keeps him running against the gate, so that he is already in motion when it opens.
  input.Press(Key::D);
  WaitUntil([] {
    KillAllMonsters();
    return !IsShown("Gate");
  });

  // Through the gate in a dash, out of which he leaps, and back again before it closes.
  const struct {
    // Direction key to hold, key to tap along with it, and the number of frames to watch
    // afterwards. The first row dashes right for 14 frames and the second leaps back left for 40;
    // all four take 164 frames.
    Key way;
    Key move;
    int frames;
  } moves[] = {{Key::D, Key::L, 14}, {Key::A, Key::K, 40}, {Key::D, Key::L, 10}, {Key::D, Key::K, 100}};
  float last = Engine::Camera::Main()->Object().transform.Position().x;
  for (const auto& [way, move, frames] : moves) {
    // Releases the opposite direction first, so both are never held at once. In the first round
    // this has no effect, since only D is down.
    input.Release(way == Key::D ? Key::A : Key::D);
    input.Press(way);
    input.Press(move);
    input.Release(move);
    for (int frame = 0; frame < frames; ++frame) {
      RunFrames(1);
      // Checked in every frame and not just at the end, because the camera could lose him briefly
      // while he turns.
      EXPECT_GE(Extent().first, 0);
      EXPECT_LE(Extent().second, 1);
      const float now = Engine::Camera::Main()->Object().transform.Position().x;
      // The camera may follow quickly but not by half a unit or more in one frame, which would be
      // seen as a cut.
      EXPECT_NEAR(now, last, 0.5) << "it jumped";
      last = now;
    }
  }
  EXPECT_TRUE(IsShown("Gate")) << "behind him";
}

TEST_P(HeroPictureTest, ShowsHimWholeOrNotAtAllBesideABoss) {
  Enter(5);
  WaitUntil([] { return IsShown("BossNamePopup"); });
  RunFrames(60);  // the camera has arrived
  const auto [left, right] = Extent();
  // He fails this only if the left edge of the picture cuts through him. From -0.2 to -0.05 he is
  // wholly outside and from 0.1 to 0.3 wholly inside, but -0.1 to 0.05 shows a part of him.
  EXPECT_TRUE(left >= 0 || right <= 0) << left << " to " << right;
}

INSTANTIATE_TEST_SUITE_P(Widths, HeroPictureTest, testing::Values(960, 1280, 1680));

// Fights to the end, with the level that a hero has by then and nothing but his first weapon.
struct Stretch {
  int node;
  int level;
};
// Lets the test framework print the parameter as readable text instead of raw bytes.
std::ostream& operator<<(std::ostream& out, const Stretch& stretch) { return out << "node " << stretch.node; }

class PlaythroughTest : public DungeonRunTest, public testing::WithParamInterface<Stretch> {
 protected:
  ScriptedPlayer player;
};

TEST_P(PlaythroughTest, IsWonByWhoKnowsTheGame) {
  const auto [node, level] = GetParam();
  // The seed is the node's number, so the same node draws the same random numbers in each test run
  // and a lost fight can be repeated.
  Engine::Random::Current().Seed(node);
  Hero()->SetLevel(static_cast<float>(level));
  Enter(node);
  player.Play();
  // One round is about a second of play: 50 frames of 1/60 plus one of 0.17 make 1.003 seconds.
  // After 300 rounds, about five minutes, a run without a result counts as failed.
  for (int second = 0; second < 300 && Run()->Rules().Result() == DungeonLogic::DungeonResult::Undefined;
       ++second) {
    RunFrames(50);
    RunFrames(1, 0.17);  // phones stutter
  }
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Completed)
      << ScriptedPlayer::DescribeScene();
  WaitUntil([] { return IsShown("DungeonWinPopup"); });
}

// A road, a road with gates, and the bosses who have to be finished.
INSTANTIATE_TEST_SUITE_P(Nodes, PlaythroughTest,
                         testing::Values(Stretch{1, 1}, Stretch{4, 6}, Stretch{5, 14}, Stretch{10, 18}));

// With files that can be broken.
class FailingRunTest : public DungeonRunTest {
 protected:
  // WriteAsset changes files, so these tests need their own copy of the assets and must not touch
  // the shared ones.
  FailingRunTest() : DungeonRunTest(Game::Copied) {}
};

constexpr auto FIRST_SPAWNER = "Maps/Map4/Spawner/Node1.template";

// A node with one stage, to which only these monsters come.
std::string SpawnerOf(std::string_view spawn) {
  constexpr std::string_view SPAWNER = R"({{"components": {{"DungeonSpawnConfig": {{"config":
      {{"stages": [{{"waves": [{{"challenges": [{{"spawn": {}}}]}}]}}]}}}}}}}})";
  return fmt::format(SPAWNER, spawn);
}

TEST_F(FailingRunTest, IsWonWithoutTheMonstersWhoCantGetReady) {
  WriteAsset(FIRST_SPAWNER, SpawnerOf(R"({"monsterId": "5004_1", "spawnCount": 2, "skillPool": "9"})"));
  Enter();
  // Neither of the two monsters can appear, so nobody can be killed. The node must not wait for
  // them and ends as completed.
  WaitUntil([] { return Run()->Rules().Result() == DungeonLogic::DungeonResult::Completed; });
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("There isn't any level of Spawn skill")));
}

TEST_F(FailingRunTest, ShowsItsResultEvenWithoutTheMomentBefore) {
  WriteAsset("UIPrefabs/Battle/DungeonLoseEffectConfig.template", "{}");
  WriteAsset("UIPrefabs/Battle/DungeonWinEffectConfig.template", "{}");
  Enter();
  LoseHero();
  WaitUntil([] { return IsShown("lb_touch"); });
  // Resurrecting in the same run lets one test pass through both the lost and the won ending, each
  // with an empty effect config.
  TapOn("resurrect");
  WinBothStages();
  WaitUntil([] { return IsShown("DungeonWinPopup"); });
  EXPECT_THAT(TakeLog(), AllOf(Contains(HasSubstr("DungeonLoseByTimeEffectEditor")),
                               Contains(HasSubstr("DungeonWinEffectEditor"))));
}

// A file to overwrite, what to write into it, and a part of the message expected in the log.
struct Damage {
  std::string file;
  std::string content;
  std::string message;
};
std::ostream& operator<<(std::ostream& out, const Damage& damage) {
  // A road file with an empty template is printed as "Road, MapColliderBoundariesConfig", which
  // tells cases with the same file apart.
  return out << std::filesystem::path(damage.file).stem().string() << ", " << damage.message;
}

class DamagedRunTest : public FailingRunTest, public testing::WithParamInterface<Damage> {};

TEST_P(DamagedRunTest, LeadsBackToTheMainScene) {
  WriteAsset(GetParam().file, GetParam().content);
  // Starts the entry directly and waits for the main scene below, because no run can be expected
  // to begin.
  EnterDungeonLogic::Enter({4, 1, Difficulty::Normal}, Hero(), EnterDungeonFrom::WorldMap);
  RunFrames(2);
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  EXPECT_THAT(TakeLog(), Contains(HasSubstr(GetParam().message)));
  // A failed start must clear the global logic pointer and leave time running at normal speed, or
  // the main scene would inherit both.
  EXPECT_EQ(*Logic::instance, nullptr);
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
}

// The damage is found at different stages: a missing config, a hero who can't be built, a level
// without stats, and a value rejected while the file is parsed, which is reported with its
// position.
INSTANTIATE_TEST_SUITE_P(
    Files, DamagedRunTest,
    testing::Values(Damage{"Maps/Map4/TerrainCollider/Road.template", "{}", "MapColliderBoundariesConfig"},
                    Damage{"Characters/Group_1/SkillConfig/Move/1_Jump1_1.asset",
                           R"({"__type__": "SkillFrameConfig", "__value__": {}})", "character id: 1_1"},
                    Damage{"UIPrefabs/Battle/HUDParent.template", "{}", "character id: 1_1"},
                    Damage{FIRST_SPAWNER, SpawnerOf(R"({"monsterId": "5004_1", "monsterLevel": 99})"),
                           "stats of character id 5004_1 99"},
                    Damage{FIRST_SPAWNER, SpawnerOf(R"({"monsterId": "5004_1", "spawnCount": -1})"),
                           R"(Line 2, column 94: "spawnCount")"}));

class UntunedRunTest : public FailingRunTest {
 protected:
  // Removed in the constructor, after the base has made the copy and before the test enters a run.
  UntunedRunTest() { std::filesystem::remove(assets / "TuningAssets/HackTool.asset"); }
};

TEST_F(UntunedRunTest, GoesWithoutWhatOnlyDevelopersNeed) {
  Enter();
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("HackTool")));
}

TEST_F(DungeonRunTest, TheNextNodeFollowsTheLastOneOfAMapToo) {
  const auto entered = [] { return Shared<DungeonId>()->ToString(); };
  const auto enterAfter = [&](int node) {
    // No frame runs between the two calls, so the second comes while the first is still loading.
    // That is logged, but the shared id already names the next node.
    EnterDungeonLogic::Enter({4, node, Difficulty::Normal}, Hero(), EnterDungeonFrom::DungeonSelector);
    EnterDungeonLogic::EnterNext({4, node, Difficulty::Normal}, Hero());
    EXPECT_THAT(TakeLog(), Contains(HasSubstr("Is in loading scene")));
  };
  enterAfter(3);
  EXPECT_EQ(entered(), "4_4_Normal");
  // Node 10 is the last of map 4, so the next one is the first of map 5 and not a node 11.
  enterAfter(10);
  EXPECT_EQ(entered(), "5_1_Normal");
  // EnterNext isn't told where the player came from, so the origin given to Enter has to be kept.
  EXPECT_EQ(Shared<GlobalData>()->GetEnterDungeonFrom(), EnterDungeonFrom::DungeonSelector);
}

}  // namespace
