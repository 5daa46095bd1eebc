/*
 * Plays the battle screen with simulated fingers, keys and a mouse wheel, and checks what comes of
 * it in the hero and in the widgets. The fixture enters a run and lets the hero land; its helpers
 * find widgets by name and the hero through Ilven(). A test usually puts in input or raises a game
 * event, runs frames so that the game can answer, and then reads the state, a position or a label.
 * Input, clock and screen are shared through Current(), so a press has to be followed by its
 * release, and a paused clock set going again, before the next step can count on them.
 */
#include <gmock/gmock.h>

#include "battle_ui/health/multi_bar_view.h"
#include "battle_ui/input/developer_keys.h"
#include "battle_ui/input/joy_stick.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "characters/monster_navigator_component.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "dungeon/run/entity_spawner.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/panel.h"
#include "engine/ui/screen.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/scene/camera_utils.h"
#include "foundation/utils.h"
#include "game_data/config/characters/monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/die_system.h"
#include "modifiers/damage/health_component.h"
#include "support/layout.h"
#include "support/run_test.h"
#include "support/touch.h"

namespace {

using testing::HasSubstr;
using testing::IsEmpty;

// The battle screen over the first stage, before the hero has met anybody.
class BattleScreenTest : public RunTest {
 protected:
  void SetUp() override {
    RunTest::SetUp();
    Enter();
    RunFrames(90);  // he stands on his feet
  }

  // The point is looked up anew at each call, so for a widget that moves, such as the knob
  // "target", two calls can give two places. Keep the result in a variable where the first place
  // is needed later.
  static glm::vec2 PointOf(std::string_view name) {
    return Shown(name).Require<Engine::Widget>().ScreenPoint();
  }

  // Leaves the finger down. It stays there until Release is called with the same finger number,
  // which lets a test run frames or raise events while the button is held.
  static void Press(std::string_view name, int finger = 1) {
    Engine::Input::Current().PressFinger(finger, PointOf(name));
  }
  static void Release(std::string_view name, int finger = 1) {
    Engine::Input::Current().ReleaseFinger(finger, PointOf(name));
  }
  static HeroStateMachines::DefaultUserInput& Buttons() {
    return Ilven().Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
  }
  // Makes a string of its own from the name, so that the result still holds after the state
  // machine has gone on.
  static std::string State() {
    return std::string(Ilven()
                           .Require<HeroStateMachines::HeroStateMachineComponent>()
                           .HeroStateMachine()
                           .GetCurrentStateName());
  }
  // Both halves fall between two frames, so the game has to notice a press whose key is up again
  // by the time the frame runs. Tests that need a key held for some frames call Input themselves.
  static void PressKey(Engine::Key key) {
    Engine::Input::Current().Press(key);
    Engine::Input::Current().Release(key);
  }
  static float HeroX() { return Ilven().Require<MovementComponent>().Position().x; }
  static HealthComponent& Health() { return Ilven().Require<HealthComponent>(); }

  // Sends the hero forward and waits until group B has a creature. Each visit overwrites the
  // pointer, so with several monsters the last one visited is returned. The wait ends only on a
  // pointer that isn't null, which is what allows the dereference.
  Entity& MeetMonster() {
    Entity* monster = nullptr;
    Send(10);
    WaitUntil([&] {
      (*Logic::instance)
          ->World()
          .VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature,
                                [&](Entity* found) { monster = found; });
      return monster != nullptr;
    });
    return *monster;
  }

  // Raises only the event of a hit, without an attack being played, so that the listeners can be
  // tested with exact numbers. The drop is passed for both amounts, and the one who hits may be
  // null.
  static void Hit(Entity* by, Entity& target, float healthDrop) {
    DamageSystem::Instance().entityBeHitEventHandler.Raise({by, &target, healthDrop, healthDrop, false});
  }
};

