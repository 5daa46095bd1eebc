#pragma once

#include <glm/glm.hpp>

#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"

// Shows a copy of a model that stays with its object without lying under it.
class Anchor final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Anchor";

  Engine::Ref<Engine::SceneObject> attachment;  // the original
  bool enable = false;
  glm::vec3 offset{0, 0, 0};    // in the object's own space
  glm::vec3 axis = Engine::UP;  // the object's, to which the copy's head points

  void Fields(Engine::FieldList& fields) override;
  void LateUpdate() override;
  void OnDestroyed() override;

 private:
  Engine::Ref<Engine::SceneObject> instance;
};
