/*
 * Keeps count of a fighter's charges and passes on what its components report. After Prepare,
 * state changes of the character and deaths from the health component are raised again as the
 * hero's own events, while a resurrection is raised only when NotifyResurrection is called.
 */
#include "character_control/default_hero.h"

#include <algorithm>

#include "engine/core/while_alive.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/framework/character.h"

namespace HeroStateMachines {

DefaultHero::DefaultHero(const Parts& parts)
    : entity(parts.entity),
      character(parts.character),
      movementComponent(parts.movement),
      healthComponent(parts.health) {}

void DefaultHero::Prepare() {
  character->onChangeToState.Subscribe(Engine::WhileAlive(this, [this](Skills::CharacterState newState) {
    modifierStateHandler.Raise(ModifierStateEventArgs{newState});
  }));
  healthComponent->deathHandler.Subscribe(
      Engine::WhileAlive(this, [this] { dieHandler.Raise(*this, DieEventArgs{}); }));
}

void DefaultHero::NotifyResurrection() { resurrectionHandler.Raise(*this, ResurrectionEventArgs{}); }

// Asking for more than is left empties the charge: 1 left and 2 consumed gives 0, not -1.
void DefaultHero::ConsumeJumpCharge(int count) { jumpCharge = std::max(jumpCharge - count, 0); }
void DefaultHero::ConsumeAirDashCharge() { remainingAirDashCharge = std::max(remainingAirDashCharge - 1, 0); }

// It turns on the spot: what moves it already still carries it the way that it faced.
void DefaultHero::FaceOppositeDirection() {
  // Read before the turn, because the old direction still sets the movement: facing left, it ends
  // up facing right and moving left.
  const Direction previous = movementComponent->FacingDirection();
  movementComponent->SetFacingDirection(DirectionMethods::Opposite(previous));
  movementComponent->SetMovingDirection(DirectionMethods::ToNormalizedVector2(previous));
}

bool DefaultHero::IsJumpAvailable() const { return character->IsJumpable(); }

}  // namespace HeroStateMachines
