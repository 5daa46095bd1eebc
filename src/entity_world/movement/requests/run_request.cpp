/*
 * Makes run requests, with or without a direction of their own, and gives them the character's
 * speed along its moving direction.
 */
#include "entity_world/movement/requests/run_request.h"

std::shared_ptr<RunRequest> RunRequest::FollowCurrentDirection() { return std::make_shared<RunRequest>(); }

std::shared_ptr<RunRequest> RunRequest::FollowNewDirection(Direction direction) {
  const auto request = std::make_shared<RunRequest>();
  request->runDirection = direction;
  request->isRunDirectionSpecified = true;
  return request;
}

void RunRequest::OnAddToMovementComponent(MovementComponent& movement) {
  if (isRunDirectionSpecified) return;
  // Only exactly (-1, 0) counts as left; other directions, also straight up, are taken as right.
  runDirection = movement.MovingDirection() == glm::vec2(-1, 0) ? Direction::Left : Direction::Right;
}

glm::vec2 RunRequest::VelocityModifier(const MovementComponent& movement, float) {
  return movement.Traits().MoveSpeed() * movement.MovingDirection();
}
