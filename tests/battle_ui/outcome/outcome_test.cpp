/*
 * Plays runs to their end and checks what follows: what a win or a defeat saves, what is shown,
 * and how next, retry, resurrection and exit lead on, also when a pause or a boss's introduction
 * cuts in. The tests tap buttons and press Back as a player would, or dispatch the signals
 * themselves, and let frames pass until a view is shown. They share the current hero and the
 * current run, and both are looked up again for each question. A retry replaces the run, so a test
 * holds the old one weakly and waits for it to expire before it asks about the new one.
 */
#include <gmock/gmock.h>

#include "ai/ai_component.h"
#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/entity_spawner.h"
#include "engine/camera/camera_cinematics.h"
#include "engine/core/clock.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/utils.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/config/read_config.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/save_and_load_controller.h"
#include "game_data/progress/world_map_data.h"
#include "modifiers/damage/health_component.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

// Node 1 of map 4. Winning it has to unlock node 2 of the same map, which the tests ask for as {4,
// 2}.
const DungeonId NODE(4, 1, Difficulty::Normal);

class OutcomeTest : public RunTest {
 protected:
  // Reads the flag from the hero at each call, so it can stand in a WaitUntil condition.
  static bool HasInput() {
    return Ilven().Require<HeroStateMachines::HeroStateMachineComponent>().UserInput().EnableInput();
  }
  // The monster joins GROUP_B, the group whose creatures the defeat test visits at its end. It may
  // come some frames later, so who needs the entity takes it from the promise.
  static Engine::Promise<Entity*> Spawn(const CharacterId& monster) {
    return (*Logic::instance)
        ->EntitySpawner()
        .SpawnEntity(monster, 1, 12, 0, SpawnSource::Skill, Direction::Left, {1}, EntityGroup::GROUP_B);
  }
  // Until his introduction begins.
  const Engine::CameraCinematics& BringBoss() {
    // The reference is returned so that a test can ask later whether the introduction is over. It
    // belongs to the camera of the current run and must not be used after that run has gone.
    const auto& cinematics = (*Logic::instance)->Camera().Require<Engine::CameraCinematics>();
    Spawn(CharacterId(40012, 1));
    EXPECT_THAT(TakeLog(), Contains(HasSubstr("Cannot find definition"))) << "nobody was prepared for him";
    WaitUntil([&] { return cinematics.IsPlaying(); });
    return cinematics;
  }
  // Always speaks of NODE, even when the current run is at another node.
  static NodeProgress& Progress() { return Hero()->WorldMapData().GetNodeProgress(NODE); }
};

TEST_F(OutcomeTest, AWinIsSavedBeforeItIsShownAndLeadsOn) {
  Enter();
  const float levelBefore = Hero()->GetLevel();
  const int bloodBefore = Hero()->GetBlood();
  const std::size_t itemsBefore = Hero()->InventoryData().GetAllEquipmentCollectDatas().size();
  const EquipmentConfigId item =
      DefaultGenerateEquipmentLogic().GenerateEquipment(101, *Shared<ConfigManager>());
  // Reports a drop by hand, so that there is an item for the win to hand over.
  Bound<OnEquipmentDropSignal>()->Dispatch(item);

  Shared<GlobalData>()->LevelUpCacheData().SetLevelUp(1, 2);
  WinBothStages();
  // Loaded afresh before any result has been waited for: the level in it can only match if the win
  // was written before it was shown.
  const auto saved = Shared<SaveAndLoadController>()->LoadUserData()->GetCurrentCharacter();
  EXPECT_EQ(saved->GetLevel(), Hero()->GetLevel());
  const auto data = Bound<DungeonDataManager>();
  EXPECT_GT(Hero()->GetLevel(), levelBefore);
  EXPECT_EQ(Hero()->GetBlood(), bloodBefore + 60 + 100) << "and the first win's";
  EXPECT_EQ(Hero()->InventoryData().GetAllEquipmentCollectDatas().size(),
            itemsBefore + data->ShowCollectedEquipments().size());
  // The status of a won node has the number of its stars as its value, hence the cast.
  EXPECT_EQ(static_cast<int>(Progress().GetNodeStatus()), data->GetDungeonWinParameter().star);
  EXPECT_TRUE(Progress().WasReceivedFirstTimeReward());
  EXPECT_EQ(Hero()->WorldMapData().GetNodeProgress({4, 2, Difficulty::Normal}).GetNodeStatus(),
            NodeStatus::Unlocked);
  EXPECT_FALSE(HasInput());

  // Until the result is up, each poll kills the hero again and presses Back, and neither may undo
  // the win. The popup is asked for first, because a Back pressed once it is shown would lead out
  // of the result.
  WaitUntil([this] {
    if (IsShown("DungeonWinPopup")) return true;
    Kill(Ilven());  // he was poisoned
    PressBack();
    return false;
  });
  EXPECT_TRUE(Ilven().Require<HealthComponent>().IsAlive());
  EXPECT_EQ(static_cast<int>(Progress().GetNodeStatus()), data->GetDungeonWinParameter().star);
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
  // The views count from 1 and the rules from 0: view 3 shows rule 2.
  EXPECT_EQ(Text("dungeonGetStarConditionViews3", "lb_desc"),
            data->GetDungeonWinParameter().starRules[2].description);
  WaitUntil([] { return IsShown("btn_next"); });
  RunFrames(2);
  EXPECT_TRUE(IsShown("LevelUpPopup"));
  TapOn("btn_click");
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  // Held weakly, as a shared pointer would keep the run alive and the wait below would never end.
  const std::weak_ptr<DungeonRun> won = Run();
  TapOn("btn_next");
  WaitUntil([&] { return won.expired(); });
  WaitForRun();
  EXPECT_EQ(Run()->DungeonId().NodeId(), 2);
  // The new run is at node 2, so the tries at node 1 stay at one.
  EXPECT_EQ(Progress().NodeCombatLogInfo().TryCount(), 1);
}

