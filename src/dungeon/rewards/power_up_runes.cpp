/*
 * Listens for deaths and, for one in eight of those that count, spawns a rune drawn from
 * CHARACTER_ID_OF_RUNE where the dead entity stood. The subscription does all the work; SetUp
 * keeps no state.
 */
#include "dungeon/rewards/power_up_runes.h"

#include "dungeon/rewards/counted_deaths.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/damage_system.h"
#include "skills/spawner.h"

namespace PowerUpRunes {

void SetUp(DamageSystem& damageSystem, Spawner& spawner) {
  damageSystem.entityDeathEventHandlerEarly.Subscribe([&spawner](const EntityDeathEventArgs& death) {
    constexpr float CHANCE = 0.125f;
    const Entity& dead = *death.entity;
    // Runes are of group 100, which IsCountedDeath refuses, so a rune that dies can't leave
    // another.
    if (!IsCountedDeath(dead) || !BattleUtils::RandomHit(CHANCE)) return;

    const int index = BattleUtils::RandomRangeInt(0, static_cast<int>(CHARACTER_ID_OF_RUNE.size()));
    const CharacterId& rune = CHARACTER_ID_OF_RUNE[static_cast<std::size_t>(index)];
    const glm::vec2 place = dead.Require<MovementComponent>().Position();
    // The rune joins the side of the dead, which can't be GROUP_A, as those deaths were turned
    // away above.
    spawner.SpawnEntity(rune, 1, place.x, place.y, SpawnSource::PowerUpRune, Direction::Right, {rune.SubId()},
                        dead.Group());
  });
}

}  // namespace PowerUpRunes
