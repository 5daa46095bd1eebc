/*
 * Creates a projectile's trajectory once its movement component is ready. Update and the direction
 * query use the trajectory unchecked, so they must wait for the creation promise and leave out
 * projectiles destroyed before it.
 */
#include "projectiles/flight/projectile_trajectory_component.h"

#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"

ProjectileTrajectoryComponent::ProjectileTrajectoryComponent(
    std::shared_ptr<const ProjectileComponent> own, Trajectory::Flight projectileFlight,
    std::shared_ptr<const Skills::TrajectoryConfig> config)
    : projectile(std::move(own)), flight(std::move(projectileFlight)), trajectoryConfig(std::move(config)) {}

void ProjectileTrajectoryComponent::Prepare() {
  const auto create = [this] {
    if (projectile->IsDestroyed()) return;  // its skill has ended meanwhile
    // Trajectories keep a reference to the flight they are given, so it has to be the member.
    trajectoryLogic = Trajectory::Create(flight, *trajectoryConfig);
  };
  flight.movement->GetCreationPromise().Then(Engine::WhileAlive(this, create)).PassTo(creationPromise);
}
