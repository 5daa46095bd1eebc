#pragma once

#include <memory>
#include <vector>

#include "entity_world/movement/request.h"
#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

class MovementComponent;

// Moves every character once in an update: settles which of its requests may go on, sums up what these want,
// lets it fall when nothing holds it up, and tells of the dashes and falls that have ended. Requests are
// updated and removed only here; what is added meanwhile counts from the next step.
class MovementSystem_ final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  MovementSystem_();

 protected:
  void OnProcess(Entity* entity, float dt) override;

 private:
  using Requests = std::vector<std::shared_ptr<Request>>;

  static void MixRequests(const Requests& requests);
  static void Mix(Request& current, Request& later);
  static glm::vec2 UpdateRequests(MovementComponent& movement, float dt);
  void EndRequests(MovementComponent& movement);

  std::vector<const Request*> finished;  // in the current step
};
