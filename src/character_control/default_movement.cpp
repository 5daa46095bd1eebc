/*
 * Carries a fighter's wish to run, fall or stop dashing to its movement component as requests, and
 * raises the component's ends of dashes and falls again as events of its own. Running goes through
 * Move, which keeps its last two requests so that it can reuse or abort them.
 */
#include "character_control/default_movement.h"

#include "engine/core/while_alive.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/movement/requests/change_moving_direction.h"
#include "entity_world/movement/requests/fall_request.h"
#include "entity_world/movement/requests/run_request.h"

namespace HeroStateMachines {
namespace {

// Requests for one step come every frame, so each takes the place of the last one that has been carried out.
template <class R>
void Renew(std::shared_ptr<R>& request, const R& next) {
  // A count of 1 means that only Move still holds the request, so it can be overwritten. If the
  // component holds it too, overwriting would change a request still in use. An empty pointer
  // counts 0 and also gets a new one.
  if (request.use_count() == 1) {
    *request = next;
  } else {
    request = std::make_shared<R>(next);
  }
}

}  // namespace

// ---- running ----

void Move::Perform(Direction direction, bool isBackward) {
  Renew(changeMovingDirection, ChangeMovingDirection(direction));
  movementComponent->AddMovementRequest(changeMovingDirection);
  Renew(followCurrentDirection, RunRequest());
  movementComponent->AddMovementRequest(followCurrentDirection);
  movementComponent->SetFacingDirection(isBackward ? DirectionMethods::Opposite(direction) : direction);
}

void Move::Interrupt() {
  // Both are empty until the first Perform.
  if (changeMovingDirection != nullptr) changeMovingDirection->Abort();
  if (followCurrentDirection != nullptr) followCurrentDirection->Abort();
}

// ---- all of a fighter's movement ----

DefaultMovement::DefaultMovement(std::shared_ptr<MovementComponent> movement, std::shared_ptr<Hero> owner)
    : movementComponent(std::move(movement)), hero(std::move(owner)), move(movementComponent) {}

void DefaultMovement::Prepare() {
  movementComponent->dashEndHandler.Subscribe(Engine::WhileAlive(this, [this](const ::DashEndEventArgs& end) {
    dashEndHandler.Raise(*this, DashEndEventArgs{end.reason});
  }));
  movementComponent->fallEndHandler.Subscribe(
      Engine::WhileAlive(this, [this](const ::FallEndEventArgs&) { OnLanding(); }));
}

void DefaultMovement::OnLanding() {
  // Recovers first, so that whoever hears of the landing already finds the charges full and the
  // jump order at 0.
  hero->RecoverOnGround();
  fallEndHandler.Raise(*this, FallEndEventArgs{});
}

void DefaultMovement::Fall(float gravity) {
  movementComponent->AddMovementRequest(std::make_shared<FallRequest>(gravity));
}
// Aborted by type, as no dash request is kept here.
void DefaultMovement::AbortDash() { movementComponent->AbortMovementRequest(RequestType::Dash); }

bool DefaultMovement::IsInTheAir() const { return !movementComponent->IsGrounded(); }
glm::vec2 DefaultMovement::CurrentVelocity() const { return movementComponent->Velocity(); }

}  // namespace HeroStateMachines