TEST_F(BattleScreenTest, TheStickTurnsTheHeroByTheWayThatItGoes) {
  Engine::Input& input = Engine::Input::Current();
  const glm::vec2 middle = PointOf("JoyStick");
  const float start = HeroX();
  input.PressFinger(1, middle);
  // 400 to the side is far outside the stick. The knob has to stop 75 from the middle, in the
  // direction of the finger, while the hero still runs.
  input.MoveFinger(1, middle + glm::vec2(400, 30));
  RunFrames(30);
  const float right = HeroX();
  EXPECT_GT(right, start + 0.5f);
  EXPECT_NEAR(glm::distance(PointOf("target"), middle), 75, 0.5) << "as far as its circle";

  // From 400 back to 40 the finger stays on the right side of the middle, and yet the hero has to
  // turn left. The direction comes from the way the finger moves, not from the side it is on.
  input.MoveFinger(1, middle + glm::vec2(40, 30));
  RunFrames(30);
  EXPECT_LT(HeroX(), right - 0.5f) << "drawn back, but still right of the middle";

  input.ReleaseFinger(1, middle);
  // These frames let him come to a halt, so that the position taken next is one of rest.
  RunFrames(20);
  const float rest = HeroX();
  RunFrames(20);
  EXPECT_NEAR(HeroX(), rest, 0.01);
  // The comparison below is exact, so the knob must have finished its way back by then.
  RunFrames(100);
  EXPECT_EQ(PointOf("target"), PointOf("mbackground"));
}

TEST_F(BattleScreenTest, TheStickSteersFromEveryRowOfPixels) {
  for (const float height : {720, 1080, 1440, 2160}) {
    Engine::Screen::Current().height = height;
    // Keeps the picture at 16:9, so 720 rows give 1280 columns and 2160 give 3840. The two frames
    // after it let the layout follow before the stick is looked up.
    Engine::Screen::Current().width = height * 16 / 9;
    RunFrames(2);
    // Rounding puts the finger on a whole pixel, and the move below has no vertical part, so the
    // direction must come from the horizontal part alone.
    const glm::vec2 middle = glm::round(PointOf("JoyStick"));
    for (const Direction way : {Direction::Right, Direction::Left}) {
      Engine::Input::Current().PressFinger(1, middle);
      Engine::Input::Current().MoveFinger(1, middle + glm::vec2(way == Direction::Right ? 50 : -50, 0));
      RunFrames(3);
      EXPECT_EQ(Buttons().RunDirection(), way) << height;
      // Each direction starts with a fresh press in the middle. Without the release, the second
      // one would be a drag on from the first.
      Engine::Input::Current().ReleaseFinger(1, middle);
      RunFrames(3);
    }
  }
}

TEST_F(BattleScreenTest, AHeldStickLetsGoWhenTheScreenIsTakenAway) {
  Engine::Input& input = Engine::Input::Current();
  input.PressFinger(1, PointOf("JoyStick"));
  input.MoveFinger(1, PointOf("JoyStick") + glm::vec2(50, 5));
  RunFrames(3);
  EXPECT_TRUE(Buttons().RunDirection() == Direction::Right);
  // The finger is never released here. Only the disappearance of the interface can end the run.
  Shown("BattleInterface").SetActive(false);
  RunFrames(30);
  const float rest = HeroX();
  RunFrames(20);
  EXPECT_NEAR(HeroX(), rest, 0.01);
}

TEST_F(BattleScreenTest, TheWheelMovesTheKnobOnlyWhereALayoutSaysSo) {
  const glm::vec2 middle = PointOf("target");
  // Returns how far the knob went sideways in the given frames. An amount of 0 leaves the wheel
  // alone and so measures only the glide that is still going on. The wheel is turned over the
  // knob's first place, even when the knob has left it.
  const auto turnWheel = [&](float amount, int frames) {
    const float before = PointOf("target").x;
    if (amount != 0) Engine::Input::Current().TurnWheel(middle, amount);
    RunFrames(frames);
    return PointOf("target").x - before;
  };
  EXPECT_EQ(turnWheel(1, 5), 0);

  // With a factor set, a turn of 1 moves the knob to the left and a turn of -1 to the right. The
  // glide has to die out completely: after 120 more frames the movement is exactly 0. The hero
  // must not move through any of this.
  Shown("JoyStick").Require<JoyStick>().scrollWheelFactor = 2000;
  const float start = HeroX();
  EXPECT_LT(turnWheel(1, 5), -1);
  EXPECT_LT(turnWheel(0, 120), -1) << "it glides on";
  EXPECT_EQ(turnWheel(0, 5), 0);
  EXPECT_GT(turnWheel(-1, 5), 1);
  EXPECT_EQ(HeroX(), start);

  Tap(Shown("JoyStick").Require<Engine::Widget>());
  RunFrames(120);
  EXPECT_EQ(PointOf("target"), middle) << "a finger ends the glide";
}

