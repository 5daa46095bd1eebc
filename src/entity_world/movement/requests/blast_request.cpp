/*
 * Plays a blast as a flight followed by a roll, built from a jump and two dashes that it drives
 * itself. Update advances the parts of the present stage, and Displacement then takes their way
 * and decides whether the roll begins. The whole is completed with the roll's dash.
 */
#include "entity_world/movement/requests/blast_request.h"

BlastRequest::BlastRequest(float height, float peakTime, float groundTime, float flightDistance,
                           float minimumSpeed, float rollDistance, float rollTime)
    : timeToPeak(peakTime),
      flightMinSpeed(minimumSpeed),
      jumpForFlightStage(height, peakTime, groundTime, 0),
      dashForFlightStage(flightDistance, peakTime + groundTime, 0, false),
      dashForRollStage(rollDistance, rollTime, 0, false) {}

// Each dash reads the moving direction through its own component in its first update, so the parts
// have to be added before that.
void BlastRequest::OnAddToMovementComponent(MovementComponent& movement) {
  jumpForFlightStage.OnAddToMovementComponent(movement);
  dashForFlightStage.OnAddToMovementComponent(movement);
  dashForRollStage.OnAddToMovementComponent(movement);
}

void BlastRequest::Update(float dt) {
  elapsed += dt;
  if (stage == Stage::Flight) {
    dashForFlightStage.Update(dt);
    jumpForFlightStage.Update(dt);
  } else {
    dashForRollStage.Update(dt);
  }
  if (dashForRollStage.IsCompleted()) isCompleted = true;
}

glm::vec2 BlastRequest::Displacement(const MovementComponent& movement, float dt) {
  const glm::vec2 displacement =
      stage == Stage::Flight ? FlightDisplacement(movement, dt) : dashForRollStage.Displacement(movement, dt);
  // The character still stands on the ground when it is thrown, so being grounded counts only from
  // the peak time on. The switch comes after the displacement was taken: this step still flies,
  // and the next update is the roll's first.
  if (elapsed >= timeToPeak && movement.IsGrounded()) stage = Stage::Roll;
  return displacement;
}

glm::vec2 BlastRequest::FlightDisplacement(const MovementComponent& movement, float dt) {
  glm::vec2 displacement =
      dashForFlightStage.Displacement(movement, dt) + jumpForFlightStage.Displacement(movement, dt);
  const float leastWay = flightMinSpeed * dt;
  // The dash slows down and finally adds nothing, so the minimum takes over. At a minimum speed of
  // 5 and a step of 0.02 s the least way is 0.1; a dash step of 0.06 is replaced by that, not
  // added to it.
  if (leastWay > std::abs(displacement.x)) displacement.x = movement.MovingDirection().x * leastWay;
  return displacement;
}
