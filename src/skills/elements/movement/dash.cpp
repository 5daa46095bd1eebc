/*
 * Moves the caster over a distance in a given time, either through its normal dash or straight
 * past obstacles. Start sets the moving direction and makes the request; with ignoreObstacles,
 * Update then drives that request itself. Start has to come first, since Update and Interrupt use
 * the request.
 */
#include "skills/elements/movement/dash.h"

#include "entity_world/entities/entity.h"
#include "entity_world/movement/requests/dash_request.h"
#include "skills/config/actions/dash_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"

namespace Skills {

Dash::Dash(const BaseEvent& ef, Character& castingCharacter)
    : da(RecordAs<DashAction>(ef.action)),
      caster(castingCharacter),
      duration(da->ShowEndFrameInSeconds(ef.ShowScaleTime())) {}

void Dash::Start() {
  const bool isBackward = da->distance < 0;
  const bool facesLeft = caster->FacingDirection() == Direction::Left;
  // A negative distance moves against the facing: facing left with -3 goes right, facing right
  // with -3 goes left. Only the moving direction changes, and the request gets the plain length 3.
  if (isBackward == facesLeft) {
    caster->SetMovingDirectionToRight();
  } else {
    caster->SetMovingDirectionToLeft();
  }

  const float distance = std::abs(da->distance);
  if (da->ignoreObstacles) {
    dashRequest = std::make_shared<DashRequest>(distance, duration, da->blendTime, da->uniform);
    // Called by hand because this request is not handed to the component.
    dashRequest->OnAddToMovementComponent(caster->Entity().Require<MovementComponent>());
  } else {
    dashRequest = caster->Dash(distance, duration, da->blendTime, da->uniform);
  }
}

void Dash::Update(float dt) {
  elapsed += dt;
  if (da->ignoreObstacles) PassObstacles(dt);
}

// The movement system would stop at them, so it never hears of this request.
void Dash::PassObstacles(float dt) {
  auto& movementComponent = caster->Entity().Require<MovementComponent>();
  // The request has to advance before it is asked for this step's displacement.
  dashRequest->Update(dt);
  const glm::vec3 displacement{dashRequest->Displacement(movementComponent, dt), 0};
  movementComponent.ForceSetPosition(movementComponent.PositionV3() + displacement);
}

void Dash::Interrupt() { dashRequest->Abort(); }

}  // namespace Skills
