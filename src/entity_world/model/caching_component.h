#pragma once

#include <memory>

#include "engine/rendering/renderer.h"
#include "entity_world/components/promise_component.h"

class EntityGameObjectComponent;

// What is asked of a character's model again and again: where its head is, and whether it can be seen.
class CachingComponent final : public PromiseComponent {
 public:
  explicit CachingComponent(std::shared_ptr<EntityGameObjectComponent> characterModel)
      : model(std::move(characterModel)) {}
  void Prepare();

  // None until the model is there.
  const Engine::Ref<Engine::SceneObject>& Head() const { return head; }  // above it
  const Engine::Ref<Engine::Renderer>& GetRenderer() const { return renderer; }

 private:
  void FindParts();

  std::shared_ptr<EntityGameObjectComponent> model;
  Engine::Ref<Engine::SceneObject> head;
  Engine::Ref<Engine::Renderer> renderer;
};
