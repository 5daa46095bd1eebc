/*
 * Turns the caster's model over a set time in one of two ways and at the end sets the direction in
 * which it moves. The constructor fills just one of the two mode pointers, and Update chooses the
 * way by asking which one is set. A turn by an angle adds a small step to the current orientation
 * in each update, while a turn to a destination blends between two orientations that are stored on
 * the first update. An enemy's place is looked up when the destination is chosen and again when
 * the moving direction is set.
 */
#include "skills/elements/rotation.h"

#include "engine/math/rotation.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/math/quaternion_extension.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {
namespace {

MovementComponent& MovementOf(const Character& character) {
  return character.Entity().Require<MovementComponent>();
}

}  // namespace

Rotation::Rotation(const BaseEvent& ef, Character& castingCharacter, Environment& world)
    : ra(RecordAs<RotationAction>(ef.action)),
      caster(castingCharacter),
      environment(world),
      duration(ra->ShowDurationInSeconds(RecordAs<TimelineTrigger>(ef.trigger)->scaleTime)),
      interpolator(ra->ShowInterpolation()) {
  if (ra->mode->ShowRotationMode() == RotationAction::RotationMode::Delta) {
    deltaRotationMode = RecordAs<RotationAction::DeltaRotationMode>(ra->mode);
  } else {
    destinationRotationMode = RecordAs<RotationAction::DestinationRotationMode>(ra->mode);
  }
}

void Rotation::Update(float dt) {
  elapsed += dt;
  // The cap makes the last update land on exactly 1, however long the frame was, and that is what
  // sets off SetMovingDirection below.
  const float progress = std::min(1.0f, elapsed / duration);
  if (deltaRotationMode != nullptr) {
    TurnByAngle(progress);
  } else {
    // The destination is chosen on the first update, not at construction, so it starts from the
    // orientation that the caster has by then. It doesn't follow an enemy that moves later.
    if (std::exchange(isFirstUpdate, false)) ChooseDestination();
    TurnToDestination(progress);
  }
  if (progress >= 1) SetMovingDirection();
}

void Rotation::Interrupt() {
  // A turn that has run to its end keeps its orientation.
  if (IsFinished()) return;
  MovementComponent& movementComponent = MovementOf(*caster);
  movementComponent.ForceFacingDirection(movementComponent.FacingDirection());
}

void Rotation::TurnByAngle(float progress) {
  const float angle = interpolator(0, deltaRotationMode->angle, progress);
  // Only the difference from the previous update is applied. With an even interpolation to 90
  // degrees, progress 0.5 gives a step of 45, and progress 1 gives the other 45. Turning by the
  // whole angle each time would add up to far more.
  const float step = glm::radians(angle - std::exchange(previousAngle, angle));
  MovementComponent& movementComponent = MovementOf(*caster);
  // Multiplying on the right turns about the model's own axis, not the world's. The axis needs a
  // length other than 0 to be normalized.
  movementComponent.SetOrientation(movementComponent.Orientation() *
                                   glm::angleAxis(step, glm::normalize(deltaRotationMode->axis)));
}

void Rotation::ChooseDestination() {
  using enum FacingDirectionAction::FacingDirection;
  glm::vec3 direction = Engine::RIGHT;
  const RotationAction::FacingDirection facing = destinationRotationMode->ShowFacingDirection();
  if (facing == Left) direction = -Engine::RIGHT;
  if (facing == Enemy) direction = WayToEnemy();

  originalOrientation = MovementOf(*caster).Orientation();
  glm::quat turn = Engine::RotationBetween(originalOrientation * Engine::RIGHT, direction);
  const float maxAngle = glm::radians(destinationRotationMode->maxAngle);
  // A turn that is too wide keeps its axis and is cut to the limit: 180 degrees with a maxAngle of
  // 60 becomes 60.
  if (glm::angle(turn) > maxAngle) turn = glm::angleAxis(maxAngle, glm::axis(turn));
  destinationQuaternion = originalOrientation * turn;
}

void Rotation::TurnToDestination(float progress) {
  MovementOf(*caster).SetOrientation(
      progress >= 1 ? destinationQuaternion
                    : QuaternionExtension::Interpolate(originalOrientation, destinationQuaternion,
                                                       interpolator, progress, true));
}

void Rotation::SetMovingDirection() {
  using enum FacingDirectionAction::FacingDirection;
  const RotationAction::FacingDirection direction = ra->ShowMovingDirection();
  // An enemy at the very same x counts as being on the right, as does each direction other than
  // Left and Enemy.
  const bool isLeft = direction == Left || (direction == Enemy && WayToEnemy().x < 0);
  if (isLeft) {
    caster->SetMovingDirectionToLeft();
  } else {
    caster->SetMovingDirectionToRight();
  }
}

// Along the ground. When the last enemy has fallen, the caster keeps to where it faces.
glm::vec3 Rotation::WayToEnemy() const {
  const Character* const enemy = environment.FindEnemy(*caster);
  if (enemy == nullptr) return caster->FacingDirection() == Direction::Left ? -Engine::RIGHT : Engine::RIGHT;
  const float x = enemy->Position().x - caster->Position().x;
  return {x, 0, 0};
}

}  // namespace Skills
