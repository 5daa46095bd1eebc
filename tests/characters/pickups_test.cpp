/*
 * Every shipped entity with the Environment role is put at the middle of the map, and its passive
 * skills are cast by hand before the hero comes near. Both tests start him at x 3 and then set him
 * onto it. With 1 health left he must be healed once and the pickup must die. Killed right after
 * he is set there, he must stay dead.
 */
#include "modifiers/damage/health_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "support/characters_test.h"
#include "support/shipped_monsters.h"

namespace {

// What monsters leave behind does the hero good, and is gone then.
class PickupsTest : public CharactersTest, public testing::WithParamInterface<ShippedMonster> {
 protected:
  // Lies ready at the middle of the map.
  const Entity& DropPickup() {
    const Entity& pickup = Add(GetParam().id, {0, 0});
    const auto& loadout = pickup.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
    for (const auto& passive : loadout.Passives()) {
      if (passive->SkillId().Category() != SkillCategory::Passive) continue;
      FighterOf(pickup).CastSkill(passive->SkillId(), SkillCastingSource::FromEntityCreation());
    }
    RunFrames(10);
    return pickup;
  }
};

TEST_P(PickupsTest, HealTheHeroOnce) {
  const Entity& hero = AddHero({3, 0});
  auto& health = hero.Require<HealthComponent>();
  health.SetHealth(1);
  const Entity& pickup = DropPickup();
  hero.Require<MovementComponent>().SetPosition({0, 0});
  const auto& left = pickup.Require<HealthComponent>();
  // Ends in the very frame the pickup dies, so the health read next is that of the first heal; 600
  // frames is only the limit for one that never dies.
  for (int frame = 0; frame < 600 && left.IsAlive(); ++frame) RunFrames(1);
  EXPECT_TRUE(left.IsDead());
  const int healed = health.Health();
  EXPECT_GT(healed, 1);
  // A second heal in these frames would change the number.
  RunFrames(60);
  EXPECT_EQ(health.Health(), healed);
}

TEST_P(PickupsTest, DontHealWhoIsKilledAsTheyReachHim) {
  const Entity& hero = AddHero({3, 0});
  DropPickup();
  int deaths = 0;
  damageSystem->entityDeathEventHandlerLate.Subscribe(
      [&](const EntityDeathEventArgs& death) { deaths += death.entity == &hero ? 1 : 0; });
  hero.Require<MovementComponent>().SetPosition({0, 0});
  Kill(hero);
  RunFrames(60);
  EXPECT_TRUE(hero.Require<HealthComponent>().IsDead());
  EXPECT_EQ(deaths, 1);
}

INSTANTIATE_TEST_SUITE_P(All, PickupsTest, testing::ValuesIn(ShippedMonsters({EntityRole::Environment})));

}  // namespace
