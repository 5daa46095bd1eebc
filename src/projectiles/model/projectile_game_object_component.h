#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <memory>
#include <string>

#include "entity_world/components/entity_game_object_component.h"

class ProjectileComponent;

namespace Engine {
class Template;
}

// What is seen of a projectile. One whose model can't be loaded flies and hits all the same.
class ProjectileGameObjectComponent final : public EntityGameObjectComponent {
 public:
  explicit ProjectileGameObjectComponent(std::shared_ptr<const ProjectileComponent> projectile);
  void Prepare(const std::string& prefabPath);  // begins to load the model

  void OnCreationComplete() override;
  void Destroy() override;  // what has a delay of its own stays behind

  // Nothing without a model. A projectile that was destroyed can't be placed any more.
  void SetPosition(const glm::vec2& position);
  void SetTransformRight(const glm::vec2& direction);
  glm::quat GetRotation() const;

 private:
  void Instantiate(const Engine::Template& model);

  std::shared_ptr<const ProjectileComponent> projectile;
};
