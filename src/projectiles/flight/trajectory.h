#pragma once

#include <glm/glm.hpp>
#include <memory>

#include "engine/scene/ref.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "skills/config/projectiles/trajectory_config.h"

class ProjectileColliderComponent;
class ProjectileMovementComponent;

namespace Skills {
class Character;
}

// One way to fly, or to stay with the caster. Offsets and directions are configured for a caster who faces
// right. When the caster has gone, what flies goes on and what followed it stays where it is.
class Trajectory {
 public:
  struct Flight {
    std::shared_ptr<ProjectileMovementComponent> movement;
    std::shared_ptr<const ProjectileColliderComponent> collider;
    Engine::Ref<Skills::Character> caster;
    Engine::Ref<MapColliderBoundariesConfig> map;
  };

  // Both last as long as the trajectory.
  static std::unique_ptr<Trajectory> Create(const Flight& flight, const Skills::TrajectoryConfig& config);
  virtual ~Trajectory() = default;

  virtual void Update(float dt) = 0;        // in the caster's time
  virtual glm::vec2 Direction() const = 0;  // a unit vector, or zero for what stands still
};
