/*
 * Carries out one movement step for each character that isn't paused. Requests are first mixed, so
 * that conflicting ones abort each other; the remaining ones are updated and summed into a single
 * displacement, which goes to the component's Move. Then the ended requests are reported and
 * removed. A character with no requests and no ground under it is given a fall, which starts to
 * move it in the next step.
 */
#include "entity_world/movement/movement_system.h"

#include <algorithm>

#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/movement/requests/fall_request.h"

namespace {

bool IsCorunning(const Request& request, const Request& other) {
  const auto corunning = request.CorunningRequests();
  // A request that is gone locks to null and so matches nothing. Only the earlier request of a
  // pair is asked.
  return std::any_of(corunning.begin(), corunning.end(),
                     [&](const std::weak_ptr<Request>& one) { return one.lock().get() == &other; });
}

bool HasOtherDirection(const DirectionalRequest& a, const DirectionalRequest& b) {
  return a.ShowDirection() != b.ShowDirection();
}

}  // namespace

MovementSystem_::MovementSystem_()
    : EntityProcessingSystemWithLocalTimeScale(Aspect::All<MovementComponent, EntityGameObjectComponent>(),
                                               true) {}

void MovementSystem_::OnProcess(Entity* entity, float dt) {
  MovementComponent& movement = entity->Require<MovementComponent>();
  if (movement.IsPaused()) return;
  MixRequests(movement.movementRequests);
  const glm::vec2 total = UpdateRequests(movement, dt);
  // The ground is asked for last, as that may probe for it and clears the walking flag.
  if (total != glm::vec2(0)) {
    movement.Move(total);
  } else if (movement.movementRequests.empty() && movement.IsFallable() &&
             !movement.HasGroundWhereItStopped()) {
    movement.AddMovementRequest(std::make_shared<FallRequest>(movement.gravity));
  }
  EndRequests(movement);
  // This is what the requests asked for, even if a wall stopped the character. A velocity of 3
  // over 0.02 seconds plus a displacement of 0.1 makes 0.16, thus 8 per second. A step of no time
  // keeps the old value and avoids dividing by 0.
  if (dt != 0) movement.velocity = total / dt;
}

// ---- mixing ----

// Every request meets all later ones, also when it has been aborted on the way.
void MovementSystem_::MixRequests(const Requests& requests) {
  for (std::size_t i = 0; i < requests.size(); ++i) {
    // Checked once per request: if A is aborted by its meeting with B, it still meets C and may
    // abort it, but B is skipped as the current one if it has been aborted.
    if (requests[i]->IsCompleted()) continue;
    for (std::size_t j = i + 1; j < requests.size(); ++j) Mix(*requests[i], *requests[j]);
  }
}

void MovementSystem_::Mix(Request& current, Request& later) {
  const auto rules = current.GetRule();
  const auto rule = std::find_if(rules.begin(), rules.end(), [&](const MixingRule& one) {
    return one.newRequest == later.ShowRequestType();
  });
  // The earlier request's first rule for the later one's type decides; without one, both go on.
  if (rule == rules.end() || IsCorunning(current, later)) return;
  switch (rule->action) {
    case MixingAction::AllowCurrent:
    case MixingAction::AllowNew:
      return;
    case MixingAction::AbortCurrent:
      return current.Abort();
    case MixingAction::AbortNew:
      // Aborted first, so that the current request is told of it after the fact.
      later.Abort();
      return current.OnOtherRequestAction(later, rule->action);
    case MixingAction::AbortCurrentIfDifferentDirectionOtherwiseAbortNew: {
      const auto* const currentWay = dynamic_cast<const DirectionalRequest*>(&current);
      const auto* const laterWay = dynamic_cast<const DirectionalRequest*>(&later);
      if (currentWay == nullptr || laterWay == nullptr) return;
      // Of two that go right the earlier stays; when the later goes left, it takes over.
      return HasOtherDirection(*currentWay, *laterWay) ? current.Abort() : later.Abort();
    }
  }
}

// ---- moving ----

// One that completes by its update still moves the character.
glm::vec2 MovementSystem_::UpdateRequests(MovementComponent& movement, float dt) {
  glm::vec2 velocity{0, 0}, displacement{0, 0};
  // The size is read anew each round, so a request added by an update still takes part in this
  // step.
  for (std::size_t i = 0; i < movement.movementRequests.size(); ++i) {
    Request& request = *movement.movementRequests[i];
    if (request.IsCompleted()) continue;
    request.Update(dt);
    velocity += request.VelocityModifier(movement, dt);
    displacement += request.Displacement(movement, dt);
  }
  // Velocities are per second and scaled by the time, while displacements already are the distance
  // for this step.
  return velocity * dt + displacement;
}

// ---- ending ----

// The listeners of an end may add requests. When one of them fails, the others still hear of it and the ended
// requests go, so that nothing ends twice.
void MovementSystem_::EndRequests(MovementComponent& movement) {
  finished.clear();
  std::exception_ptr failure;
  std::optional<FallEndEventArgs> fallEnd;
  // Fixed beforehand: requests that listeners add are left for the next step, and access by index
  // survives the growth of the list.
  const std::size_t count = movement.movementRequests.size();
  for (std::size_t i = 0; i < count; ++i) {
    Request& request = *movement.movementRequests[i];
    // Comes before the check, so a request that completes here ends in this same step.
    request.LateUpdate();
    if (!request.IsCompleted()) continue;
    finished.push_back(&request);
    const RequestType type = request.ShowRequestType();
    const Reason reason = request.CompleteReason();
    if (type == RequestType::Dash) {
      const std::exception_ptr failed = movement.dashEndHandler.RaiseToAll({reason});
      if (failure == nullptr) failure = failed;
    } else if (reason == Reason::EndOfLifeCycle &&
               (type == RequestType::StationaryJump || type == RequestType::MovingJump ||
                type == RequestType::Fall)) {
      // Overwritten by each further one, so listeners hear of one fall end per step, that of the
      // last such request. Dashes are reported one by one, whatever their reason.
      fallEnd = FallEndEventArgs{type};
    }
  }
  if (fallEnd) {
    const std::exception_ptr failed = movement.fallEndHandler.RaiseToAll(*fallEnd);
    if (failure == nullptr) failure = failed;
  }
  // Removes just those reported above. A request that a listener aborted after its turn in the
  // loop stays, and its end is reported in the next step.
  std::erase_if(movement.movementRequests, [this](const std::shared_ptr<Request>& request) {
    return std::find(finished.begin(), finished.end(), request.get()) != finished.end();
  });
  // The first failure goes on to the caller only now, with the list already in order.
  if (failure != nullptr) std::rethrow_exception(failure);
}
