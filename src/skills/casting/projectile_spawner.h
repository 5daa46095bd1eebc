#pragma once

#include <memory>

#include "engine/scene/ref.h"

class Entity;
class MapColliderBoundariesConfig;
class PromiseWorld;
class TemplateArgs;

namespace Skills {

struct CastProjectileAction;
class Character;
class Skill;

// Turns an event's projectile into an entity.
class ProjectileSpawner {
 public:
  static constexpr const char* MeleeProjectileTemplatePath = "Effect/Effect Common/MeleeProjectile";

  ProjectileSpawner(PromiseWorld& world, Engine::Ref<MapColliderBoundariesConfig> map);

  // It appears beside its caster and joins the fight when it is ready. Of the preferred arguments, if there
  // are any, the position and the direction in which it blocks count.
  Entity& Spawn(const CastProjectileAction& action, Character& caster, Skill& parentSkill,
                const std::shared_ptr<TemplateArgs>& preferredArgs) const;

 private:
  PromiseWorld& promiseWorld;
  Engine::Ref<MapColliderBoundariesConfig> mapColliders;
};

}  // namespace Skills