TEST_F(BattleScreenTest, AKnobThatIsLetGoComesIntoItsPanelWhereALayoutSaysSo) {
  Engine::SceneObject& stick = Shown("JoyStick");
  stick.Add<Engine::Panel>().clips = true;
  auto& window = stick.Require<Engine::Widget>();
  // The window is made so small that a knob dragged to its limit sticks out of it.
  window.size = {120, 120};
  const auto& knob = Shown("target").Require<Engine::Widget>();
  for (const bool isRestricted : {false, true}) {
    stick.Require<JoyStick>().restrictWithinPanel = isRestricted;
    for (const glm::vec2 way : {glm::vec2(400, 30), glm::vec2(-30, -100)}) {
      Press("JoyStick");
      Engine::Input::Current().MoveFinger(1, window.ScreenPoint() + way);
      RunFrames(2);
      Engine::Input::Current().ReleaseFinger(1, window.ScreenPoint() + way);
      // Just one frame after the release, an unrestricted knob hasn't yet glided back into the
      // window, while a restricted one must already be inside. Two opposite corners are enough to
      // tell whether the whole knob is covered.
      RunFrames(1);
      EXPECT_EQ(window.Covers(knob.WorldPoint({0, 0})) && window.Covers(knob.WorldPoint({1, 1})),
                isRestricted);
    }
  }
}

TEST_F(BattleScreenTest, ASkillThatTestersAskOfAnotherFighterIsNotKeptForLater) {
  *Utils::isTester = true;
  MeetMonster();
  const Entity& other = *DeveloperKeys::FindOther(Ilven());
  const auto& buttons = other.Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
  // The pause has to come before the key. While the fighter's time stands still the request stays
  // in its input; one frame after it runs again, the request must be gone, whether or not it could
  // be carried out.
  other.Require<TimeScaleComponent>().Pause();
  PressKey(Engine::Key::Keypad1);
  RunFrames(2);
  EXPECT_TRUE(buttons.IsInputSkill()) << "it waits while a blow freezes the fighter";
  other.Require<TimeScaleComponent>().Unpause();
  RunFrames(1);
  EXPECT_FALSE(buttons.IsInputSkill()) << "one who is still appearing can't take it up";
}

TEST_F(BattleScreenTest, TapsWaitWhileABlowFreezesTheHero) {
  auto& time = Ilven().Require<TimeScaleComponent>();
  for (const auto& [button, state] : {std::pair{"btn_attack", "ComboAttack1"}, {"btn_heal", "Skill"}}) {
    time.Pause();
    Tap(Shown(button).Require<Engine::Widget>());
    // The whole tap, press and release, passes while the hero is frozen, so the state seen after
    // Unpause can only come from a tap that was remembered.
    RunFrames(6);
    time.Unpause();
    RunFrames(2);
    EXPECT_EQ(State(), state);
    // Long enough for one action to end. If the tap were answered a second time, he would be in
    // another action instead of "Idle".
    RunFrames(90);
    EXPECT_EQ(State(), "Idle") << "it counts once";
  }
}

TEST_F(BattleScreenTest, ThumbsAndKeysAskForTheSame) {
  Press("btn_attack");
  RunFrames(3);
  EXPECT_THAT(State(), HasSubstr("Combo"));
  Release("btn_attack");
  // He has to finish the blow first, so that the jumps below start from rest.
  WaitUntil([&] { return State() == "Idle"; });

  for (const bool isKey : {false, true}) {
    if (isKey) {
      PressKey(Engine::Key::K);
    } else {
      Tap(Shown("btn_jump").Require<Engine::Widget>());
    }
    RunFrames(5);
    EXPECT_GT(Ilven().Require<MovementComponent>().Position().y, 0.1f) << isKey;
    WaitUntil([&] { return State() == "Idle"; });
  }
}

