#include "modifiers/damage/health_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"
#include "support/characters_test.h"

namespace {

// What monsters leave behind does the hero good, and is gone then.
class PickupsTest : public CharactersTest, public testing::WithParamInterface<int> {};

TEST_P(PickupsTest, HealTheHeroOnce) {
  const Entity& hero = AddHero({3, 0});
  auto& health = hero.Require<HealthComponent>();
  health.SetHealth(1);
  const Entity& pickup = Add(CharacterId(GetParam(), 1), {0, 0});
  for (const auto& passive : pickup.Require<Skills::EquippedSkillsComponent>().EquippedSkills().Passives()) {
    if (passive->SkillId().Category() != SkillCategory::Passive) continue;
    pickup.Require<Skills::SkillComponent>().Character().CastSkill(passive->SkillId(),
                                                                   SkillCastingSource::FromEntityCreation());
  }
  RunFrames(10);
  hero.Require<MovementComponent>().SetPosition({0, 0});
  const auto& left = pickup.Require<HealthComponent>();
  for (int frame = 0; frame < 600 && left.IsAlive(); ++frame) RunFrames(1);
  EXPECT_TRUE(left.IsDead());
  const int healed = health.Health();
  EXPECT_GT(healed, 1);
  RunFrames(60);
  EXPECT_EQ(health.Health(), healed);
}

INSTANTIATE_TEST_SUITE_P(Shipped, PickupsTest, testing::Values(100, 101));

}  // namespace
