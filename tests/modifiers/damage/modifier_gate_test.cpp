/*
 * Checks what a hit turns into when its strength meets the weights of a target. A table pairs
 * configs with weights and expects the same kind, a Stagger in its place, or nothing. A second
 * test looks at the values of the Stagger that stands in for a failed throw. Both go through
 * Weigh, which prepares a target and hands back the resulting ModifierInfo, or null if nothing
 * takes hold.
 */
#include "modifiers/damage/modifier_gate.h"

#include <gtest/gtest.h>

#include "modifiers/families/control/stagger.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "modifiers/families/knock_up/ragdoll.h"
#include "support/battle_test.h"

namespace {

using namespace Modifiers;

class ModifierGateTest : public BattleTest {
 protected:
  // Of a target whose weights against pushes, throws and grabs these are.
  std::shared_ptr<const ModifierInfo> Weigh(std::shared_ptr<BaseModifierConfig> config,
                                            const std::array<const char*, 3>& weights) {
    // A new monster per call keeps the weights of one case out of the next.
    const Skills::Character& target = AddMonster(0);
    // In the order of the weights argument, which the table below relies on.
    constexpr std::array types{StatsType::KnockbackWeight, StatsType::KnockdownWeight,
                               StatsType::RagdollWeight};
    for (std::size_t i = 0; i < types.size(); ++i) {
      StatsOf(target, types[i])
          .SetBaseFloatValue(WeightLevelMethods::ToFloat(WeightLevelMethods::From(weights[i])));
    }
    return WeighAgainst(target.Entity(), std::make_shared<ModifierInfo>(std::move(config)));
  }

  template <class Config>
  static std::shared_ptr<Config> Strong(const char* level) {
    const auto config = std::make_shared<Config>();
    config->weightLevel = level;
    return config;
  }
};

TEST_F(ModifierGateTest, OnlyWhoIsLighterIsMoved) {
  struct Case {
    std::shared_ptr<BaseModifierConfig> config;
    std::array<const char*, 3> weights;
    std::optional<ModifierType> result;
  };
  // An equal weight already resists. A Heavy Knockdown against {Medium, Heavy, Light} fails on the
  // second weight, is then tried as a push against the first, and becomes a Stagger. A failed
  // Ragdoll becomes a Stagger too, even where the knockdown weight is Light. Trip passes even
  // Ultimate weights.
  const std::vector<Case> cases = {
      {Strong<StaggerModifierConfig>("Medium"), {"Medium", "Light", "Light"}, std::nullopt},
      {Strong<StaggerModifierConfig>("Medium"), {"Light_5", "Super", "Super"}, ModifierType::Stagger},
      {Strong<StunModifierConfig>("Medium"), {"Medium", "Light", "Light"}, std::nullopt},
      {Strong<KnockdownModifierConfig>("Heavy"), {"Super", "Medium", "Super"}, ModifierType::Knockdown},
      {Strong<KnockdownModifierConfig>("Heavy"), {"Medium", "Heavy", "Light"}, ModifierType::Stagger},
      {Strong<KnockdownModifierConfig>("Heavy"), {"Heavy", "Heavy", "Light"}, std::nullopt},
      {Strong<RagdollModifierConfig>("Heavy"), {"Super", "Super", "Medium"}, ModifierType::Ragdoll},
      {Strong<RagdollModifierConfig>("Heavy"), {"Light", "Light", "Heavy"}, ModifierType::Stagger},
      {Strong<TripModifierConfig>("Light"), {"Ultimate", "Ultimate", "Ultimate"}, ModifierType::Trip},
  };
  for (const Case& one : cases) {
    const auto info = Weigh(one.config, one.weights);
    // Null means that the target resisted, so it has to be sorted out before the type is read.
    EXPECT_EQ(info == nullptr ? std::nullopt : std::optional(info->ShowType()), one.result)
        << one.config->modifierType << " against " << one.weights[0] << ", " << one.weights[1];
  }
}

TEST_F(ModifierGateTest, AThrowThatFailsStillPushes) {
  const auto blast = Strong<BlastModifierConfig>("Heavy");
  blast->rollDistance = 2;
  blast->rollDuration = 0.4f;
  blast->lieToIdleDuration = 0.7f;
  blast->movement = "AwayFromCaster";
  const auto info = Weigh(blast, {"Medium", "Heavy", "Light"});
  const auto& push = info->ConfigAs<StaggerModifierConfig>();
  // Roll distance and duration shrink by the same factor of about 0.368: 2 becomes 0.7358 and 0.4
  // becomes 0.1472. The time of lying down is taken over unchanged as the length of the push.
  EXPECT_NEAR(push.distance, 0.7358f, 1e-4f);
  EXPECT_NEAR(push.movementDuration, 0.1472f, 1e-4f);
  EXPECT_EQ(push.modifierDuration, 0.7f);
  EXPECT_EQ(push.movement, "AwayFromCaster");
  EXPECT_TRUE(push.interruptTargetSkill);
  EXPECT_FALSE(Weigh(Strong<LauncherModifierConfig>("Super"), {"Light", "Ultimate", "Light"})
                   ->ConfigAs<StaggerModifierConfig>()
                   .interruptTargetSkill);
}

}  // namespace
