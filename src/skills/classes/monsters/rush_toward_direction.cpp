/*
 * Moves the caster in two phases, straight towards the aim position and then along a curve that
 * bends upward. The constructor settles the direction and the time of the first phase; Update
 * moves until that time is up, sets up the curve once and follows it to its end.
 */
#include "skills/classes/monsters/rush_toward_direction.h"

#include "entity_world/movement/movement_component.h"
#include "foundation/math/vector_extension.h"
#include "modifiers/base/progress.h"

namespace Skills {

RushTowardDirection::RushTowardDirection(std::shared_ptr<MovementComponent> casterMovement,
                                         const glm::vec2& aimPosition, const SuicideSkill::Info& skillInfo)
    : info(skillInfo), movement(std::move(casterMovement)) {
  const glm::vec2 way = aimPosition - movement->Position();
  direction = VectorExtension::Normalized(way);
  // A distance of 10 at a speed of 5 takes 2 seconds.
  timeToReachAimPosition = glm::length(way) / info.moveSpeed;
}

void RushTowardDirection::Update(float dt) {
  elapsed += dt;
  if (elapsed < timeToReachAimPosition) return movement->Move(direction * info.moveSpeed * dt);
  if (!std::exchange(isAimPositionReached, true)) BeginSwerve();
  Swerve(dt);
}

void RushTowardDirection::BeginSwerve() {
  // The quarter turn changes sides with the direction so that it never points down: (1, 0) and
  // (-1, 0) both give (0, 1).
  const glm::vec2 upward =
      direction.x >= 0 ? glm::vec2(-direction.y, direction.x) : glm::vec2(direction.y, -direction.x);
  // Taken from where the movement really is, not from the aim position, so the curve begins
  // without a jump.
  const glm::vec2 start = movement->Position();
  const glm::vec2 turn = start + direction * info.extraDistance;
  controlPoints = {start, turn, turn + upward * info.upwardFlightDistance};
}

void RushTowardDirection::Swerve(float dt) {
  elapsedOfSecondPhase += dt;
  const float t = Modifiers::Progress(elapsedOfSecondPhase, info.upwardFlightDuration);
  const auto& [start, turn, end] = controlPoints;
  // Mixing both legs and then the results gives a quadratic Bezier curve. At t = 0.5 it weighs
  // start, turn and end by 0.25, 0.5 and 0.25, so it passes near the turn without touching it.
  movement->SetPosition(glm::mix(glm::mix(start, turn, t), glm::mix(turn, end, t), t));
  isFinished = t >= 1;
}

}  // namespace Skills
