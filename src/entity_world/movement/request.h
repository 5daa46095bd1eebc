#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <span>
#include <vector>

#include "engine/scene/ref.h"
#include "entity_world/movement/direction.h"

class MovementComponent;

enum class RequestType {
  Run,
  Dash,
  StationaryJump,
  MovingJump,
  Fall,
  ChangeMovingDirection,
  Blast,
  Move,
  Teleport,
  Vibration
};

// Why a request completed.
enum class Reason { EndOfLifeCycle, Abort };

// What happens to two requests of one character. The current one is the earlier of the two.
enum class MixingAction {
  AllowCurrent,
  AllowNew,
  AbortCurrent,
  AbortNew,
  AbortCurrentIfDifferentDirectionOtherwiseAbortNew
};

struct MixingRule {
  RequestType newRequest;
  MixingAction action;
};

// One way in which a character is asked to move. The movement system mixes a character's requests, sums what
// they want and drops the completed ones; whoever issued one may hold it to ask how it is doing.
class Request {
 public:
  virtual ~Request() = default;

  virtual RequestType ShowRequestType() const = 0;
  std::span<const MixingRule> GetRule() const;  // what becomes of it and of later ones, by its type
  virtual void OnAddToMovementComponent(MovementComponent& movement);

  // One step: first the update, then what it adds to the move, and when the character has moved, the late
  // update. A velocity is per second, a displacement is taken as it is.
  virtual void Update(float dt) = 0;
  virtual glm::vec2 VelocityModifier(const MovementComponent&, float) { return {0, 0}; }
  virtual glm::vec2 Displacement(const MovementComponent&, float) { return {0, 0}; }
  virtual void LateUpdate() {}

  virtual void Abort() { isAborted = true; }
  virtual bool IsCompleted() const { return isCompleted || isAborted; }
  virtual Reason CompleteReason() const { return isAborted ? Reason::Abort : Reason::EndOfLifeCycle; }

  // Told when a later request was aborted because of this one.
  virtual void OnOtherRequestAction(const Request&, MixingAction) {}
  // Those that it is never mixed with.
  virtual std::span<const std::weak_ptr<Request>> CorunningRequests() const { return {}; }

 protected:
  Engine::Ref<MovementComponent> movementComponent;  // whom it moves, once it was added
  bool isCompleted = false;
  bool isAborted = false;
};

class DirectionalRequest {
 public:
  virtual ~DirectionalRequest() = default;
  virtual Direction ShowDirection() const = 0;
};
