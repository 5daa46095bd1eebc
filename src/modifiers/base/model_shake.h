#pragma once

#include <memory>

#include "engine/scene/scene_object.h"
#include "entity_world/movement/requests/vibration_request.h"

namespace Engine {
class Task;
}

namespace Modifiers {

// Shakes what is seen of a character. It goes on while the character's own time stands still.
class ModelShake final : private VibrationRequest::LocalPosition {
 public:
  // The first pulse happens at once. Fails for a model without anything to see.
  static std::shared_ptr<ModelShake> Start(const Engine::SceneObject& model,
                                           const VibrationRequest::Settings& settings);
  ModelShake(const Engine::SceneObject& model, const VibrationRequest::Settings& settings);

  bool IsOver() const { return isStopped || vibration.Completed(); }
  void Stop();  // back to where it rests

 private:
  void Set(const glm::vec2& offset) override;
  static Engine::Task Run(std::shared_ptr<ModelShake> shake);

  Engine::Ref<Engine::SceneObject> renderer;
  VibrationRequest::Vibration vibration;
  bool isStopped = false;
};

}  // namespace Modifiers
