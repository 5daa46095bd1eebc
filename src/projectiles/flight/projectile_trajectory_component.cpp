#include "projectiles/flight/projectile_trajectory_component.h"

#include "projectiles/flight/projectile_movement_component.h"

ProjectileTrajectoryComponent::ProjectileTrajectoryComponent(
    Trajectory::Flight projectileFlight, std::shared_ptr<const Skills::TrajectoryConfig> config)
    : flight(std::move(projectileFlight)), trajectoryConfig(std::move(config)) {}

void ProjectileTrajectoryComponent::Prepare() {
  const auto create = [this] { trajectoryLogic = Trajectory::Create(flight, *trajectoryConfig); };
  flight.movement->GetCreationPromise().Then(Engine::WhileAlive(this, create)).PassTo(creationPromise);
}
