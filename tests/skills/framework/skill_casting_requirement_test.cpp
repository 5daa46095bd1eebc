/*
 * Checks when a casting requirement lets a skill be cast, first with resources such as a cooldown
 * and charges, then with conditions on the caster. Consume spends from the resources, Update gives
 * them time to recover, and IsCastable and Reasons report the outcome. The last test drives a
 * recoverable charge directly, without a requirement around it.
 */
#include "skills/framework/skill_casting_requirement.h"

#include <gtest/gtest.h>

#include "support/bodiless_character.h"

namespace {

using Skills::SkillCastingRequirement;

// Feeds the time in steps of one second, so recovery is seen over several updates instead of one
// large one.
void Pass(SkillCastingRequirement& requirement, int seconds) {
  for (int i = 0; i < seconds; ++i) requirement.Update(1);
}

TEST(SkillCastingRequirementTest, WithoutAnythingASkillIsAlwaysCastable) {
  const auto none = SkillCastingRequirement::None();
  none->Consume();
  EXPECT_TRUE(none->IsCastable());
  EXPECT_EQ(none->Reasons(), "Unknown");
  EXPECT_EQ(none->GetCurrentCharge(), 0);
}

TEST(SkillCastingRequirementTest, NeedsItsCooldownAndACharge) {
  SkillCastingRequirement requirement({std::make_shared<Skills::TimeCooldownResource>(3.0f),
                                       std::make_shared<Skills::NonRecoverableChargeResource>(2)},
                                      {});
  requirement.Consume();
  EXPECT_FALSE(requirement.IsCastable());
  EXPECT_EQ(requirement.Reasons(), "Not yet cooldown");
  // The refused call takes nothing: of two charges the first call spent one, and one is still
  // there.
  EXPECT_THROW(requirement.Consume(), Engine::Exception);
  EXPECT_EQ(requirement.GetCurrentCharge(), 1);

  Pass(requirement, 1);
  const auto* const cooldown = requirement.Find<Skills::TimeCooldownResource>();
  EXPECT_FLOAT_EQ(cooldown->RemainingPercentage(), 2.0f / 3);
  Pass(requirement, 2);
  requirement.Consume();
  // Nine seconds outlast the cooldown of three, so what still blocks the skill is that both
  // charges are gone.
  Pass(requirement, 9);
  EXPECT_FALSE(requirement.IsCastable());
}

TEST(SkillCastingRequirementTest, ChargesComeBackOneAfterAnother) {
  SkillCastingRequirement requirement({std::make_shared<Skills::RecoverableChargeResource>(5.0f, 2)}, {});
  requirement.Consume();
  requirement.Consume();
  EXPECT_FALSE(requirement.IsCastable());
  Pass(requirement, 4);
  EXPECT_EQ(requirement.GetCurrentCharge(), 0);
  Pass(requirement, 1);
  EXPECT_EQ(requirement.GetCurrentCharge(), 1);
  // The second charge needs five seconds of its own after the first has returned: four are too
  // few, the fifth brings it.
  Pass(requirement, 4);
  EXPECT_EQ(requirement.GetCurrentCharge(), 1);
  Pass(requirement, 1);
  EXPECT_EQ(requirement.GetCurrentCharge(), 2);
}

TEST(SkillCastingRequirementTest, AsksItsConditions) {
  BodilessCharacter caster(nullptr);
  const auto onGround = std::make_shared<Skills::CharacterOnGround>(caster);
  const auto inTheAir = std::make_shared<Skills::CharacterInTheAir>(caster);
  EXPECT_TRUE(SkillCastingRequirement({}, {onGround}).IsCastable());
  EXPECT_EQ(SkillCastingRequirement({}, {onGround, inTheAir}).Reasons(), "Char is not in the air");
  EXPECT_THROW(Skills::CharacterOnGround(nullptr), Engine::NullReferenceException);
}

TEST(CooldownTest, CanBeShortened) {
  Skills::RecoverableCharge charges(4, 2);
  charges.ConsumeAllCharges();
  // Halves the duration of 4, so that two updates of one second bring the first charge back.
  charges.AdjustDurationWithRatio(0.5f);
  charges.Update(1);
  charges.AdjustRemainingWithRatio(0);
  EXPECT_EQ(charges.Remaining(), 3);
  charges.Update(1);
  EXPECT_EQ(charges.GetCurrentCharge(), 1);
  charges.Reset();
  EXPECT_EQ(charges.GetCurrentCharge(), 2);
}

}  // namespace
