/*
 * Checks the skills of groups 5005, 5006, 5007 and 40011 by the harm they do and by what they
 * show: hidden bodies, flames, lanterns and puddles. A test places a mindless caster at the
 * distance its Attack names, casts by hand and then runs frames, either a fixed number or until
 * something appears. LookOf and StatOf take a picture of a fighter before the cast, which is
 * compared with a later one. Only the test of levels lets casters choose their skills themselves.
 */
#include <gmock/gmock.h>

#include "character_control/input/default_user_input.h"
#include "engine/animation/state_animator.h"
#include "engine/effects/particle_system.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/scene_manager.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"

namespace {

// What the chanter, the sporecaster, the stormcaller and Ansel do to the hero, with the shipped skills.
class CasterAttacksTest : public CharactersTest {
 protected:
  // `distance` is the x at which the caster stands, looking left.
  struct Attack {
    int group;
    const char* skill;
    float distance;
  };
  static constexpr Attack BALL{5005, "5005_Skill1_1", 4};
  static constexpr Attack CURSE{5005, "5005_Skill3_1", 4};
  static constexpr Attack SWALLOW{5006, "5006_Skill3_1", 1.4f};
  static constexpr Attack BLINK{5007, "5007_Skill3_1", 4};
  static constexpr Attack LANTERNS{40011, "40011_Skill3_1", 9};
  static constexpr Attack FLARE{40011, "40011_Skill4_1", 5};