TEST_F(BattleScreenTest, KeysWaitWhileTheGameIsPaused) {
  auto& aether = Ilven().Require<AetherComponent>();
  // Full aether and a health of 1 make every forbidden action visible: a skill would lower the
  // aether, and a potion would raise the health.
  aether.Add(aether.ShowMaxValue());
  Health().SetHealth(1);
  Engine::Clock::Current().SetTimeScale(0);
  RunFrames(1);
  using enum Engine::Key;
  for (const Engine::Key key : {Space, U, J, K, L}) {
    PressKey(key);
    RunFrames(2);
  }
  Engine::Clock::Current().SetTimeScale(1);
  // Time runs again here, so a key kept from the pause would now take effect and show in the
  // checks below.
  RunFrames(30);
  EXPECT_EQ(aether.ShowValue(), aether.ShowMaxValue());
  EXPECT_EQ(Health().Health(), 1);
  EXPECT_EQ(State(), "Idle");
}

TEST_F(BattleScreenTest, ABossTakesTheButtonsOnlyWhileItIsFinished) {
  DieSystem& endings = DamageSystem::Instance().DieSystem();
  // Tells whether the attack button starts a combo. The answer is read after the release, three
  // frames after the press.
  const auto strikes = [this] {
    Press("btn_attack");
    RunFrames(3);
    Release("btn_attack");
    return State().starts_with("Combo");
  };
  Press("btn_attack");
  RunFrames(10);
  // The offer comes while the thumb is still on the attack button. The release that follows must
  // still reach the button, or it would keep its pressed size.
  endings.finishOffered.Raise();
  Release("btn_attack");
  RunFrames(90);
  EXPECT_EQ(Shown("btn_attack").transform.LocalScale(), glm::vec3(1)) << "it hears the thumb that was on it";
  EXPECT_TRUE(Shown("btn_finish").IsActive());
  EXPECT_FALSE(strikes());
  auto& aether = Ilven().Require<AetherComponent>();
  // With full aether, a skill key can't fail merely for want of it, so "Idle" shows that the keys
  // themselves are shut off.
  aether.Add(aether.ShowMaxValue());
  using enum Engine::Key;
  for (const Engine::Key key : {J, K, L, U, I, O}) {
    Engine::Input::Current().Press(key);
    RunFrames(3);
    EXPECT_EQ(State(), "Idle");
    Engine::Input::Current().Release(key);
  }
  // The finish button has to go as soon as the event is raised, with no frame between, and the
  // attack button works again.
  endings.finishOver.Raise();
  EXPECT_FALSE(IsShown("btn_finish"));
  EXPECT_TRUE(strikes());
}

TEST_F(BattleScreenTest, SkillButtonsShowWhatIsMissing) {
  const Engine::SceneObject& skill = Shown("btn_skill1");
  const auto& icon = Shown("btn_skill1", "sp_icon").Require<Engine::Sprite>();
  EXPECT_NE(icon.material, nullptr) << "he has no aether yet";
  EXPECT_THAT(Text("lb_value"), testing::StartsWith("0/"));

  auto& aether = Ilven().Require<AetherComponent>();
  // The label follows the change at once, while the icon's material is cleared by the next frame.
  // Hence the frame is run only after the text is checked.
  aether.Add(aether.ShowMaxValue());
  EXPECT_EQ(Text("lb_value"), fmt::format("{0}/{0}", aether.ShowMaxValue()));
  RunFrames(1);
  EXPECT_EQ(icon.material, nullptr);
  EXPECT_FALSE(Shown("btn_skill1", "wgCooldown").IsActive());

  Tap(skill.Require<Engine::Widget>());
  RunFrames(10);
  EXPECT_LT(aether.ShowValue(), aether.ShowMaxValue());
}

// Adds nothing to the fixture, but gives the test a suite name of its own, by which a test filter
// can choose it or leave it out.
class ShippedBattleScreenTest : public BattleScreenTest {};

