/*
 * Checks modifiers that work over time: locked frames, repeated damage and repeated healing. Each
 * test puts one on the target, runs the fight to moments just before and after something is due,
 * and reads pauses, received damage or health. A third fighter shows what a global lock does to
 * those who took no part in the hit.
 */
#include <gmock/gmock.h>

#include "entity_world/components/time_scale_component.h"
#include "modifiers/damage/damage_from_attack.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/health/damage_over_time.h"
#include "modifiers/families/health/healing.h"
#include "modifiers/families/time/lock_frame.h"
#include "modifiers/modifier_test.h"

namespace Modifiers {
namespace {

class TimeAndHealthTest : public ModifierTest {
 protected:
  // Who stands still: caster, target, somebody else.
  std::vector<bool> Frozen() const {
    return {Of<TimeScaleComponent>(caster).IsPaused(), Of<TimeScaleComponent>(target).IsPaused(),
            Of<TimeScaleComponent>(bystander).IsPaused()};
  }

  Skills::Character& bystander = Add({.position = {6, 0}});
};

TEST_F(TimeAndHealthTest, AHitLetsFightersStandStillForAMoment) {
  using testing::ElementsAre;
  // The bystander was added after the base fixture had run its frames, so this gives it one as
  // well.
  RunFrames(1);
  const auto lock = std::make_shared<LockFrameModifierConfig>();
  // At 30 frames per second the caster stands still for 0.1 s and the target for 0.25 s. Everybody
  // else follows after 0.1 s, for 0.2 s.
  lock->durationInFramesForCaster = 3;
  lock->durationInFramesForTarget = 7.5f;
  lock->delayInFramesForGlobal = 3;
  lock->durationInFramesForGlobal = 6;
  lock->lockGlobally = true;

  Put(lock);
  EXPECT_THAT(Frozen(), ElementsAre(true, true, false));
  Run(0.125f);
  EXPECT_THAT(Frozen(), ElementsAre(false, true, true));
  // Begins at 0.125 s and holds the caster until 0.225 s, the target until 0.375 s and the others
  // from 0.225 s to 0.425 s. The next check, at 0.3125 s, falls between these, and the last, at
  // 0.5625 s, after them.
  Put(lock);  // what it replaces goes on as well
  Run(0.1875f);
  EXPECT_THAT(Frozen(), ElementsAre(false, true, true));
  Run(0.25f);
  EXPECT_THAT(Frozen(), ElementsAre(false, false, false));
  EXPECT_EQ(Name(), "");
}

TEST_F(TimeAndHealthTest, DamageOverTimeHitsAfterEachIntervalAlsoWhenItsCasterIsGone) {
  const auto burn = std::make_shared<DamageOverTimeModifierConfig>();
  burn->duration = 3;
  burn->interval = 1;
  burn->damageScale = 0.25f;
  burn->deathBehavior = "Explosive";
  Put(burn);
  caster.Entity().Delete();

  const auto& damages = Of<HealthComponent>(target).ReceivedDamages();
  Run(1);
  EXPECT_TRUE(damages.empty());
  Run(2.5f);
  // The three seconds are over by now, yet two hits are expected rather than three: there is none
  // at the start, and the end doesn't bring another.
  ASSERT_EQ(damages.size(), 2U);
  const DamageFromAttack::Hit& hit = damages[0]->Values();
  EXPECT_EQ(hit.scale, 0.25f);
  EXPECT_EQ(hit.deathBehavior, Skills::DeathBehavior::Explosive);
  EXPECT_FALSE(hit.requireCasterToBeAlive);
}

TEST_F(TimeAndHealthTest, HealingEndsWithItsSkillIfItIsToldTo) {
  const auto healing = std::make_shared<HealingModifierConfig>();
  healing->duration = 3;
  healing->interval = 1;
  healing->percent = 0.1f;
  auto& health = Of<HealthComponent>(target);
  health.SetHealth(10);

  Put(healing);
  // Unlike damage, healing begins at once. Further steps after 1, 2 and 3 s lead from 20 to 50.
  // Each adds the same 10, so the percentage isn't taken of the current health.
  EXPECT_EQ(health.Health(), 20);
  Run(4);
  EXPECT_EQ(health.Health(), 50);

  healing->isDependentOnParentSkill = true;
  const std::shared_ptr<Skills::Skill> skill = Cast(caster);
  target.AddModifier(Make(healing, *skill));
  Run(1.5f);
  skill->Interrupt();
  Run(2);
  // From 50 it went to 60 at once and to 70 after a second; the interruption at 1.5 s came before
  // the next step.
  EXPECT_EQ(health.Health(), 70);

  Put(healing);
  health.SetHealth(0);
  Run(2);
  EXPECT_TRUE(health.IsDead()) << "it calls nobody back";
}

}  // namespace
}  // namespace Modifiers