TEST_F(OutcomeTest, ARewardThatCantBeGivenTakesNothingElseAndComesWithTheNextWin) {
  using JsonConfig::Model::DungeonFirstTimeRewardConfig;
  // Registers the first reward for node 4_1 with the given equipment id; a later call takes the
  // place of an earlier one. The doubled braces are literal ones to fmt, and the single pair takes
  // the id.
  const auto reward = [](int equipment) {
    Shared<ConfigManager>()->Register(ReadConfig<DungeonFirstTimeRewardConfig>(
        fmt::format(R"({{"rewards": {{"4_1": {{"mapId": 4, "nodeId": 1, "rewardType": "RandomEquipment",
                    "value": {}, "quantity": 1}}}}}})",
                    equipment)));
  };
  const auto win = [] { Bound<OnWinSignal>()->Dispatch(); };
  const auto items = [] { return Hero()->InventoryData().GetAllEquipmentCollectDatas().size(); };
  const std::size_t itemsBefore = items();
  Enter();
  // A hair below level 2, so that the little a win brings is enough for a level up. That has to
  // happen although the reward fails.
  Hero()->SetLevel(1.999f);
  reward(99999);
  win();
  // No equipment can be made from 99999. The log names it, and the stars, the unlocked node and
  // the level up are kept all the same.
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("99999")));
  const auto saved = Shared<SaveAndLoadController>()->LoadUserData()->GetCurrentCharacter();
  EXPECT_EQ(saved->WorldMapData().GetNodeProgress(NODE).GetNodeStatus(), NodeStatus::ThreeStar);
  EXPECT_EQ(saved->WorldMapData().GetNodeProgress({4, 2, Difficulty::Normal}).GetNodeStatus(),
            NodeStatus::Unlocked);
  EXPECT_TRUE(Shared<GlobalData>()->LevelUpCacheData().IsLevelUp());
  EXPECT_EQ(items(), itemsBefore);

  reward(201);
  // Two wins but one item: the first of them gives the reward that was still owed, the second
  // finds it received.
  for (int later = 0; later < 2; ++later) win();
  EXPECT_EQ(items(), itemsBefore + 1);
}

TEST_F(OutcomeTest, ALossOffersOneResurrectionThenARetry) {
  Enter();
  // The defeat comes this early on purpose: it must not depend on the hero having landed.
  LoseHero();  // before he has quite arrived
  WaitUntil([] { return IsShown("lb_touch"); });
  EXPECT_FALSE(IsShown("btn_retry"));
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOn("resurrect");
  EXPECT_FALSE(IsShown("DungeonLosePopup"));
  // The resurrection takes the defeat back, so that the rules can decide the run a second time, as
  // they do below.
  EXPECT_EQ(Run()->Rules().Result(), DungeonLogic::DungeonResult::Undefined);

  RunFrames(120);
  LoseHero();
  WaitUntil([] { return IsShown("lb_touch"); });
  // The death he was resurrected from counts as well.
  EXPECT_EQ(Progress().NodeCombatLogInfo().DeathCount(), 2);
  EXPECT_FALSE(IsShown("resurrect"));
  const std::weak_ptr<DungeonRun> lost = Run();
  TapOn("btn_retry");
  WaitUntil([&] { return lost.expired(); });
  WaitForRun();
  // One try for entering and one for the retry; the resurrection adds none.
  EXPECT_EQ(Progress().NodeCombatLogInfo().TryCount(), 2);
  EXPECT_GT(Progress().NodeCombatLogInfo().TotalTime(), 0);
}

