/*
 * Offers two dashes to the left or right that differ in what they give. One eases over a distance
 * and returns the displacement since its last call; the other returns a velocity that falls evenly
 * and can yield to a run. Both need their component before the first update, where they fix their
 * direction, so a later turn doesn't bend them.
 */
#include "entity_world/movement/requests/dash_request.h"

#include "foundation/math/vector_extension.h"

// ---- DashRequest ----

DashRequest::DashRequest(float distance, float duration, float, bool constantSpeed)
    : dashDistance(distance),
      dashDuration(duration),
      easingFunc(Engine::EasingNamed(constantSpeed ? "Linear" : "EaseOutQuad")) {}

// Held weakly, so the dash doesn't keep the other request alive.
void DashRequest::AddCorunningRequest(const std::shared_ptr<Request>& request) {
  if (request != nullptr) corunningRequests.push_back(request);
}

void DashRequest::Update(float dt) {
  if (elapsed == 0) direction = VectorExtension::ToLeftOrRightDirection(movementComponent->MovingDirection());
  elapsed += dt;
}

glm::vec2 DashRequest::Displacement(const MovementComponent&, float) {
  // Capped at 1, so a long last step doesn't overshoot; a duration of 0 gets here without a
  // division.
  const float t = elapsed < dashDuration ? elapsed / dashDuration : 1;
  const float traveled = easingFunc(0, dashDistance, t);
  // Differences add up to the exact distance whatever the steps. An even dash of 4 in 0.5 s with
  // steps of 0.3 s gives 2.4, then 1.6. A second call in the same step would give 0.
  return direction * (traveled - std::exchange(previousTraveledDistance, traveled));
}

Direction DashRequest::ShowDirection() const {
  return VectorExtension::ToLeftOrRightDirectionEnum(direction);
}

// ---- DashWithRespectToMinSpeed ----

DashWithRespectToMinSpeed::DashWithRespectToMinSpeed(float distance, float duration)
    : dashDuration(duration), initialSpeed(2 * distance / duration), accelerator(-initialSpeed / duration) {}

void DashWithRespectToMinSpeed::Update(float dt) {
  if (elapsed == 0) direction = VectorExtension::ToLeftOrRightDirection(movementComponent->MovingDirection());
  elapsed += dt;
}

glm::vec2 DashWithRespectToMinSpeed::VelocityModifier(const MovementComponent& movement, float) {
  // A dash of 3 in 0.5 s starts at 12 and loses 24 per second: 6 at half time, 0 at the end.
  const float speed = initialSpeed + accelerator * elapsed;
  const float runSpeed = movement.Traits().MoveSpeed();
  // The flag is cleared by each call, so only a run asked for since the last one counts.
  if (!std::exchange(isRunRequestAdded, false) || speed >= runSpeed) return direction * speed;
  Abort();
  // This step already goes at run speed, so there is no slower one between dash and run.
  return direction * runSpeed;
}

void DashWithRespectToMinSpeed::OnOtherRequestAction(const Request& other, MixingAction) {
  if (other.ShowRequestType() == RequestType::Run) isRunRequestAdded = true;
}
