#pragma once

#include "engine/math/easing.h"
#include "entity_world/movement/movement_component.h"

// Covers a distance to the left or right in a given time. It works outside the movement system too: whoever
// drives it adds it to a character itself, updates it and takes its displacements.
class DashRequest final : public Request, public DirectionalRequest {
 public:
  // Evenly, or fast at first and ever slower. The blend time changes nothing.
  DashRequest(float dashDistance, float dashDuration, float blendTime, bool constantSpeed);

  void AddCorunningRequest(const std::shared_ptr<Request>& request);  // nothing for none

  RequestType ShowRequestType() const override { return RequestType::Dash; }
  void Update(float dt) override;
  glm::vec2 Displacement(const MovementComponent& movement, float dt) override;
  bool IsCompleted() const override { return isAborted || elapsed >= dashDuration; }
  std::span<const std::weak_ptr<Request>> CorunningRequests() const override { return corunningRequests; }
  Direction ShowDirection() const override;  // right until its first update

 private:
  float dashDistance;
  float dashDuration;
  Engine::Easing easingFunc;
  float elapsed = 0;
  float previousTraveledDistance = 0;
  glm::vec2 direction{0, 0};
  std::vector<std::weak_ptr<Request>> corunningRequests;
};

// A dash that slows down evenly to nothing. When a run has been asked for meanwhile, it gives way to that as
// soon as it is no faster.
class DashWithRespectToMinSpeed final : public Request {
 public:
  DashWithRespectToMinSpeed(float dashDistance, float dashDuration);

  RequestType ShowRequestType() const override { return RequestType::Dash; }
  void Update(float dt) override;
  glm::vec2 VelocityModifier(const MovementComponent& movement, float dt) override;
  bool IsCompleted() const override { return isAborted || elapsed >= dashDuration; }
  void OnOtherRequestAction(const Request& other, MixingAction action) override;

 private:
  float dashDuration;
  float initialSpeed;
  float accelerator;
  float elapsed = 0;
  glm::vec2 direction{0, 0};
  bool isRunRequestAdded = false;
};
