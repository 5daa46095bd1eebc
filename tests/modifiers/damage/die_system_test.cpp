/*
 * Plays the end of a boss: its guard opens, the finishing move is offered, the hero casts it, and
 * the boss dies or the chance is lost. The fixture counts the offers, losses and endings that the
 * die system announces, and the tests step frames until a counter or a state changes. A boss has
 * to have appeared before its guard is opened, and the offer comes only some time after that.
 * Tests of the parameterized suite run once for each shipped boss.
 */
#include "modifiers/damage/die_system.h"

#include "ai/ai_component.h"
#include "character_control/input/default_user_input.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/skill_component.h"
#include "support/characters_test.h"
#include "support/shipped_monsters.h"

namespace {

// The hero and the shipped bosses, who only stand there.
class DieSystemTest : public CharactersTest {
 protected:
  DieSystemTest() {
    endings.finishOffered.Subscribe([this] { ++offers; });
    endings.finishOutOfReach.Subscribe([this] { ++losses; });
    endings.finishOver.Subscribe([this] { ++ends; });
  }

  Entity& AddBoss(int group) {
    Entity& boss = Add(CharacterId(group, 1), {2, 0});
    // Keeps the boss from acting, so it stays where the distances of a test expect it. A test that
    // wants a fight switches this on again.
    boss.Require<AISystem::AIComponent>().manualEnable = false;
    RunFrames(120);  // it has appeared
    return boss;
  }

  // Opens the guard directly, without wearing the boss down. The offer must not come within the
  // first 30 frames, and the further 120 leave time for it.
  void OpenGuard() {
    endings.TriggerVulnerableState();
    endings.TriggerVulnerableStateAndStartDistanceTracking();
    RunFrames(30);
    EXPECT_EQ(offers, 0) << "while it still staggers";
    RunFrames(120);
  }

