#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "entity_world/components/promise_component.h"
#include "skills/config/projectiles/lifetime.h"

class ProjectileMovementComponent;
class ProjectileTrajectoryComponent;

namespace Engine {
class Template;
}

// What is seen where a projectile ends; each of its lifetimes can have an effect of its own.
class ProjectileDestroyVfxComponent final : public PromiseComponent {
 public:
  using Lifetimes = std::vector<std::shared_ptr<Skills::Lifetime>>;

  ProjectileDestroyVfxComponent(std::shared_ptr<const ProjectileMovementComponent> movement,
                                std::shared_ptr<const ProjectileTrajectoryComponent> trajectory);
  // Loads the effects. When one is missing, the projectile does without any, and the log names the skill.
  void Prepare(const Lifetimes& lifetimes, const std::string& skillName);

  void Play(const Skills::Lifetime& lifetime) const;  // nothing for one without an effect

 private:
  using Effect = std::pair<std::shared_ptr<const Skills::Lifetime>, std::shared_ptr<Engine::Template>>;

  std::shared_ptr<const ProjectileMovementComponent> movement;
  std::shared_ptr<const ProjectileTrajectoryComponent> trajectory;
  std::vector<Effect> effectByLifetime;
};
