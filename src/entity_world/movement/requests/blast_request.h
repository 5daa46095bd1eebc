#pragma once

#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/jump_request.h"

// Throws a character through the air; when it comes down it rolls on.
class BlastRequest final : public Request {
 public:
  enum class Stage { Flight, Roll };

  // The flight is never slower sideways than its minimum, also beyond its distance.
  BlastRequest(float height, float timeToPeak, float timeToGround, float flightDistance, float flightMinSpeed,
               float rollDistance, float timeToRoll);

  Stage ShowStage() const { return stage; }

  RequestType ShowRequestType() const override { return RequestType::Blast; }
  void OnAddToMovementComponent(MovementComponent& movement) override;
  void Update(float dt) override;
  glm::vec2 Displacement(const MovementComponent& movement, float dt) override;

 private:
  glm::vec2 FlightDisplacement(const MovementComponent& movement, float dt);

  float timeToPeak;
  float flightMinSpeed;
  float elapsed = 0;
  Stage stage = Stage::Flight;

  // Its own, which the movement system never sees.
  StationaryJumpRequest jumpForFlightStage;
  DashRequest dashForFlightStage;
  DashRequest dashForRollStage;
};
