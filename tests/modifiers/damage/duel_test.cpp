/*
 * Runs a complete fight between a hero and a boss, from the pressed attack to the death, and adds
 * up the hit events on the way. The sum, the number of deaths and the final state must agree with
 * each other.
 */
#include <gmock/gmock.h>

#include "character_control/controlled_fight.h"
#include "modifiers/damage/health_component.h"

namespace {

class DuelTest : public ControlledFight {};

// From the button to the grave, with nothing but the shipped files.
TEST_F(DuelTest, AHeroStrikesHisEnemyDown) {
  const Player hero = Enter(TemplateName::Hero);
  const Player enemy = Enter(TemplateName::Boss);
  enemy.movement.SetPosition({1, 0});
  const auto& health = enemy.entity.Require<HealthComponent>();

  float drops = 0;
  int hits = 0, deaths = 0;
  damageSystem->entityBeHitEventHandler.Subscribe([&](const EntityBeHitEventArgs& hit) {
    EXPECT_EQ(hit.caster, &hero.entity);
    EXPECT_EQ(hit.target, &enemy.entity);
    drops += hit.healthDrop;
    ++hits;
  });
  damageSystem->entityDeathEventHandlerLate.Subscribe([&](const EntityDeathEventArgs& death) {
    EXPECT_EQ(death.byWhom, &hero.entity);
    EXPECT_EQ(death.entity, &enemy.entity);
    ++deaths;
  });

  // Pressed once and never released, so the combo has to carry on by itself until the enemy is
  // dead.
  hero.input.StartComboAttack();
  const bool isDead = RunUntil([&] {
    // Whom a blow throws far away is fetched back.
    enemy.movement.SetPosition({hero.movement.Position().x + 1, enemy.movement.Position().y});
    return health.IsDead();
  });
  // Gives the enemy time to settle in its death, and a second death event time to show up.
  RunFrames(60);
  EXPECT_TRUE(isDead) << "after " << hits << " hits with " << health.Health() << " left";
  EXPECT_GT(hits, 1);
  // The drops hold only health that was really lost, so the surplus of the last blow doesn't spoil
  // the sum.
  EXPECT_EQ(drops, static_cast<float>(health.MaxHealth()));
  EXPECT_EQ(deaths, 1);
  EXPECT_EQ(enemy.State(), "Die");
}

}  // namespace
