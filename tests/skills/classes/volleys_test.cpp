/*
 * Casts skills that launch groups of projectiles and checks when these start, where they end up
 * and what becomes of their caster. Most tests write a File with extras as JSON and one or two
 * manual events, cast it, and then step the fight frame by frame while they watch Projectiles or
 * the caster's health. An event's cookie, such as "sub" or "blood", marks which balls it supplies.
 */
#include <gmock/gmock.h>

#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/classes/parts/volley.h"
#include "skills/classes/scripted_skills_test.h"

namespace {

using testing::ElementsAre;

class VolleysTest : public ScriptedSkillsTest {
 protected:
  const Player hero = Enter(TemplateName::Hero);
};

// The range from 80 to 100 is cut into five steps of (100 - 80) / 5 = 4, each giving its lower
// end, so 100 itself is not among them. The order is left open, and a sixth request throws because
// no angle is given twice.
TEST_F(VolleysTest, GiveEachAngleOnce) {
  Skills::AnglePool pool({80, 100, 5});
  std::vector<float> angles;
  for (int i = 0; i < 5; ++i) angles.push_back(pool.ObtainAngle());
  EXPECT_THAT(angles, testing::UnorderedElementsAre(80, 84, 88, 92, 96));
  EXPECT_THROW(pool.ObtainAngle(), Engine::Exception);
}

// Expected frames are thirtieths of a second. In the first case 0.2 seconds of waiting is frame 6,
// and each interval of 0.5 adds 15. In the second, a scale of 2 brings active frame 30 forward to
// 15, but the intervals keep their length: 0.2 seconds adds 6, and the second wave starts 30 after
// the first.
TEST_F(VolleysTest, LaunchTheirProjectilesInTime) {
  const struct {
    const char* skillClass;
    const char* extras;
    float scaleTime;
    std::vector<int> frames;
  } cases[] = {
      {"Character40012Skill2",
       R"({"emitter": {"waitTime": 0.2, "count": 3, "interval": 0.5, "launchAngle": {"to": 90, "density": 3}}})",
       1,
       {6, 21, 36}},
      {"Character5006Skill1",
       R"({"emitter": {"activeFrame": 30, "waveCount": 2, "waveInterval": 1,
                       "pool": {"patterns": [{"count": 3, "interval": 0.2, "launchAngle": {"to": 90}}]}}})",
       2,
       {15, 21, 27, 45, 51, 57}},
  };
  for (const auto& [skillClass, extras, scaleTime, frames] : cases) {
    const auto skill = Cast(hero, {skillClass, extras, {Manual(Ball(0.1f))}, scaleTime});
    std::vector<int> launches;
    // Launches are counted by entity ids, so a ball counts even if it is gone again soon. The
    // first id is taken after the cast, which leaves out whatever existed by then.
    for (std::uint32_t next = world->ObtainNextEntityUniqueId(); skill->Elapsed() < 2.2f; RunFrames(1)) {
      for (; next < world->ObtainNextEntityUniqueId(); ++next) {
        // The small addition keeps a time just below a whole frame, such as 5.9999, from being cut
        // down to 5.
        launches.push_back(static_cast<int>(skill->Elapsed() * 30 + 0.01f));
      }
    }
    EXPECT_EQ(launches, frames) << skillClass;
  }
}

TEST_F(VolleysTest, BurstWhereTheirProjectilesEndWhateverHappensToTheCaster) {
  const File file{
      "Character5006Skill2",
      R"({"main": {"pool": {"patterns": [{"launchAngle": {"from": 0, "to": 0, "density": 1}}]}}})",
      {Manual(Ball(0.5f, 8)), Manual(Ball(0.5f), "sub")}};
  for (const Direction facing : {Direction::Right, Direction::Left}) {
    hero.movement.SetFacingDirection(facing);
    Cast(hero, file);
    // The caster stops channeling before a single frame has run, yet both the flight and the burst
    // must still follow.
    hero.character.InterruptChannelingSkill();
    std::vector<glm::vec2> main, burst;
    for (int frame = 0; frame < 60 && burst.size() != 3; ++frame) {
      RunFrames(1);
      // This is overwritten for as long as one ball flies, so in the end it holds the last place
      // seen before the burst.
      if (Projectiles().size() == 1) main = Projectiles();
      if (Projectiles().size() == 3) burst = Projectiles();
    }
    ASSERT_EQ(burst.size(), 3);
    ASSERT_EQ(main.size(), 1);
    // At a speed of 8 for 0.5 seconds the ball covers about 4. The absolute value serves both
    // facings.
    EXPECT_GT(std::abs(main[0].x - hero.movement.Position().x), 3);
    for (const glm::vec2& place : burst) EXPECT_LT(glm::distance(place, main[0]), 0.3f);
    hero.character.InterruptOngoingSkills();
    // The burst's balls live for 0.5 seconds and have to be gone before the next facing counts
    // projectiles from one again.
    RunFrames(60);
  }
}

