/*
 * Works out which way a hit sends its target and which way the target looks meanwhile, then sets
 * both on its movement component. The answers come from where the target stands relative to the
 * hit or the caster, or straight from the way one of them faces.
 */
#include "modifiers/families/control/push_direction.h"

#include "entity_world/movement/movement_component.h"

namespace Modifiers {
namespace {

using DirectionMethods::Opposite;

Direction Toward(const glm::vec2& place, const MovementComponent& target) {
  // The vector runs from the target to the place: a place at x 5 and a target at x 3 give +2.
  return VectorExtension::ToLeftOrRightDirectionEnum(place - target.Position());
}

Direction CalculateMovementDirection(const MovementComponent& target, const MovementComponent& caster,
                                     const glm::vec2& hitPosition, MovementBehavior behavior) {
  switch (behavior) {
    case MovementBehavior::TowardProjectile:
      return Toward(hitPosition, target);
    case MovementBehavior::AwayFromProjectile:
      return Opposite(Toward(hitPosition, target));
    case MovementBehavior::TowardCaster:
      return Toward(caster.Position(), target);
    case MovementBehavior::AwayFromCaster:
      return Opposite(Toward(caster.Position(), target));
    case MovementBehavior::FollowCasterFacing:
      // Where the target stands doesn't matter here: one behind the caster is pushed the way the
      // caster looks, towards and past it.
      return caster.FacingDirection();
    case MovementBehavior::OppositeCasterFacing:
      return Opposite(caster.FacingDirection());
  }
  // The switch has no default, so a compiler can warn about an enumerator without a case; at run
  // time it ends here.
  throw Engine::NotSupportedException("Missing logic to calculate movement direction of " +
                                      EnumText(behavior));
}

Direction CalculateFacingDirection(const MovementComponent& target, const MovementComponent& caster,
                                   const glm::vec2& hitPosition, FacingBehavior behavior) {
  switch (behavior) {
    case FacingBehavior::TowardProjectile:
      return Toward(hitPosition, target);
    case FacingBehavior::TowardCaster:
      return Toward(caster.Position(), target);
    case FacingBehavior::FollowCasterFacing:
      return caster.FacingDirection();
    case FacingBehavior::Current:
      return target.FacingDirection();
  }
  throw Engine::NotSupportedException("Missing logic to calculate facing direction of " + EnumText(behavior));
}

}  // namespace

// Moving and facing are chosen apart, so a target can slide backwards: with the caster on its
// left, AwayFromCaster and TowardCaster send it right while it looks left.
void TurnToBePushed(MovementComponent& target, const MovementComponent& caster, const glm::vec2& hitPosition,
                    MovementBehavior movement, FacingBehavior facing) {
  const Direction moves = CalculateMovementDirection(target, caster, hitPosition, movement);
  target.SetMovingDirection(DirectionMethods::ToNormalizedVector2(moves));
  target.SetFacingDirection(CalculateFacingDirection(target, caster, hitPosition, facing));
}

}  // namespace Modifiers
