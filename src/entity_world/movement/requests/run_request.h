#pragma once

#include "entity_world/movement/movement_component.h"

// One step at the character's speed in its moving direction. Whoever runs asks anew every frame.
class RunRequest final : public Request, public DirectionalRequest {
 public:
  static std::shared_ptr<RunRequest> FollowCurrentDirection();
  // Runs against that direction are told apart by it; the character's own still decides where it goes.
  static std::shared_ptr<RunRequest> FollowNewDirection(Direction direction);

  RequestType ShowRequestType() const override { return RequestType::Run; }
  void OnAddToMovementComponent(MovementComponent& movement) override;
  void Update(float) override { isCompleted = true; }
  glm::vec2 VelocityModifier(const MovementComponent& movement, float) override;
  Direction ShowDirection() const override { return runDirection; }

 private:
  Direction runDirection = Direction::Right;
  bool isRunDirectionSpecified = false;
};