TEST_F(OutcomeTest, ThePauseHoldsTheGameAndAFreshRunKnowsNothingOfTheLastOne) {
  Enter();
  // Finds the timer through the current run at each call, so no reference to a timer of a run that
  // has gone is kept.
  const auto seconds = [] { return DungeonTimerSystem::Of((*Logic::instance)->World()).GetTimeElapsed(); };
  RunFrames(90);
  TapOn("btn_pause");
  WaitUntil([] { return IsShown("PausePopup"); });
  RunFrames(2);
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  const float paused = seconds();
  RunFrames(60);
  // Exact equality is meant: not a single step of time may be added during the pause.
  EXPECT_EQ(seconds(), paused);
  TapOn("btn_continue");
  RunFrames(60);
  EXPECT_GT(seconds(), paused);
  // Back opens the menu when it is closed and closes it when it is open.
  PressBack();
  EXPECT_TRUE(IsShown("PausePopup"));
  PressBack();
  EXPECT_FALSE(IsShown("PausePopup"));

  // In the midst of a victory's slow motion.
  Bound<OnWinSignal>()->Dispatch();
  RunFrames(30);
  // Whole seconds, as the total time is compared in them: 3.7 would count as 3. They are read now
  // because the run and its timer are gone after the retry.
  const int played = static_cast<int>(seconds());
  TapOn("btn_pause");
  const std::weak_ptr<DungeonRun> won = Run();
  TapOn("btn_retry");
  // A second tap on the same button must not start another run; the try count of two below would
  // be three.
  TapOn("btn_retry");
  WaitUntil([&] { return won.expired(); });
  WaitForRun();
  EXPECT_EQ(Progress().NodeCombatLogInfo().TryCount(), 2);
  EXPECT_EQ(Progress().NodeCombatLogInfo().TotalTime(), played);
  // Long enough for anything the won run had still planned, such as its popup or its slow motion,
  // to show up in the new one.
  RunFrames(300);
  EXPECT_FALSE(IsShown("DungeonWinPopup"));
  EXPECT_TRUE(HasInput());
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);

  TapOn("btn_pause");
  WaitUntil([] { return IsShown("PausePopup"); });
  RunFrames(2);
  TapOn("btn_exit");
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
}

TEST_F(OutcomeTest, ADefeatWaitsUntilThePauseIsOver) {
  Enter();
  // The rules look at the fight every third frame: in one case they do so when the player pauses.
  for (const int frames : {120, 121, 122}) {
    // Names the frame count in a failure, since the same lines run three times.
    SCOPED_TRACE(frames);
    PressBack();  // the menu is loaded, and comes at once the next time
    WaitUntil([] { return IsShown("PausePopup"); });
    PressBack();
    RunFrames(frames);  // he has to stand on his feet first
    Kill(Ilven());
    // One frame lies between the death and the pause. The three counts follow one another, so this
    // frame falls on a different beat of the rules in each round.
    RunFrames(1);
    PressBack();
    ASSERT_TRUE(IsShown("PausePopup"));
    RunFrames(300);
    // The defeat may be known by now, but it must neither show itself nor set the time going under
    // the open menu.
    EXPECT_EQ(Engine::Clock::Current().TimeScale(), 0);
    EXPECT_FALSE(IsShown("DungeonLosePopup"));
    PressBack();
    WaitUntil([] { return IsShown("lb_touch"); });
    const std::weak_ptr<DungeonRun> lost = Run();
    // Asks the logic directly rather than through a button, and gives the next round a fresh run.
    Bound<LeaveDungeonLogic>()->Retry([] {});
    WaitUntil([&] { return lost.expired(); });
    WaitForRun();
  }
}

TEST_F(OutcomeTest, NothingHoldsTheTimeOnceTheRunBeginsAnew) {
  Enter();
  PressBack();
  WaitUntil([] { return IsShown("PausePopup"); });
  RunFrames(2);
  const std::weak_ptr<DungeonRun> left = Run();
  TapOn("btn_retry");
  // Back arrives twice while the retry is already under way, which could open or close the menu
  // once more. The old run has to go regardless.
  PressBack();
  PressBack();
  WaitUntil([&] { return left.expired(); });
}

