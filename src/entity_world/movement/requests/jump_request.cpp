/*
 * Moves a character along a jump whose rise and fall are two separate parabolas, with an optional
 * float between them. Update only counts the time; Displacement picks the state, advances that
 * state's own clock and returns the change in height since its last call. The moving jump adds its
 * sideways way through HorizontalDeltaDisplacement. LateUpdate ends the jump, and has to run after
 * the character has moved.
 */
#include "entity_world/movement/requests/jump_request.h"

#include "entity_world/movement/requests/better_jump.h"
#include "foundation/math/vector_extension.h"

// ---- StationaryJumpRequest ----

// The fall is the second half of a parabola of its own, entered at its top.
StationaryJumpRequest::StationaryJumpRequest(float height, float peakTime, float groundTime, float floatTime)
    : timeToPeak(peakTime),
      timeToFloat(floatTime),
      peakingData{BetterJump::InitialVerticalSpeed(height, peakTime),
                  BetterJump::GravityForPeaking(height, peakTime), 0, 0},
      groundingData{BetterJump::InitialVerticalSpeed(height, groundTime),
                    BetterJump::GravityForGrounding(height, groundTime), groundTime, height} {}

glm::vec2 StationaryJumpRequest::Displacement(const MovementComponent& movement, float dt) {
  const State state = NextState(dt);
  // Returning here also skips the sideways part, so a moving jump hangs still while it floats.
  if (state == State::Floating) return {0, 0};
  Data& data = state == State::Peaking ? peakingData : groundingData;
  data.elapsedTime += dt;
  // A fall of 2 in 0.25 s has a speed of 16 and a gravity of -64, and its clock starts at 0.25, at
  // height 2. After 0.125 s the height is 1.5, so it has sunk by 0.5; after 0.25 s it is 0. Beyond
  // that it goes negative, which carries the fall on to lower ground.
  const float height =
      BetterJump::Height(data.gravity, data.elapsedTime, data.initialVerticalSpeedAtStart, 0);
  const float rise = height - std::exchange(data.previousVerticalTraveledDistance, height);
  const glm::vec2 side = VectorExtension::ToLeftOrRightDirection(movement.MovingDirection());
  return glm::vec2(0, rise) + side * HorizontalDeltaDisplacement(dt);
}

// Not a plain query: it counts the floating time, so it may be called only once a step. With 0.1 s
// to float and steps of 0.04 s, three steps float before the fall begins.
StationaryJumpRequest::State StationaryJumpRequest::NextState(float dt) {
  if (elapsed <= timeToPeak) return State::Peaking;
  if (timeToFloat <= 0 || floatingElapsed > timeToFloat) return State::Grounding;
  floatingElapsed += dt;
  return State::Floating;
}

void StationaryJumpRequest::LateUpdate() {
  // Before the peak the ground may still be the one it jumped from.
  if (elapsed >= timeToPeak && movementComponent->IsGrounded()) isCompleted = true;
}

// ---- MovingJumpRequest ----

MovingJumpRequest::MovingJumpRequest(float height, float peakTime, float groundTime, float floatTime,
                                     float wholeDistance, bool stopsThere)
    : StationaryJumpRequest(height, peakTime, groundTime, floatTime),
      distance(wholeDistance),
      stopHorizontalMovementWhenMeet(stopsThere),
      horizontalSpeed(wholeDistance / (peakTime + groundTime)) {}

float MovingJumpRequest::HorizontalDeltaDisplacement(float dt) {
  const float step = horizontalSpeed * dt;
  const float before = std::exchange(totalHorizontalDisplacement, totalHorizontalDisplacement + step);
  if (!stopHorizontalMovementWhenMeet || totalHorizontalDisplacement < distance) return step;
  // Cuts the step that passes the distance: with 4 to go in steps of 1.5, the third gives 1 and
  // later ones 0.
  return std::max(distance - before, 0.0f);
}
