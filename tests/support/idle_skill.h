#pragma once

#include "skills/framework/skill.h"

// A skill that does nothing of its own.
class IdleSkill : public Skills::Skill {
 public:
  using Skill::Skill;
  void OnFinish(Skills::Character&) override {}
  void OnProjectileHitObstacles(ProjectileComponent&,
                                const std::vector<Engine::Ref<Engine::SceneObject>>&) override {}

 protected:
  Projectiles LaunchProjectiles(const Event&) override { return {}; }
};
