/*
 * Follows one hero entity through events: its death sets a flag and its resurrection clears it,
 * while the position is read from the entity whenever somebody asks.
 */
#include "dungeon/run/default_dungeon_character.h"

#include "character_control/default_hero.h"
#include "character_control/hero_state_machine_component.h"
#include "engine/core/while_alive.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/damage_system.h"

namespace DungeonLogic {

DefaultDungeonCharacter::DefaultDungeonCharacter(::Entity& hero) : entity(hero) {}

void DefaultDungeonCharacter::Prepare(DamageSystem& damageSystem) {
  // Subscribing is a step of its own because enable_shared_from_this gives nothing during
  // construction, before a shared_ptr owns the object.
  damageSystem.entityDeathEventHandlerLate.Subscribe(
      Engine::WhileAlive(this, [this](const EntityDeathEventArgs& args) {
        if (args.entity == entity.Get()) isEntityDead = true;
      }));
  entity->Require<HeroStateMachines::HeroStateMachineComponent>()
      .StateMachineHero()
      .ResurrectionHandler()
      .Subscribe(Engine::WhileAlive(this, [this](const auto&...) { isEntityDead = false; }));
}

glm::vec2 DefaultDungeonCharacter::Position() const {
  // If nobody asked while the entity was there, the answer stays at {0, 0}.
  if (entity) cachedPosition = entity->Require<MovementComponent>().Position();
  return cachedPosition;
}

}  // namespace DungeonLogic
