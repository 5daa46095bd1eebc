#pragma once

#include <memory>

#include "entity_world/components/promise_component.h"
#include "projectiles/flight/trajectory.h"

class ProjectileComponent;

// Moves a projectile the way that its configuration says, as soon as it stands at its start.
class ProjectileTrajectoryComponent final : public PromiseComponent {
 public:
  ProjectileTrajectoryComponent(std::shared_ptr<const ProjectileComponent> projectile,
                                Trajectory::Flight flight,
                                std::shared_ptr<const Skills::TrajectoryConfig> config);
  void Prepare();

  void Update(float dt) { trajectoryLogic->Update(dt); }
  glm::vec2 ShowTrajectoryDirection() const { return trajectoryLogic->Direction(); }

 private:
  std::shared_ptr<const ProjectileComponent> projectile;
  Trajectory::Flight flight;
  std::shared_ptr<const Skills::TrajectoryConfig> trajectoryConfig;
  std::unique_ptr<Trajectory> trajectoryLogic;
};
