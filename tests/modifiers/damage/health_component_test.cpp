/*
 * Tests the health and aether of a character as plain components, without a world or frames. Each
 * test changes the value directly and compares it with what the handlers and the recovery history
 * were told.
 */
#include "modifiers/damage/health_component.h"

#include <gmock/gmock.h>

#include "engine/core/exception.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/aether_component.h"

namespace {

using testing::ElementsAre;

StatsComponent StatsWithHp(float hp) {
  static const StatsComponent::BasicStats anybody{
      .knockbackWeight = "Light", .knockdownWeight = "Light", .ragdollWeight = "Light"};
  CharacterStats sheet;
  sheet.Hp.baseFlat = hp;
  return {anybody, sheet};
}

TEST(HealthComponentTest, StartsFullAndInWholePoints) {
  const HealthComponent healthy(StatsWithHp(1234.9f));
  EXPECT_EQ(healthy.Health(), 1234);
  EXPECT_EQ(healthy.MaxHealth(), 1234);
  EXPECT_EQ(healthy.Percent(), 1);
  // Without any health the share must be 0 and not the result of 0 / 0.
  const HealthComponent dead(StatsWithHp(0));
  EXPECT_TRUE(dead.IsDead());
  EXPECT_EQ(dead.Percent(), 0);
}

TEST(HealthComponentTest, TellsOfEachDeathOnce) {
  HealthComponent health(StatsWithHp(30));
  int deaths = 0;
  health.deathHandler.Subscribe([&] {
    EXPECT_EQ(health.Health(), 0);
    ++deaths;
  });
  health.SetHealth(3);
  EXPECT_FLOAT_EQ(health.Percent(), 0.1f);
  health.SetHealth(-50);
  // Health stops at 0, so this changes nothing and tells no second death. Healing 0.5 * 30 = 15
  // brings the character back, and only then can it die again.
  health.SetHealth(-5);
  EXPECT_EQ(deaths, 1);
  health.RecoverHealthBy(0.5f);
  EXPECT_EQ(health.Health(), 15);
  health.SetHealth(0);
  EXPECT_EQ(deaths, 2);
}

TEST(HealthComponentTest, HealsByAShareRoundedUp) {
  HealthComponent health(StatsWithHp(500));
  health.SetHealth(100);
  health.RecoverHealthBy(0.1f);  // 50.000001 in double precision
  EXPECT_EQ(health.Health(), 150);
  // 0.0011 * 500 = 0.55 is rounded up to 1.
  health.RecoverHealthBy(0.0011f);
  EXPECT_EQ(health.Health(), 151);
  health.RecoverHealthBy(-0.2f);
  health.RecoverHealthBy(1.5f);
  EXPECT_TRUE(health.IsFullHealth());
  EXPECT_EQ(health.Health(), 500);
  // A negative share is noted as 0. The last one, 750, is cut to the maximum of 500, not to the
  // 349 that were missing.
  EXPECT_THAT(health.HealthRecoveryHistory(), ElementsAre(50, 1, 0, 500));
}

TEST(AetherComponentTest, IsPaidInFullOrNotAtAll) {
  AetherComponent aether(100);
  std::vector<int> told;
  aether.onAdd.Subscribe([&](int amount) { told.push_back(amount); });
  aether.onConsume.Subscribe([&](int amount) { told.push_back(-amount); });
  aether.Add(90);
  // The value stops at 100, but the handler hears the full 30. The refused payment of 50 tells
  // nothing and takes nothing.
  aether.Add(30);
  EXPECT_EQ(aether.ShowValue(), 100);
  EXPECT_TRUE(aether.Consume(60));
  EXPECT_FALSE(aether.Consume(50));
  EXPECT_EQ(aether.ShowValue(), 40);
  EXPECT_THAT(told, ElementsAre(90, 30, -60));
}

}  // namespace
