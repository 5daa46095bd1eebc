#pragma once

#include <glm/glm.hpp>

#include "engine/core/event.h"
#include "entity_world/movement/direction.h"
#include "entity_world/movement/request.h"

namespace HeroStateMachines {

class Movement;

struct DashEndEventArgs {
  ::Reason reason;
};
struct FallEndEventArgs {};

// How a state machine moves its fighter.
class Movement {
 public:
  virtual ~Movement() = default;

  virtual void Run(Direction direction, bool isBackward) = 0;  // backward, it faces the other way
  virtual void Fall(float gravity) = 0;
  virtual void AbortDash() = 0;

  virtual bool IsInTheAir() const = 0;
  virtual glm::vec2 CurrentVelocity() const = 0;

  virtual Engine::Event<Movement&, const DashEndEventArgs&>& DashEndHandler() = 0;
  // On the ground. The charges of jumps and air dashes are back by then.
  virtual Engine::Event<Movement&, const FallEndEventArgs&>& FallEndHandler() = 0;
};

}  // namespace HeroStateMachines