TEST_F(ShippedBattleScreenTest, HasPicturesForSpentPotionsAndEveryBarOfABoss) {
  const auto& potion = Shown("btn_heal", "sp_icon").Require<Engine::Sprite>();
  // A copy, since the sprite is a live reference and its name is what changes when the potions are
  // spent.
  const std::string full = potion.spriteName;
  // The condition does the work: each round brings the health back down to 1 and taps again, until
  // the icon shows another picture.
  WaitUntil([&] {
    Health().SetHealth(1);
    Tap(Shown("btn_heal").Require<Engine::Widget>());
    return potion.spriteName != full;
  });
  EXPECT_THAT(LayoutFaults(), IsEmpty());

  Shown("boss", "wg").SetActive(true);
  auto& bars = *Shown("boss").FindInChildren<MultiBarView>();
  for (const auto& [key, row] :
       Shared<ConfigManager>()->GetConfig<JsonConfig::Model::MonsterConfig>().constantStat) {
    bars.Init(row.healthBarCount);
    for (int emptied = 0; emptied < row.healthBarCount; ++emptied) {
      // Stops in the middle of each bar in turn. With 3 bars the values are about 0.83, 0.5 and
      // 0.17, so each bar is once the one partly filled.
      bars.SetValue(1 - (emptied + 0.5) / row.healthBarCount);
      EXPECT_THAT(LayoutFaults(), IsEmpty()) << key;
    }
  }
}

TEST_F(BattleScreenTest, HealthFallsAtOnceAndItsShadowLater) {
  auto& trailing = Shown("hero", "tweenDrop").Require<Engine::Slider>();
  const auto& front = Shown("hero", "sp_drop").Require<Engine::Sprite>();
  RunFrames(1);
  EXPECT_EQ(Text("lb_percen"), "100%");
  const int maximum = Health().MaxHealth();

  // The multiplication must come first: in whole numbers 6 / 10 would be 0. What the division cuts
  // off is covered by the tolerance below.
  Health().SetHealth(maximum * 6 / 10);
  RunFrames(6);
  EXPECT_NEAR(front.fillAmount, 0.6, 0.002);
  // After 6 frames the front has already fallen to 0.6, but the shadow hasn't started. It follows
  // within the next 50 and ends slightly below the front, at 0.595.
  EXPECT_EQ(trailing.Value(), 1);
  RunFrames(50);
  EXPECT_NEAR(trailing.Value(), 0.595, 0.002);

  Health().SetHealth(1);
  RunFrames(1);
  EXPECT_EQ(Text("lb_percen"), "1%");
}

TEST_F(BattleScreenTest, ABossBringsItsPanelAndAnArrowPointsToItFromAfar) {
  const Engine::SceneObject& panel = Shown("boss", "wg");
  EXPECT_FALSE(panel.IsActive());
  Entity& monster = MeetMonster();
  const auto tag = std::make_shared<EntityTagComponent>();
  // An ordinary monster is treated as a boss once it carries this tag, which saves the test from
  // going to a real one.
  tag->AddTag(EntityTag::Boss);
  monster.AddComponent(tag);
  RunFrames(2);
  EXPECT_TRUE(panel.IsActive());
  EXPECT_EQ(Text("boss", "lb_step"), "X1");
  EXPECT_FALSE(Text("boss", "lb_name").empty());

  // Monster at 28 and hero at 5 are 23 apart, enough to put the monster out of view. The right
  // side of the arrow then has to lie at 1280, give or take a pixel.
  monster.Require<MovementComponent>().ForceSetPosition({28, 0, 0});
  Send(5);
  RunFrames(60);
  EXPECT_NEAR(Shown("MonsterNavigatorView", "sprite").Require<Engine::Sprite>().ScreenPoint({1, 0}).x, 1280,
              1);
}

TEST_F(BattleScreenTest, ArrowsToACrowdLieNeitherOnOneAnotherNorOnTheObjective) {
  for (int i = 0; i < 9; ++i) {
    // Even numbers give five monsters of one kind and odd numbers four of the other, each kind
    // with its own position, so the arrows have to be spread for a mixed crowd.
    const CharacterId kind(i % 2 == 0 ? 5004 : 4007, 1);
    Run()->EntitySpawner().SpawnEntity(kind, 1, 3, i % 2 == 0 ? 0.0f : 3.0f, SpawnSource::Dungeon_System,
                                       Direction::Right, {1}, EntityGroup::GROUP_B);
  }
  RunFrames(30);
  Send(35);
  for (const float width : {960, 1280, 1680}) {
    Engine::Screen::Current().width = width;
    RunFrames(30);
    std::vector<float> heights;
    Engine::SceneManager::Current().VisitComponents<MonsterNavigatorView>([&](const auto& arrow) {
      // Inactive arrows are left out, since their places would spoil the distances measured below.
      if (!arrow.Object().IsActive()) return;
      heights.push_back(arrow.sprite->ScreenPoint().y);
      EXPECT_LT(arrow.sprite->ScreenPoint({1, 0}).x,
                Shown("objective", "lb_content").template Require<Engine::Widget>().ScreenPoint({0, 0}).x);
    });
    // Once sorted, only neighbours need comparing: if each is more than 22 above the last, no two
    // of them can be closer.
    std::sort(heights.begin(), heights.end());
    EXPECT_GE(heights.size(), 9u) << width;
    for (std::size_t i = 1; i < heights.size(); ++i) EXPECT_GT(heights[i] - heights[i - 1], 22) << width;
  }
}

