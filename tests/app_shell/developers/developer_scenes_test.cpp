/*
 * Loads developer scenes by name, works their controls by taps and typed values, and checks which
 * scene or dungeon run comes of it. Open() lets a few frames pass after a load so that the scene
 * can set itself up before its objects are looked up by name. Entering a run takes longer, so the
 * tests wait for a condition and then read the result through Run(). HitCount is tested by itself,
 * with time passed in by hand.
 */
#include <gmock/gmock.h>

#include "app_shell/developers/logic.h"
#include "battle_ui/screen/debug_panel.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/ui/controls/drop_down.h"
#include "engine/ui/controls/text_input.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "support/run_test.h"

namespace {

using testing::Contains, testing::HasSubstr, testing::StartsWith;

class DeveloperScenesTest : public RunTest {
 protected:
  void Open(const std::string& scene) {
    Engine::SceneManager::Current().Load(scene);
    RunFrames(3);
  }
};

TEST_F(DeveloperScenesTest, TheHubLeadsToAllOfThem) {
  for (const auto& [button, there] :
       {std::pair("dungeon", "DungeonSelector"), std::pair("QuickDungeonSelector", "charGroupText"),
        std::pair("splash", "TitleSceneContext")}) {
    Open("Hub");
    TapOn(button);
    RunFrames(3);
    EXPECT_TRUE(IsShown(there)) << button;
  }
  // The loop has loaded the hub three times. A component that survives scene changes and is added
  // again at each visit would be counted more than once here.
  int count = 0;
  Engine::SceneManager::Current().VisitComponents<Gameplay::LoadingLogic>([&](const auto&) { ++count; });
  EXPECT_EQ(count, 1) << "however often the hub was open";
}

TEST_F(DeveloperScenesTest, ADungeonBeginsAtOnceAndLeavesTheProfileAlone) {
  // Read before the run so that it can be compared after the win, which must not add anything to
  // the profile.
  const int blood = Hero()->GetBlood();
  Open("MovementSystem");
  WaitUntil([] { return IsRunning() && IsShown("Debug"); });
  RunFrames(1);
  EXPECT_NEAR(Ilven().Require<MovementComponent>().Position().x, 5, 0.1);
  EXPECT_EQ(Text("Count"), "00");

  // A weak pointer doesn't keep the old run alive. IsRunning() alone could still be answered by
  // that run, so the wait also asks for its end.
  const std::weak_ptr<DungeonRun> last = Run();
  TapOn("Restart");
  WaitUntil([&] { return last.expired() && IsRunning(); });
  RunFrames(60);
  WinBothStages();
  WaitUntil([] { return IsShown("btn_next"); });
  EXPECT_EQ(Hero()->GetBlood(), blood);
  RunFrames(2);
  // Whether the hero gains a level depends on the fight, so this popup is dismissed only if it is
  // there.
  if (IsShown("LevelUpPopup")) TapOn("btn_click");
  TapOn("btn_next");
  WaitForRun();
  EXPECT_EQ(Run()->DungeonId().ToString(), "4_2_Normal");
}

TEST_F(DeveloperScenesTest, TheShortFormShowsAHeroAndRemembersWhatWasEntered) {
  Open("QuickDungeonSelector");
  EXPECT_THAT(Text("lb_stat"), StartsWith("\nAtk : "));
  Shown("charLevelText").Require<Engine::TextInput>().SetValue("3");
  Shown("nodeIdDropdown").Require<Engine::DropDown>().SetValue("2");
  TapOn("btn_enter");
  WaitForRun();
  EXPECT_EQ(Run()->DungeonId().ToString(), "4_2_Normal");
  // The scene is loaded afresh, so the values checked below can't come from the old controls.
  Open("QuickDungeonSelector");
  EXPECT_EQ(Shown("charLevelText").Require<Engine::TextInput>().Value(), "3");
  EXPECT_EQ(Shown("nodeIdDropdown").Require<Engine::DropDown>().Value(), "2");
}

TEST_F(DeveloperScenesTest, MonstersComeByTheirMindsAndTheRulesCanStandStill) {
  Enter();
  const auto countMonsters = [] {
    int count = 0;
    Run()->World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature,
                                        [&](const Entity*) { ++count; });
    return count;
  };
  // With the dungeon logic paused no monster comes by itself, which the count of 0 after 120
  // frames confirms. The one counted at the end must therefore come from the spawn signal.
  Bound<PauseDungeonLogicSignal>()->Dispatch();
  Send(10);
  RunFrames(120);
  EXPECT_EQ(countMonsters(), 0);

  const auto spawn = Bound<SpawnMonsterByAIBehaviourSignal>();
  spawn->Dispatch("nobody's", 1);
  EXPECT_THAT(TakeLog(), Contains(HasSubstr("Not found level base stats with ai: nobody's")));
  const auto& rows = Shared<ConfigManager>()->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  // The name of the behaviour is taken from the config row of character 5004_1 at level 1, so the
  // test doesn't depend on how it is spelled.
  spawn->Dispatch(rows.FindLevelBasedStats(Difficulty::Normal, CharacterId(5004, 1), 1).ai, 1);
  WaitUntil([&] { return countMonsters() == 1; });
}

TEST(HitCountTest, CountsWithoutAPauseAndShowsTwoDigits) {
  HitCount hits;
  for (int i = 0; i < 99; ++i) hits.Add();
  hits.Update(1.4f);
  EXPECT_EQ(hits.Text(), "99");
  // The 100th hit leaves the text at 99 but starts the wait anew. Another 1.4 seconds therefore
  // don't clear it, though 2.8 have passed since the first 99, while 1.4 + 0.2 = 1.6 seconds after
  // the last hit do.
  hits.Add();
  EXPECT_EQ(hits.Text(), "99");
  hits.Update(1.4f);
  EXPECT_EQ(hits.Text(), "99");
  hits.Update(0.2f);
  EXPECT_EQ(hits.Text(), "00");
}

}  // namespace
