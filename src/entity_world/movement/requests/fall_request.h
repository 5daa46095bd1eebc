#pragma once

#include "entity_world/movement/movement_component.h"

// Falls ever faster until it lands.
class FallRequest final : public Request {
 public:
  // Only the magnitude of the gravity counts. The speed to begin with is one downwards.
  explicit FallRequest(float fallGravity, float initialSpeed = 0)
      : gravity(std::abs(fallGravity)), initSpeed(initialSpeed) {}

  RequestType ShowRequestType() const override { return RequestType::Fall; }
  void Update(float dt) override { elapsed += dt; }
  glm::vec2 VelocityModifier(const MovementComponent&, float) override {
    return {0, -(initSpeed + gravity * elapsed)};
  }
  // Also when its character is gone.
  bool IsCompleted() const override {
    return isAborted || !movementComponent || movementComponent->IsGrounded();
  }

 private:
  float gravity;
  float initSpeed;
  float elapsed = 0;
};