TEST_F(BattleScreenTest, NeitherABrokenMonsterNorOneThatGoesCostsTheOthersTheirArrows) {
  std::vector<Entity*> monsters;
  for (int i = 0; i < 3; ++i) {
    Run()
        ->EntitySpawner()
        .SpawnEntity(CharacterId(5004, 1), 1, 28, 0, SpawnSource::Dungeon_System, Direction::Right, {1},
                     EntityGroup::GROUP_B)
        .Then([&](Entity* monster) { monsters.push_back(monster); });
  }
  // The monsters are handed over through a callback that writes into the local list, so the test
  // has to wait for all three before it uses an index.
  WaitUntil([&] { return monsters.size() == 3; });
  monsters[0]->RemoveComponent<CachingComponent>();
  RunFrames(2);
  // With every arrow hidden, only the LateUpdate below can bring any back. Of the three monsters
  // the first lacks a component and the second is deleted, which leaves exactly one arrow.
  for (Entity* const monster : monsters) monster->Require<MonsterNavigatorComponent>().Hide();
  monsters[1]->Delete();
  Run()->World().EntityWorld().LateUpdate();

  int arrows = 0;
  Engine::SceneManager::Current().VisitComponents<MonsterNavigatorView>(
      [&](const auto& arrow) { arrows += arrow.Object().IsActive(); });
  EXPECT_EQ(arrows, 1);
  EXPECT_THAT(TakeLog(), testing::Contains(HasSubstr("CachingComponent")));
}

TEST_F(BattleScreenTest, HitsInARowAreCountedUntilTheyCease) {
  Entity& monster = Ilven();  // whoever is hit
  for (int i = 0; i < 3; ++i) {
    Hit(&Ilven(), monster, 0);
    // A pause of 50 frames doesn't break the row. After the third hit 50 and 62 frames go by, 112
    // in all, and the counter has to be gone.
    RunFrames(50);
  }
  EXPECT_EQ(Text("ComboCounterView", "lb"), "3");
  RunFrames(62);
  EXPECT_FALSE(Shown("ComboCounterView", "container").IsActive());
  Hit(&Ilven(), monster, 0);
  EXPECT_EQ(Text("ComboCounterView", "lb"), "1");
  // The label begins again at 1, but the data keeps the 3 of the earlier, longer row.
  EXPECT_EQ(Bound<DungeonDataManager>()->ComboCount(), 3);
}

TEST_F(BattleScreenTest, StarsAreForFastAndCarefulHeroes) {
  const auto data = Bound<DungeonDataManager>();
  Health().SetMaxHealth(1000);
  // 300 of 1000 is exactly 30 percent and still earns the third star. One point more, 301 in all,
  // loses it, so the limit itself is allowed.
  Hit(nullptr, Ilven(), 300);
  EXPECT_EQ(data->GetDungeonWinParameter().star, 3);
  Hit(nullptr, Ilven(), 1);
  const DungeonWinParameter result = data->GetDungeonWinParameter();
  EXPECT_EQ(result.star, 2);
  EXPECT_EQ(result.hpLost, 301);
  EXPECT_EQ(result.levelAfter, result.levelBefore);
  EXPECT_THAT(result.starRules[2].description, HasSubstr("30"));

  // Here the limit is shut out: 119 passes and 120 doesn't.
  EXPECT_TRUE(ClearWithinTimeStarRule(119).isComplete);
  EXPECT_FALSE(ClearWithinTimeStarRule(120).isComplete);
}

