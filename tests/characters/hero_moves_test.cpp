/*
 * Plays the hero's moves in full and checks what they leave behind: the speed of the clock, the
 * cameras and effects, the ground under his sword and the health of bystanders. Each round adds
 * its own characters and removes them at the end, but the clock and the scene are shared by all
 * rounds of a test. What one move forgets to restore would therefore be carried into the next.
 */
#include <gmock/gmock.h>

#include "character_control/input/default_user_input.h"
#include "engine/core/clock.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/scene_manager.h"
#include "engine/ui/widget.h"
#include "game_data/equipment/weapon_visual.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"
#include "support/kill.h"

namespace {

class HeroMovesTest : public CharactersTest {
 protected:
  // Looks in the current scene by name; the test below takes null to mean that the object is gone.
  static Engine::SceneObject* Find(const char* name) {
    return Engine::SceneManager::Current().FindObject(name);
  }
};

// The hero's great moves change how fast the game runs and what is seen of it. In the middle of each somebody
// falls, or it is interrupted.
TEST_F(HeroMovesTest, LeaveTheGameAsItWas) {
  const struct {
    int boss;
    const char* skill;
    float moment;  // seconds
  } moves[] = {{40012, "1_FinishMove40012_1", 0.5f},
               {40012, "1_FinishMove40012_1", 1.55f},
               {50000, "1_FinishMove50000_1", 1.3f},
               {50000, "1_FinishMove50000_1", 1.9f},
               {40012, "1_Skill3_1", 0.47f}};
  enum class End { Boss, Hero, Interruption };
  // Read before the first move, since a value taken later could already have been changed by one.
  const float fixedStep = Engine::Clock::Current().FixedStep();
  // Five moments and three endings make 15 rounds. Two of the skills appear at two moments, so
  // they are cut short in different phases.
  for (const auto& [group, name, moment] : moves) {
    for (const End end : {End::Boss, End::Hero, End::Interruption}) {
      SCOPED_TRACE(fmt::format("{} {} {}", name, moment, static_cast<int>(end)));
      Entity& hero = AddHero();
      Entity& boss = AddMindless(group, {2, 0});
      hero.Require<AetherComponent>().Add(100);
      const auto skill = FighterOf(hero).CastSkill(SkillId(name), SkillCastingSource::FromUserInput());
      // Waits by the time that the skill itself reports instead of counting frames, because the
      // move changes how fast the game runs.
      WaitUntil([&, time = moment] { return skill->Elapsed() >= time; });
      if (end == End::Boss) Kill(boss);
      if (end == End::Hero) Kill(hero);
      if (end == End::Interruption) FighterOf(hero).InterruptOngoingSkills();
      RunFrames(360);

      EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
      EXPECT_EQ(Engine::Clock::Current().FixedStep(), fixedStep);
      EXPECT_TRUE(environment->GetUICamera().IsActive());
      // The panel may not exist, and then there is nothing to check. If it does, its first child
      // must be fully transparent.
      if (const auto* const panel = Find("FadePanel")) {
        EXPECT_EQ(panel->Child(0).Require<Engine::Widget>().color.a, 0);
      }
      for (const char* const effect : {"Hush", "LongHush", "Gathering", "Wave", "cinematicZoomTarget"})
        EXPECT_EQ(Find(effect), nullptr) << effect;
      // A hero who has died doesn't go back to standing idle, so only a living one is asked for
      // it.
      if (end != End::Hero) {
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
        EXPECT_EQ(StateOf(hero), "Idle");
        EXPECT_TRUE(hero.Require<MovementComponent>().IsGrounded());
      }
      Remove(hero, boss);
    }
  }
}

TEST_F(HeroMovesTest, KeepTheLongestSwordOutOfTheGround) {
  constexpr int lastHarvest = 6;
  using Buttons = HeroStateMachines::DefaultUserInput;
  // Each move is called once a frame with the number of the frame, and presses the buttons for
  // that frame.
  const std::function<void(Buttons&, int)> moves[] = {
      [](Buttons& buttons, int) { buttons.StartComboAttack(); },
      [](Buttons& buttons, int frame) {
        if (frame % 60 == 0) buttons.StartDash();
        frame % 60 > 8 ? buttons.StartComboAttack() : buttons.StopComboAttack();
      },
      [](Buttons& buttons, int frame) { frame == 0 ? buttons.StartJump() : buttons.StartComboAttack(); },
  };
  for (const auto& move : moves) {
    Entity& hero = AddReadyHero();
    Engine::SceneObject& model = FighterOf(hero).SceneObject();
    Utils::ReplaceWeapon(model, CharacterId(1, 1), {true, lastHarvest, Rarity::Legendary}, *configs);
    // Starts at the ground, so a sword that stays above it leaves 0 here.
    float lowest = 0;
    for (int frame = 0; frame < 240; ++frame) {
      move(ButtonsOf(hero), frame);
      RunFrames(1);
      const Engine::Bounds sword = model.FindDescendant("weapon")->Require<Engine::Renderer>().WorldBounds();
      // The lower edge is half the height below the centre: a centre at 0.5 and a height of 1.2
      // give -0.1, which is still allowed.
      lowest = std::min(lowest, sword.center.y - sword.size.y / 2);
    }
    // The difference of the addresses is the index of the move, as the functions have no name to
    // print.
    EXPECT_GT(lowest, -0.15f) << &move - moves;
    Remove(hero);
  }
}

TEST_F(HeroMovesTest, FinishTheBossAlone) {
  for (const auto& [group, name] :
       {std::pair(40012, "1_FinishMove40012_1"), {50000, "1_FinishMove50000_1"}}) {
    for (const int bystander : {100, 5004}) {  // a rune and a parasite
      SCOPED_TRACE(fmt::format("{} {}", name, bystander));
      Entity& hero = AddReadyHero();
      // Stands only half a unit from the boss, so a finish that strikes around its victim would
      // cost it health.
      Entity& other = AddMindless(bystander, {2.5, 0});
      Entity& boss = AddMindless(group, {2, 0});
      Cast(hero, name);
      // With ten health left the boss has to fall to the move within the 300 frames.
      boss.Require<HealthComponent>().SetHealth(10);
      RunFrames(300);
      EXPECT_FALSE(boss.Require<HealthComponent>().IsAlive());
      EXPECT_TRUE(other.Require<HealthComponent>().IsFullHealth());
      Remove(hero, boss, other);
    }
  }
}

}  // namespace
