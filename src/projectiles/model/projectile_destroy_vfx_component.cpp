/*
 * Loads an effect for each lifetime that names one and plays it where the projectile is. Prepare
 * starts the loads and stores the pairs when all have come; until then Play finds nothing and
 * returns. Position and direction are read at the moment of Play from the movement and trajectory
 * components.
 */
#include "projectiles/model/projectile_destroy_vfx_component.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/scene/template.h"
#include "foundation/dlog.h"
#include "foundation/loading/resource_loader_promise.h"
#include "foundation/scene/util_method.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/flight/projectile_trajectory_component.h"
#include "skills/vfx/particle_rotation.h"

ProjectileDestroyVfxComponent::ProjectileDestroyVfxComponent(
    std::shared_ptr<const ProjectileMovementComponent> projectileMovement,
    std::shared_ptr<const ProjectileTrajectoryComponent> projectileTrajectory)
    : movement(std::move(projectileMovement)), trajectory(std::move(projectileTrajectory)) {}

void ProjectileDestroyVfxComponent::Prepare(const Lifetimes& lifetimes, const std::string& skillName) {
  std::vector<Engine::Promise<Effect>> loads;
  for (const auto& lifetime : lifetimes) {
    const std::string& path = lifetime->destroyVfx.templatePath;
    if (path.empty()) continue;
    // The load ends later, so the lambda holds the lifetime itself and pairs it with its template.
    const auto keep = [lifetime](const std::shared_ptr<Engine::Template>& effect) {
      return Effect(lifetime, effect);
    };
    loads.push_back(
        ResourceLoaderPromise::Load<Engine::Template>(path, Utils::Context::Dungeon, ResourceLoadMode::Async)
            .Then(keep));
  }
  Engine::All(loads)
      .Then(Engine::WhileAlive(this, [this](const std::vector<Effect>& all) { effectByLifetime = all; }))
      .Catch([skillName](const std::exception_ptr& reason) {
        DLog::LogError(fmt::format("Skill {} error", skillName));
        DLog::LogException(reason);
      })
      .PassTo(creationPromise);
}

void ProjectileDestroyVfxComponent::Play(const Skills::Lifetime& lifetime) const {
  // Compares addresses, not contents: the caller has to pass the very lifetime object that was
  // given to Prepare.
  const auto found = std::ranges::find_if(
      effectByLifetime, [&](const Effect& effect) { return effect.first.get() == &lifetime; });
  if (found == effectByLifetime.end()) return;

  Engine::SceneObject& effect = Engine::Instantiate(found->second->Root());
  effect.transform.SetPosition({movement->Position(), 0});
  effect.SetActive(true);
  // Only a negative x counts as left: straight up, or standing still with a zero direction, faces
  // right.
  const bool fliesLeft = trajectory->ShowTrajectoryDirection().x < 0;
  ParticleRotation::Face(effect, fliesLeft ? Direction::Left : Direction::Right);
  UtilMethod::DestroyAfter(effect, lifetime.destroyVfx.timeToLive);
}
