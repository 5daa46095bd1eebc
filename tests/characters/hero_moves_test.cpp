#include <gmock/gmock.h>

#include "engine/core/clock.h"
#include "engine/scene/scene_manager.h"
#include "engine/ui/widget.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"
#include "support/kill.h"

namespace {

class HeroMovesTest : public CharactersTest {
 protected:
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
  const float fixedStep = Engine::Clock::Current().FixedStep();
  for (const auto& [group, name, moment] : moves) {
    for (const End end : {End::Boss, End::Hero, End::Interruption}) {
      SCOPED_TRACE(fmt::format("{} {} {}", name, moment, static_cast<int>(end)));
      Entity& hero = AddHero();
      Entity& boss = AddMindless(group, {2, 0});
      hero.Require<AetherComponent>().Add(100);
      const auto skill = FighterOf(hero).CastSkill(SkillId(name), SkillCastingSource::FromUserInput());
      while (skill->Elapsed() < moment) RunFrames(1);
      if (end == End::Boss) Kill(boss);
      if (end == End::Hero) Kill(hero);
      if (end == End::Interruption) FighterOf(hero).InterruptOngoingSkills();
      RunFrames(360);

      EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
      EXPECT_EQ(Engine::Clock::Current().FixedStep(), fixedStep);
      EXPECT_TRUE(environment->GetUICamera().IsActive());
      if (const auto* const panel = Find("FadePanel")) {
        EXPECT_EQ(panel->Child(0).Require<Engine::Widget>().color.a, 0);
      }
      for (const char* const effect : {"Hush", "LongHush", "Gathering", "Wave", "cinematicZoomTarget"})
        EXPECT_EQ(Find(effect), nullptr) << effect;
      if (end != End::Hero) {
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
        EXPECT_EQ(StateOf(hero), "Idle");
        EXPECT_TRUE(hero.Require<MovementComponent>().IsGrounded());
      }
      Remove(hero, boss);
    }
  }
}

TEST_F(HeroMovesTest, FinishTheBossAlone) {
  for (const auto& [group, name] :
       {std::pair(40012, "1_FinishMove40012_1"), {50000, "1_FinishMove50000_1"}}) {
    for (const int bystander : {100, 5004}) {  // a rune and a parasite
      SCOPED_TRACE(fmt::format("{} {}", name, bystander));
      Entity& hero = AddReadyHero();
      Entity& other = AddMindless(bystander, {2.5, 0});
      Entity& boss = AddMindless(group, {2, 0});
      Cast(hero, name);
      boss.Require<HealthComponent>().SetHealth(10);
      RunFrames(300);
      EXPECT_FALSE(boss.Require<HealthComponent>().IsAlive());
      EXPECT_TRUE(other.Require<HealthComponent>().IsFullHealth());
      Remove(hero, boss, other);
    }
  }
}

}  // namespace
