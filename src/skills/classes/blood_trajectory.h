#pragma once

#include <glm/glm.hpp>

#include "skills/classes/blood_particle_skill.h"

class ProjectileMovementComponent;

namespace Skills {

// Lets a projectile fly off the middle of its caster and steer for its target.
class BloodTrajectory final : public Loopable {
 public:
  // The order is that of its launch, from 0.
  BloodTrajectory(const BloodParticleSkill::Info& info, int order,
                  std::shared_ptr<const ProjectileComponent> projectile, Character& target);

  void Start() override;
  void Update(float dt) override;
  bool IsFinished() const override;

 private:
  void Fly(float dt);
  void Steer(const glm::vec2& way, float dt);

  const BloodParticleSkill::Info& info;  // the skill's
  int order;
  std::shared_ptr<const ProjectileComponent> projectile;
  std::shared_ptr<ProjectileMovementComponent> movement;
  Engine::Ref<Character> target;
  glm::vec2 velocity{0, 0};
};

}  // namespace Skills