  Entity& AddCaster(const Attack& attack) {
    Entity& caster = AddMindless(attack.group, {attack.distance, 0});
    caster.Require<MovementComponent>().SetFacingDirection(Direction::Left);
    return caster;
  }
  // Ask only for a stat the fighter has, since the result of the search is used unchecked.
  static float StatOf(const Entity& fighter, StatsType type) {
    return fighter.Require<StatsComponent>().CharacterStats().FindStats(type)->BakedFloatValue();
  }
  // All that these attacks can hide, and how it is painted.
  static std::vector<std::pair<bool, float>> LookOf(const Entity& fighter) {
    std::vector<std::pair<bool, float>> look;
    const auto& model = FighterOf(fighter).SceneObject();
    for (const auto* const part : model.FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
      look.emplace_back(part->IsSwitchedOn() && part->Object().IsActive(),
                        part->SharedMaterials().front()->Look().gray);
    }
    return look;
  }
};

TEST_F(CasterAttacksTest, HitWhoStandsStillAndGiveHimBackSoon) {
  for (const Attack& attack : {CURSE, SWALLOW, BLINK, FLARE}) {
    SCOPED_TRACE(attack.skill);
    Entity& hero = AddReadyHero();
    Entity& caster = AddCaster(attack);
    Cast(caster, attack.skill);
    int helpless = 0;
    for (int frame = 0; frame < 240; ++frame) {
      RunFrames(1);
      helpless += !IsInControl(hero);
    }
    EXPECT_FALSE(hero.Require<HealthComponent>().IsFullHealth());
    // There is no lower limit here, so an attack that hurts without taking his control passes too.
    EXPECT_LT(helpless, 90);
    Remove(hero, caster);
  }
}

// He himself is hidden from the bite on.
TEST_F(CasterAttacksTest, WhoIsSwallowedIsSeenOnHisWayIn) {
  const Entity& hero = AddReadyHero();
  const auto look = LookOf(hero);
  const Entity& sporecaster = AddCaster(SWALLOW);
  Cast(sporecaster, SWALLOW.skill);
  // The first change from the look before the cast marks the moment he is taken. From there the
  // loop follows the "Prey" object until it is gone, one x for each frame.
  WaitUntil([&] { return LookOf(hero) != look; });
  std::vector<float> way;
  while (const auto* const prey = Engine::SceneManager::Current().FindObject("Prey")) {
    way.push_back(prey->transform.Position().x);
    RunFrames(1);
  }
  EXPECT_GT(way.size(), 8u);
  // The way leads to the right, from the hero near 0 to the sporecaster near 1.4. It may rest, but
  // not go back.
  EXPECT_TRUE(std::is_sorted(way.begin(), way.end()));
  EXPECT_LT(way.front(), 0.2f);
  EXPECT_NEAR(way.back(), FighterOf(sporecaster).Position().x, 0.2f);
}

TEST_F(CasterAttacksTest, MissWhoGetsOutOfTheWay) {
  const struct {
    Attack attack;
    int frame;  // from which on he runs, away from where the caster is then
  } evasions[] = {{SWALLOW, 20}, {BLINK, 80}, {FLARE, 80}};
  for (const auto& [attack, start] : evasions) {
    SCOPED_TRACE(attack.skill);
    Entity& hero = AddReadyHero();
    Entity& caster = AddCaster(attack);
    Cast(caster, attack.skill);
    RunFrames(start);
    // Asked only now, as a caster may have changed sides since the cast. He runs left from one who
    // is still on the right, and right from one who has come up on his left.
    const bool isToTheRight = FighterOf(caster).Position().x < FighterOf(hero).Position().x;
    ButtonsOf(hero).SetRunDirection(isToTheRight ? Direction::Right : Direction::Left, false);
    ButtonsOf(hero).StartRun();
    RunFrames(100);
    EXPECT_TRUE(hero.Require<HealthComponent>().IsFullHealth());
    Remove(hero, caster);
  }
}

TEST_F(CasterAttacksTest, AFlameHurtsWhomItHasReached) {
  const Entity& hero = AddReadyHero();
  Cast(AddCaster(FLARE), FLARE.skill);
  // Stops in the very frame of the first harm, so that the flame is measured where it was when it
  // hurt. Some frames later it could have moved on and be near him by chance.
  for (int frame = 0; frame < 240 && hero.Require<HealthComponent>().IsFullHealth(); ++frame) RunFrames(1);
  const auto* const flame = Engine::SceneManager::Current().FindObject("LanternFlame");
  ASSERT_NE(flame, nullptr);
  // Far beyond the limit, so a flame without particles fails.
  float nearest = 99;
  for (const auto* const part : flame->FindAllInChildren<Engine::ParticleSystem>()) {
    for (const auto& particle : part->Particles())
      nearest = std::min(nearest, std::abs(particle.position.x - FighterOf(hero).Position().x));
  }
  EXPECT_LT(nearest, 0.6f);
}

// Each soon after it has come, also when Ansel's clip is over.
TEST_F(CasterAttacksTest, LanternsHangWhereTheyHit) {
  Cast(AddCaster(LANTERNS), LANTERNS.skill);
  // The frames each animator has been seen, by its address. In its first 44 a lantern may still be
  // on its way; from the 45th on its weapon has to hang within 0.1 of its own height 0.
  std::map<const Engine::StateAnimator*, int> ages;
  for (int frame = 0; frame < 260; ++frame) {
    RunFrames(1);
    Engine::SceneManager::Current().VisitComponents<Engine::StateAnimator>([&](const auto& lantern) {
      if (++ages[&lantern] < 45) return;
      EXPECT_NEAR(lantern.Object().FindChild("Weapon")->transform.LocalPosition().y, 0, 0.1f);
    });
  }
  // Counts each StateAnimator that was ever in the scene, so nothing else in this test may carry
  // one.
  EXPECT_EQ(ages.size(), 3);
}

TEST_F(CasterAttacksTest, MireLeavesItsPuddleOnTheGroundWhereverItEnds) {
  const auto puddle = [] { return Engine::SceneManager::Current().FindObject("Puddle"); };
  for (const Attack& attack : {BALL, CURSE}) {
    SCOPED_TRACE(attack.skill);
    // Nobody is there to be hit, so the mire ends wherever its flight takes it.
    Cast(AddCaster(attack), attack.skill);
    for (int frame = 0; frame < 240 && puddle() == nullptr; ++frame) RunFrames(1);
    ASSERT_NE(puddle(), nullptr);
    // What the puddle hangs on is off the ground in this frame, while the puddle itself lies at
    // exactly 0. It is looked at as soon as it appears.
    EXPECT_NE(puddle()->Parent()->transform.Position().y, 0);
    EXPECT_EQ(puddle()->transform.Position().y, 0);
    // Gives the puddle time to go. If it were still there, the next round would find it at once
    // and check the wrong one.
    RunFrames(60);
  }
}

// In the middle of each attack somebody falls, or it is interrupted.
TEST_F(CasterAttacksTest, EndCleanly) {
  // Picked for each attack, in frames from the cast. With three ends for each of the eight moments
  // this makes 24 rounds.
  const struct {
    Attack attack;
    int frames;
  } moments[] = {{CURSE, 90}, {SWALLOW, 52}, {SWALLOW, 70}, {BLINK, 15},
                 {BLINK, 40}, {BLINK, 90},   {FLARE, 50},   {FLARE, 140}};
  enum class End { Caster, Hero, Interruption };
  for (const auto& [attack, frames] : moments) {
    for (const End end : {End::Caster, End::Hero, End::Interruption}) {
      SCOPED_TRACE(fmt::format("{} {} {}", attack.skill, frames, static_cast<int>(end)));
      Entity& hero = AddReadyHero();
      Entity& caster = AddCaster(attack);
      // Taken before the cast, since the attacks hide, repaint and slow. Afterwards the values
      // have to be exactly these, so a change that is undone only in part is noticed.
      const auto looks = std::pair(LookOf(hero), LookOf(caster));
      const float speed = StatOf(hero, StatsType::MoveSpeed);
      const float weight = StatOf(hero, StatsType::KnockbackWeight);
      Cast(caster, attack.skill);
      RunFrames(frames);
      if (end == End::Caster) Kill(caster);
      if (end == End::Hero) Kill(hero);
      if (end == End::Interruption) FighterOf(caster).InterruptOngoingSkills();
      RunFrames(300);

      for (const char* const effect : {"Warning", "GreatWarning", "MireHand", "MireDrips", "Blink",
                                       "BlinkFlash", "Prey", "StormBurst", "LightOut", "LanternFlame"})
        EXPECT_EQ(Engine::SceneManager::Current().FindObject(effect), nullptr) << effect;
      // Who has been killed is not held to his former look: the hero is left out here, and the
      // caster below.
      if (end != End::Hero) {
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
        EXPECT_EQ(StateOf(hero), "Idle");
        EXPECT_EQ(LookOf(hero), looks.first);
        EXPECT_EQ(StatOf(hero, StatsType::MoveSpeed), speed);
        EXPECT_EQ(StatOf(hero, StatsType::KnockbackWeight), weight);
      }
      if (end != End::Caster) EXPECT_EQ(LookOf(caster), looks.second);
      Remove(hero, caster);
    }
  }
}

// The same kinds begin with less.
TEST_F(CasterAttacksTest, ComeFromALevelOn) {
  const struct {
    Attack attack;
    int level;
  } lessons[] = {{SWALLOW, 12}, {CURSE, 13}, {BLINK, 15}};
  for (const auto& [attack, firstLevel] : lessons) {
    // The level just before and the one itself: CURSE must stay unused for 1200 frames at 12 and
    // be cast at least once at 13.
    for (const int level : {firstLevel - 1, firstLevel}) {
      SCOPED_TRACE(fmt::format("{} {}", attack.skill, level));
      Entity& hero = AddHero();
      auto& health = hero.Require<HealthComponent>();
      Entity& caster = Add(CharacterId(attack.group, 1), {attack.distance, 0}, "B", level);
      bool hasCast = false;
      for (int frame = 0; frame < 1200; ++frame) {
        health.SetHealth(health.MaxHealth());
        RunFrames(1);
        // Stays true once the skill has been seen, even if it is long over when the loop ends.
        hasCast = hasCast || FighterOf(caster).FindOngoingSkill(SkillId(attack.skill)) != nullptr;
      }
      EXPECT_EQ(hasCast, level == firstLevel);
      Remove(hero, caster);
    }
  }
}

}  // namespace
