#pragma once

#include "engine/scene/scene_object.h"
#include "entity_world/components/promise_component.h"

// The owner of an entity's model. Every entity of a fight has one, filed under this type.
class EntityGameObjectComponent : public PromiseComponent {
 public:
  // The model's root; none until it is ready.
  const Engine::Ref<Engine::SceneObject>& GameObject() const { return gameObject; }

  // The entity joins the fight: shows the model.
  virtual void OnCreationComplete() = 0;
  // Gives the model up.
  virtual void Destroy() = 0;

 protected:
  Engine::Ref<Engine::SceneObject> gameObject;
};
