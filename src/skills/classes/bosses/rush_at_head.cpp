/*
 * Moves and turns a body in three ways: a climb that slows down, a turn onto an enemy's head and a
 * straight flight. FlyUpRight and AimAtHead work on the caster's MovementComponent and finish when
 * their time is over, while Rush shifts the character until it is interrupted. The aim keeps its
 * latest direction, which can be read after it has finished.
 */
#include "skills/classes/bosses/rush_at_head.h"

#include "engine/math/rotation.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/math/vector_extension.h"
#include "modifiers/base/progress.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// Takes the way that it faces to a direction.
glm::quat PointTo(Direction facing, const glm::vec2& direction) {
  return Engine::RotationBetween({DirectionMethods::ToNormalizedVector2(facing), 0}, {direction, 0});
}

constexpr glm::vec2 UPWARD{0, 1};

}  // namespace

// ---- up ----

FlyUpRight::FlyUpRight(const Character& caster, float height, float seconds)
    : movement(caster.Entity().ShareComponent<MovementComponent>()), distance(height), duration(seconds) {
  movement->SetOrientation(PointTo(movement->FacingDirection(), UPWARD));
}

void FlyUpRight::Update(float dt) {
  elapsed += dt;
  const float t = Modifiers::Progress(elapsed, duration);
  // Slows toward the top: at t = 0.5 the factor is 0.75, at t = 1 it is 1. For a height of 4 that
  // is 3 in the first half and 1 in the second. Only the difference from the last update is moved,
  // so the steps add up to the height at any frame rate.
  const float way = distance * t * (2 - t);
  movement->Move({0, way - traveled});
  traveled = way;
}

// ---- the aim ----

AimAtHead::AimAtHead(const Character& caster, Character& enemy, float seconds)
    : movement(caster.Entity().ShareComponent<MovementComponent>()), target(enemy), duration(seconds) {
  from = PointTo(movement->FacingDirection(), UPWARD);
  movement->SetOrientation(from);
  const CollisionSphere* const head = enemy.SceneObject().Require<ColliderConfigData>().GetHeadSphere();
  // Without a head sphere the offset stays zero, and the aim goes to the target's own position.
  if (head != nullptr) aimOffset = head->offset;
  movement->FaceTowardPoint(Head());
  facingDirectionAtStart = movement->FacingDirection();
}

glm::vec2 AimAtHead::Head() const { return glm::vec2(target->Position()) + aimOffset; }

void AimAtHead::Update(float dt) {
  elapsed += dt;
  // The time has already been counted, so the aim still finishes when its target is gone, and
  // keeps the last direction.
  if (!target) return;
  directionTowardTarget = VectorExtension::Normalized(Head() - movement->Position());
  // For a body that faced right at the start, a head at {-3, -1} from it gives straight down, one
  // at {3, 4} gives level right, and one at {3, -4} keeps its direction of {0.6, -0.8}.
  const bool isBehind =
      VectorExtension::ToLeftOrRightDirectionEnum(directionTowardTarget) != facingDirectionAtStart;
  if (isBehind) {
    directionTowardTarget = -UPWARD;
  } else if (directionTowardTarget.y > 0) {  // nothing would stop a climb before it has left the picture
    directionTowardTarget = DirectionMethods::ToNormalizedVector2(facingDirectionAtStart);
  }
  // Turns from the fixed upright pose to the newest direction, so a target that moves is followed
  // during the turn.
  movement->SetOrientation(glm::slerp(from, PointTo(movement->FacingDirection(), directionTowardTarget),
                                      Modifiers::Progress(elapsed, duration)));
}

// ---- the rush ----

void Rush::Update(float dt) {
  // IsFinished stays false even after an interrupt, so this flag is what halts the body.
  if (!isInterrupted) caster->DisplaceBy({velocity * dt, 0});
}

}  // namespace Skills
