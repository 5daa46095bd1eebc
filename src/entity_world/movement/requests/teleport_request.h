#pragma once

#include "entity_world/movement/request.h"
#include "foundation/math/vector_extension.h"

// The whole distance in one step, as far as the map lets it. It takes another step to complete, in which
// nothing else moves the character.
class TeleportRequest final : public Request {
 public:
  TeleportRequest(const glm::vec2& newDirection, float wholeDistance)
      : displacement(VectorExtension::Normalized(newDirection) * wholeDistance) {}

  RequestType ShowRequestType() const override { return RequestType::Teleport; }
  void Update(float) override { isCompleted = std::exchange(hasMoved, true); }
  glm::vec2 Displacement(const MovementComponent&, float) override {
    return isCompleted ? glm::vec2(0) : displacement;
  }

 private:
  glm::vec2 displacement;
  bool hasMoved = false;
};
