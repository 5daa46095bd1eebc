#pragma once

#include "entity_world/movement/movement_component.h"

// One step at the character's speed in any direction, which stays its moving direction.
class MoveRequest final : public Request {
 public:
  explicit MoveRequest(const glm::vec2& newDirection) : direction(newDirection) {}

  RequestType ShowRequestType() const override { return RequestType::Move; }
  void OnAddToMovementComponent(MovementComponent& movement) override {
    movement.SetMovingDirection(direction);
  }
  void Update(float) override { isCompleted = true; }
  glm::vec2 VelocityModifier(const MovementComponent& movement, float) override {
    return movement.Traits().MoveSpeed() * movement.MovingDirection();
  }

 private:
  glm::vec2 direction;
};
