#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <string>
#include <vector>

#include "engine/scene/layers.h"
#include "engine/scene/scene_object.h"
#include "entity_world/movement/collider_config_data.h"

class ProjectileComponent;

namespace Skills {
class Character;
struct HitBoxShape;
}  // namespace Skills

// Everything that a hit box touches, sorted by what it is. Kept and filled again, so that it allocates
// nothing.
class OverlapResult {
 public:
  OverlapResult();

  // In place of what it held. Who is of that group is passed over.
  void Find(const Skills::HitBoxShape& hitBox, const glm::vec2& position, const glm::quat& rotation,
            Engine::LayerMask layers, const std::string& ownGroup);

  // The living ones that can be seen, each once.
  const std::vector<Skills::Character*>& Characters() const { return characters; }
  // The part of the body that a hit on one of them counts for.
  const WeightCollider& GetColliderWeight(const Skills::Character& character) const;

  // One for each collider.
  const std::vector<Engine::Ref<Engine::SceneObject>>& Obstacles() const { return obstacles; }
  const std::vector<ProjectileComponent*>& Projectiles() const { return projectiles; }

 private:
  void FindTouched(const Skills::HitBoxShape& hitBox, const glm::vec3& position, const glm::quat& rotation,
                   Engine::LayerMask layers);
  void Add(Engine::Collider& collider, const std::string& ownGroup);
  void AddCharacter(Skills::Character& character, const WeightCollider& part);

  const Engine::LayerMask obstacleLayers;
  std::vector<Engine::Collider*> touched;
  std::vector<Engine::Collider*> touchedBySlice;  // of a cone
  std::vector<Skills::Character*> characters;
  std::vector<WeightCollider> colliderWeights;  // one for each character
  std::vector<Engine::Ref<Engine::SceneObject>> obstacles;
  std::vector<ProjectileComponent*> projectiles;
};
