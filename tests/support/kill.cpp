/*
 * Kills through the victim's own health component, so that death takes the same way as in a fight.
 */
#include "support/kill.h"

#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/damage_from_attack.h"
#include "modifiers/damage/health_component.h"

void Kill(const Entity& victim) {
  const auto stats = victim.ShareComponent<StatsComponent>();
  // There is no attacker: the victim's own stats stand in, and no living caster is required. A
  // scale of 2 as a share of health means twice as much as it has.
  victim.Require<HealthComponent>().ReceiveDamage(std::make_shared<DamageFromAttack>(
      DamageFromAttack::Hit{.scale = 2,
                            .isHpPercent = true,
                            .characterStats = {stats, &stats->CharacterStats()},
                            .buffStats = {stats, &stats->BuffStats()},
                            .requireCasterToBeAlive = false}));
}