TEST_F(OutcomeTest, TestersWinByAButtonAndBackLeadsOutOfTheResult) {
  *Utils::isTester = true;
  // The flag was set before entering, so it already holds when the run's screen comes up.
  Enter();
  RunFrames(200);  // the place's name has gone
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOn("btn_win");
  // Gone at once, so the win can't be asked for twice.
  EXPECT_FALSE(IsShown("btn_win"));
  WaitUntil([] { return IsShown("DungeonWinPopup"); });
  PressBack();
  WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
  EXPECT_TRUE(IsShown("WorldMapPopup"));
}

TEST_F(OutcomeTest, TheFightStandsStillWhileABossIsIntroduced) {
  Enter();
  const auto& cinematics = BringBoss();
  EXPECT_FALSE(HasInput());
  WaitUntil([] { return IsShown("BossNamePopup"); });
  // Input comes back as the last thing: the camera and the name have to be finished in the very
  // frame in which it does, so no frames are run before the next checks.
  WaitUntil([] { return HasInput(); });
  EXPECT_FALSE(cinematics.IsPlaying());
  EXPECT_FALSE(IsShown("BossNamePopup"));
  TapOn("btn_pause");
  WaitUntil([] { return IsShown("PausePopup"); });
}

// Whatever button it has just pressed.
TEST_F(OutcomeTest, AMonsterWhoseMindIsHeldUpComesToRest) {
  Enter();
  RunFrames(90);  // the hero has to stand on his feet first
  Entity* warden = nullptr;
  // The callback writes to a local variable, which is fine because the test waits for it before
  // going on.
  Spawn(CharacterId(1102, 1)).Then([&](Entity* monster) { warden = monster; });
  WaitUntil([&] { return warden != nullptr; });
  const auto& control = warden->Require<HeroStateMachines::HeroStateMachineComponent>();
  const auto state = [&] { return control.HeroStateMachine().GetCurrentStateName(); };
  using HeroStateMachines::DefaultUserInput;
  // Pointers to member functions, so that one loop body serves both buttons. Each round waits
  // until the monster itself presses the button.
  for (const auto button : {&DefaultUserInput::IsInputRun, &DefaultUserInput::IsInputAttack}) {
    WaitUntil([&] {
      if (state() == "Run")
        warden->Require<MovementComponent>().ForceSetPosition({8, 0, 0});  // from there it charges
      return (control.UserInput().*button)();
    });
    // Comes while the button is held. Without a release the monster would go on running or
    // attacking; after 200 frames it has to stand.
    Bound<DisableInputAndAISignal>()->Dispatch(true);
    RunFrames(200);
    EXPECT_EQ(state(), "Idle");
    Bound<DisableInputAndAISignal>()->Dispatch(false);
  }
}

TEST_F(OutcomeTest, AWinDuringAnIntroductionIsSeen) {
  Enter();  // the hero has yet to arrive
  // Leaves the camera with the boss, so the win falls into the middle of the introduction and
  // still has to reach the result's button.
  BringBoss();
  (*Logic::instance)->Win();
  WaitUntil([] { return IsShown("btn_next"); });
  EXPECT_FALSE(IsShown("BlackMaskPopup"));
}

TEST_F(OutcomeTest, ADefeatDuringAnIntroductionEndsItAndLeadsBackIntoTheFight) {
  Enter();
  RunFrames(90);  // the hero has to stand on his feet first
  const auto& cinematics = BringBoss();
  WaitUntil([] { return IsShown("BlackMaskPopup"); });
  LoseHero();
  WaitUntil([] { return IsShown("lb_touch"); });
  EXPECT_FALSE(cinematics.IsPlaying()) << "the camera is still with the boss";
  RunFrames(120);
  EXPECT_FALSE(IsShown("BlackMaskPopup"));
  // The introduction is over, but its end must not hand the input back while the defeat is shown.
  EXPECT_FALSE(HasInput());

  KillAllMonsters();
  RunFrames(1);
  TapOn("resurrect");
  EXPECT_TRUE(HasInput());
  (*Logic::instance)
      ->World()
      .VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, [](const Entity* monster) {
        // The resurrection wakes the monsters' minds again, but a mind may be on only where its
        // owner lives. They were killed just before, so that a switch thrown for everyone would be
        // noticed.
        EXPECT_EQ(monster->Require<AISystem::AIComponent>().Enable(),
                  monster->Require<HealthComponent>().IsAlive());
      });
}

TEST_F(OutcomeTest, ABossThatCantBeShownDoesntHoldTheFight) {
  Enter();
  // He has no model, and so no clip.
  Entity& nobody = *(*Logic::instance)->World().EntityWorld().CreateEntity();
  Bound<PlayBossAppearEffectSignal>()->Dispatch(&nobody);
  EXPECT_FALSE(HasInput());
  RunFrames(2);
  EXPECT_TRUE(HasInput());
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("CacheTemplateArgsComponent")));
}

}  // namespace