TEST_F(BattleScreenTest, ThePlayerIsToldWhatToDoAndWhereToGo) {
  EXPECT_EQ(Text("lb_stage"), "STAGE: 1/2");
  EXPECT_EQ(Text("objective", "text"), "NEW");
  EXPECT_FALSE(IsShown("DungeonEffectGoNextStageView"));
  Send(10);
  const auto& goal = (*Logic::instance)->DungeonObjectiveManager().CurrentStageGoals();
  WaitUntil([&] {
    // Killing is repeated in every round of the wait, so monsters that appear later are dealt with
    // too.
    KillAllMonsters();
    return goal.IsCompleted();
  });
  EXPECT_EQ(Text("objective", "text"), "COMPLETE");
  EXPECT_THAT(Shown("objective", "lb_content").Require<Engine::Label>().text,
              testing::StartsWith("[57B02CFF]Kill all enemies"));
  WaitUntil([] { return IsShown("DungeonEffectGoNextStageView"); });
  // Only the hero's walk onward takes the sign away and moves the count of stages from 1 to 2.
  Send(50);
  WaitUntil([] { return !IsShown("DungeonEffectGoNextStageView"); });
  EXPECT_EQ(Text("lb_stage"), "STAGE: 2/2");
}

TEST_F(BattleScreenTest, AWinBetweenTwoStagesTakesTheSignAway) {
  Send(10);
  WaitUntil([] {
    KillAllMonsters();
    return IsShown("DungeonEffectGoNextStageView");
  });
  (*Logic::instance)->Win();
  RunFrames(2);
  EXPECT_FALSE(IsShown("DungeonEffectGoNextStageView"));
}

TEST_F(BattleScreenTest, FoundEquipmentIsShownOnePieceAfterAnother) {
  RunFrames(90);                                               // the place's name has gone
  CameraUtils::GetCamera(CameraGroup::UI_1).SetActive(false);  // as at the end of a boss
  const auto& configs = *Shared<ConfigManager>();
  std::vector<std::string> names;
  for (int i = 0; i < 3; ++i) {
    const EquipmentConfigId item = DefaultGenerateEquipmentLogic().GenerateEquipment(101, configs);
    names.push_back(EquipmentUtils::GetName(item, CharacterId(1, 1), configs));
    // All three pieces are reported while the camera is off. None may be lost or shown unseen:
    // after the camera is back, the first must still be the first.
    Bound<OnEquipmentDropSignal>()->Dispatch(item);
  }
  RunFrames(30);
  CameraUtils::GetCamera(CameraGroup::UI_1).SetActive(true);
  for (const std::string& name : names) {
    RunFrames(10);
    // Ends the test at once if the popup is missing, as the text below is read from it.
    ASSERT_TRUE(IsShown("DungeonPickupPopup")) << name;
    EXPECT_THAT(Text("DungeonPickupPopup", "lb_text"), HasSubstr(name));
    EXPECT_THAT(LayoutFaults(), IsEmpty());
    // Together with the 10 frames above, each piece takes 134. The popup is thus checked 10, 144
    // and 278 frames after the camera is back, and after 412 it must be gone.
    RunFrames(124);
  }
  RunFrames(10);
  EXPECT_FALSE(IsShown("DungeonPickupPopup"));
  EXPECT_EQ(Bound<DungeonDataManager>()->ShowCollectedEquipments().size(), 3u);
}

TEST_F(BattleScreenTest, FitsOnEveryScreen) {
  Shown("boss", "wg").SetActive(true);
  // Long texts are written straight into the labels, so the layout is tried with wide contents
  // that this stage wouldn't bring by itself.
  for (const auto& [name, text] :
       {std::pair("lb_name", "The Mother of the Roots"), {"lb_step", "X10"}, {"lb_percent", "100%"}}) {
    Shown("boss", name).Require<Engine::Label>().text = text;
  }
  Shown("hero", "lb_name").Require<Engine::Label>().text = "Bartholomew4";
  Shown("lb_playTime").Require<Engine::Label>().text = "100:00";
  for (const glm::vec2 size :
       {glm::vec2(720, 720), glm::vec2(960, 720), glm::vec2(1280, 720), glm::vec2(2520, 1080)}) {
    Engine::Screen::Current().width = size.x;
    Engine::Screen::Current().height = size.y;
    RunFrames(2);
    EXPECT_THAT(LayoutFaults(), IsEmpty()) << size.x;
  }
}

}  // namespace