  // Refers to the system inside the battle's own damage system, which the base class has set up by
  // the time this is bound.
  DieSystem& endings = damageSystem->DieSystem();
  int offers = 0;
  int losses = 0;
  int ends = 0;
};

class BossEndingTest : public DieSystemTest, public testing::WithParamInterface<ShippedMonster> {};

TEST_P(BossEndingTest, ABossGivesUpAndDiesOfTheMoveThatIsMeantForIt) {
  const Entity& hero = AddHero();
  AddMindless(5003, {-9, 0});  // came first, and isn't meant
  const Entity& boss = AddBoss(GetParam().id.GroupId());
  boss.Require<AISystem::AIComponent>().manualEnable = true;
  RunFrames(200);  // it fights
  auto& health = boss.Require<HealthComponent>();
  health.SetHealth(10);
  // Stops at the first offer, and gives up after 240 frames so that a missing offer fails the test
  // instead of hanging it.
  for (int frame = 0; frame < 240 && offers == 0; ++frame) RunFrames(1);
  EXPECT_EQ(offers, 1);
  // The fight may have carried the two apart, so the hero is put back within reach before he
  // casts.
  hero.Require<MovementComponent>().SetPosition(boss.Require<MovementComponent>().Position() -
                                                glm::vec2(2, 0));

  const SkillId lastStand(GetParam().id.GroupId(), SkillCategory::FinishMove, 1, 1);
  endings.CastFinishSkill();
  bool isFightingBack = false;
  // Steps single frames, because the boss's own last move is only visible while it is going on and
  // has to be caught in passing.
  for (int frame = 0; frame < 300 && health.IsAlive(); ++frame) {
    RunFrames(1);
    isFightingBack = isFightingBack || FighterOf(boss).FindOngoingSkill(lastStand) != nullptr;
    // Letting go of the button after one frame must not break off the finishing move.
    if (frame == 0) ButtonsOf(hero).StopSkill();
    if (frame == 2) EXPECT_FALSE(environment->GetUICamera().IsActive());
    // A second order during the move must change nothing, which is why exactly one ending is
    // expected below.
    if (frame == 60) endings.CastFinishSkill();  // is at it already
  }
  EXPECT_TRUE(health.IsDead());
  EXPECT_TRUE(isFightingBack);
  ButtonsOf(hero).StopSkill();
  RunFrames(120);
  EXPECT_EQ(StateOf(hero), "Idle");
  EXPECT_TRUE(hero.Require<MovementComponent>().IsGrounded());
  EXPECT_EQ(losses, 0);
  EXPECT_EQ(ends, 1);
  EXPECT_TRUE(environment->GetUICamera().IsActive());
}

TEST_P(BossEndingTest, NeitherItsNextAttackNorASlowFrameKeepsItFromGivingUp) {
  AddReadyHero();
  const Entity& boss = Add(GetParam().id, {2, 0});
  const auto isAttacking = [&] {
    // Empty while nothing is being channeled, so it is checked before the category is read.
    const auto cast = FighterOf(boss).ShowChannelingSkillId();
    return cast.has_value() && cast->Category() == SkillCategory::Skill;
  };
  WaitUntil(isAttacking);
  boss.Require<HealthComponent>().SetHealth(10);
  // One long frame of 0.15 right after the health has dropped, in the middle of a cast, could skip
  // the moment in which the boss gives up.
  RunFrames(1, 0.15);
  for (int frame = 0; frame < 240 && offers == 0; ++frame) RunFrames(1);
  EXPECT_EQ(offers, 1);
}

TEST_P(BossEndingTest, WhoHasRunPastItTurnsBackForTheLastBlow) {
  const Entity& hero = AddReadyHero();
  const Entity& boss = AddBoss(GetParam().id.GroupId());
  auto& health = boss.Require<HealthComponent>();
  health.SetHealth(10);
  OpenGuard();
  auto& movement = hero.Require<MovementComponent>();
  // One step beyond the boss and looking away from it, so the move can't succeed without a turn.
  movement.SetPosition(boss.Require<MovementComponent>().Position() + glm::vec2(1, 0));
  movement.SetFacingDirection(Direction::Right);
  endings.CastFinishSkill();
  for (int frame = 0; frame < 300 && health.IsAlive(); ++frame) RunFrames(1);
  EXPECT_TRUE(health.IsDead());
  // Measured after the death, since the move may have shifted both. A positive value means that
  // the boss lies to the right.
  const float way = boss.Require<MovementComponent>().Position().x - movement.Position().x;
  EXPECT_EQ(movement.FacingDirection() == Direction::Right, way > 0);
  // The facing is a stored value and the orientation is what gets drawn, so the two are checked
  // apart.
  EXPECT_EQ((movement.Orientation() * glm::vec3(1, 0, 0)).x > 0, way > 0) << "and looks like it";
}

INSTANTIATE_TEST_SUITE_P(All, BossEndingTest, testing::ValuesIn(ShippedMonsters({EntityRole::Boss})));

// Two fingers at once: one on the way back to life, the other on the boss.
TEST_F(DieSystemTest, TheDeadRiseBeforeTheyFinishAnybody) {
  const Entity& hero = AddReadyHero();
  AddBoss(40012);
  OpenGuard();
  Kill(hero);
  RunFrames(30);
  EXPECT_EQ(StateOf(hero), "Die");
  // Both orders are given before the next frame. The hero must come back to life and stand idle,
  // not start the finishing move.
  ButtonsOf(hero).OrderSkill(SkillId("1_Resurrect1_1"));
  endings.CastFinishSkill();
  RunFrames(2);
  EXPECT_TRUE(hero.Require<HealthComponent>().IsAlive());
  EXPECT_EQ(StateOf(hero), "Idle");
}

TEST_F(DieSystemTest, WhoStraysLosesTheChanceForGood) {
  auto& movement = AddHero().Require<MovementComponent>();
  AddBoss(50000);
  OpenGuard();
  EXPECT_EQ(losses, 0);
  // With the boss at about 2, the hero is 5 away, then 1, then 5 again. Coming back doesn't renew
  // the chance, and leaving again doesn't count as a second loss.
  for (const float place : {-3.0f, 1.0f, -3.0f}) {
    movement.SetPosition({place, 0});
    RunFrames(2);
    EXPECT_EQ(losses, 1);
  }
}

TEST_F(DieSystemTest, TheHeroRidesTheBossAndNobodyElse) {
  const Entity& hero = AddHero();
  const auto& movement = hero.Require<MovementComponent>();
  Add(CharacterId(5003, 1), {-5, 0}).Require<AISystem::AIComponent>().manualEnable = false;
  const Entity& boss = AddBoss(50000);
  OpenGuard();
  const auto& head = *boss.Require<Skills::SkillComponent>().Character().SceneObject().FindDescendant("Head");
  const auto skill = hero.Require<Skills::SkillComponent>().Character().CastSkill(
      SkillId("1_FinishMove50000_1"), SkillCastingSource::FromFinish());
  // Waits by the skill's own clock, at a moment when the hero should sit on the head: close to it
  // sideways, above it, and held against falling.
  WaitUntil([&] { return skill->Elapsed() >= 1.45f; });
  EXPECT_NEAR(movement.Position().x, head.transform.Position().x, 0.6f);
  EXPECT_GT(movement.Position().y, head.transform.Position().y);
  EXPECT_FALSE(movement.IsFallable());
  EXPECT_FALSE(environment->GetUICamera().IsActive());
  WaitUntil([&] { return skill->Elapsed() >= 2.5f; });
  EXPECT_TRUE(movement.IsFallable());
  EXPECT_TRUE(movement.IsGrounded());
  // The ride may lead out of the plane of the fight, and the hero has to be back in it at the end.
  EXPECT_EQ(movement.PositionV3().z, 0);
}

}  // namespace
