#pragma once

#include "entity_world/movement/movement_component.h"

// A jump straight up: it rises, may float for a while, and falls ever faster until it lands.
class StationaryJumpRequest : public Request {
 public:
  enum class State { Peaking, Floating, Grounding };

  StationaryJumpRequest(float height, float timeToPeak, float timeToGround, float timeToFloat);

  float TimeToPeak() const { return timeToPeak; }
  float GroundingGravity() const { return groundingData.gravity; }

  RequestType ShowRequestType() const override { return RequestType::StationaryJump; }
  void Update(float dt) override { elapsed += dt; }
  glm::vec2 Displacement(const MovementComponent& movement, float dt) override;
  void LateUpdate() override;

 protected:
  // How far it goes sideways in a step of rising or falling, along the moving direction.
  virtual float HorizontalDeltaDisplacement(float) { return 0; }

 private:
  // A part of the parabola.
  struct Data {
    float initialVerticalSpeedAtStart;
    float gravity;
    float elapsedTime;
    float previousVerticalTraveledDistance;
  };

  State NextState(float dt);

  float timeToPeak;
  float timeToFloat;
  Data peakingData;
  Data groundingData;
  float elapsed = 0;
  float floatingElapsed = 0;
};

// The same with a distance, covered evenly while it rises and falls. It goes on sideways when it falls below
// where it began, unless it is to stop after the distance.
class MovingJumpRequest final : public StationaryJumpRequest {
 public:
  MovingJumpRequest(float height, float timeToPeak, float timeToGround, float timeToFloat, float distance,
                    bool stopHorizontalMovementWhenMeet);

  RequestType ShowRequestType() const override { return RequestType::MovingJump; }

 private:
  float HorizontalDeltaDisplacement(float dt) override;

  float distance;
  bool stopHorizontalMovementWhenMeet;
  float horizontalSpeed;
  float totalHorizontalDisplacement = 0;
};
