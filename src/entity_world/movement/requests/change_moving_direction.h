/*
 * Turns a character by way of a request: its update writes the stored direction into the movement
 * component and completes at once. It adds no velocity or displacement of its own. The request
 * must have been added to a component first, since the update writes through it.
 */
#pragma once

#include "entity_world/movement/movement_component.h"

// Sets the direction that the other requests follow.
class ChangeMovingDirection final : public Request {
 public:
  explicit ChangeMovingDirection(Direction newDirection)
      : direction(DirectionMethods::ToNormalizedVector2(newDirection)) {}
  // The vector is stored with the length it has, while the other constructor normalizes.
  explicit ChangeMovingDirection(const glm::vec2& newDirection) : direction(newDirection) {}

  RequestType ShowRequestType() const override { return RequestType::ChangeMovingDirection; }
  void Update(float) override {
    isCompleted = true;
    movementComponent->SetMovingDirection(direction);
  }

 private:
  glm::vec2 direction;
};
