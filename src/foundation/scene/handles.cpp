/*
 * Collects debugging marks in two lists for the application, beside a component that is created on
 * first request.
 */
#include "foundation/scene/handles.h"

#include "engine/scene/scene_object.h"

Handles& Handles::Instance() {
  static const Engine::PerApplication<Engine::Ref<Handles>> handles;
  if (!*handles) *handles = Engine::NewObject("Handles").Add<Handles>();
  return **handles;
}

Handles::PositionHandle& Handles::AddPositionHandle(const glm::vec2& position) {
  // A deque keeps references to its elements valid when more are appended at the end, so callers
  // may hold on to the result.
  return positionHandles->emplace_back(PositionHandle{position});
}

Handles::Label& Handles::AddLabel(std::string text, const glm::vec2& position) {
  return labels->emplace_back(Label{std::move(text), position});
}