TEST_F(VolleysTest, ARuneIsGoneOnceItIsTouched) {
  const Player rune = Enter(TemplateName::Boss);
  hero.movement.SetPosition({5, 0});
  const auto ball = Ball(20);
  // Without this the ball would outlast the test, as its other lifetime is 20 seconds.
  ball->projectile->lifetimes.push_back(std::make_shared<Skills::ContactLifetime>());
  Cast(rune,
       {"PowerUpRuneSkill", R"({"emitter": {"count": 1, "launchAngle": {"density": 1}}})", {Manual(ball)}});
  const auto& health = rune.entity.Require<HealthComponent>();
  RunFrames(30);
  EXPECT_TRUE(health.IsFullHealth());
  hero.movement.SetPosition({0, 0});
  RunFrames(5);
  EXPECT_TRUE(health.IsDead());
}

// As fast at any frame rate, and not while the game stands still.
TEST_F(VolleysTest, BloodFindsItsWayInTime) {
  const Player blood = Enter(TemplateName::Boss);
  hero.movement.SetPosition({6, 0});
  // Measures every drop against the first one. It also holds when there are no drops, so the count
  // is asserted beforehand.
  const auto haveMet = [this] {
    const auto drops = Projectiles();
    return std::ranges::all_of(drops, [&](const auto& drop) { return glm::distance(drop, drops[0]) < 0.1f; });
  };
  for (const int framesPerSecond : {60, 30, 10}) {
    Cast(blood, {"BloodParticleSkill", R"({"count": 5})", {Manual(Ball(20), "blood")}});
    RunFrames(12);
    const std::vector<glm::vec2> places = Projectiles();
    ASSERT_EQ(places.size(), 5);
    EXPECT_FALSE(haveMet());
    Engine::Clock::Current().SetTimeScale(0);
    RunFrames(30);
    EXPECT_EQ(Projectiles(), places);
    Engine::Clock::Current().SetTimeScale(1);

    int frames = 0;
    // Gives up after two seconds of game time, which is 120, 60 or 20 frames.
    for (; !haveMet() && frames < 2 * framesPerSecond; ++frames) RunFrames(1, 1.0 / framesPerSecond);
    // Frames become seconds here, so that one expectation fits all rates. The tolerance is one
    // frame at 10 a second, where 7 or 8 frames both pass.
    EXPECT_NEAR(static_cast<float>(frames) / static_cast<float>(framesPerSecond), 0.75f, 0.1f)
        << framesPerSecond << " frames a second";
    blood.character.InterruptOngoingSkills();
    RunFrames(2);
  }
}

TEST_F(VolleysTest, BloodFlowsToTheEnemyAndThenItsSourceRunsDry) {
  const Player blood = Enter(TemplateName::Boss);
  hero.movement.SetPosition({6, 0});
  const auto drop = Ball(20);
  drop->projectile->lifetimes.push_back(std::make_shared<Skills::ContactLifetime>());
  Cast(blood, {"BloodParticleSkill", "{}", {Manual(drop, "blood")}});
  RunFrames(10);
  EXPECT_EQ(Projectiles().size(), 3);
  EXPECT_TRUE(RunUntil([&] { return Projectiles().empty(); }));
  const auto& health = blood.entity.Require<HealthComponent>();
  // The source must outlive its last drop by 240 frames and be dead after 80 more, so it dries up
  // between 240 and 320 frames after the drop is gone.
  RunFrames(4 * 60);
  EXPECT_TRUE(health.IsAlive());
  RunFrames(80);
  EXPECT_TRUE(health.IsDead());
}

// With no drop to wait for, the source still has to die within 310 frames of the cast.
TEST_F(VolleysTest, BloodWithoutDropsRunsDryToo) {
  const Player blood = Enter(TemplateName::Boss);
  Cast(blood, {"BloodParticleSkill", R"({"count": 0})", {Manual(Ball(20), "blood")}});
  RunFrames(5 * 60 + 10);
  EXPECT_TRUE(blood.entity.Require<HealthComponent>().IsDead());
}

}  // namespace
