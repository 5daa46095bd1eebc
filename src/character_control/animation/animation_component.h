#pragma once

#include <memory>

#include "entity_world/components/promise_component.h"
#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

class EntityGameObjectComponent;

namespace Engine {
class SceneObject;
}

namespace HeroStateMachines {

class Animation;

// How a fighter moves its joints: there as soon as its model is.
class AnimationComponent final : public PromiseComponent {
 public:
  explicit AnimationComponent(std::shared_ptr<EntityGameObjectComponent> model);
  void Prepare();

  // None until the creation promise has resolved.
  const std::shared_ptr<HeroStateMachines::Animation>& Animation() const { return animation; }

 private:
  static std::shared_ptr<HeroStateMachines::Animation> CreateAnimation(const Engine::SceneObject& model);

  std::shared_ptr<EntityGameObjectComponent> model;
  std::shared_ptr<HeroStateMachines::Animation> animation;
};

class AnimationSystem final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  AnimationSystem();

 protected:
  void OnProcess(Entity* entity, float deltaTime) override;
};

}  // namespace HeroStateMachines
