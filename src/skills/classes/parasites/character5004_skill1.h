#pragma once

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Clings to whom its first blow hits, where there is room on him, and then launches the projectile that its
// file leaves to it.
class Character5004Skill1 final : public DefaultSkill {
 public:
  // Seconds.
  struct Info {
    float grabDuration = 1;
    float posTransitionDuration = 0.1f;
    float orientationTransitionDuration = 0.5f;

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnProjectileHitTargets(ProjectileComponent& projectile, const std::vector<Character*>& hitTargets,
                              const std::vector<float>& weights,
                              const std::vector<glm::vec2>& impactPositions) override;

 private:
  void Grab(const Character& target);

  Event scanningDamageFrame;
  Event manualDamageFrame;
};

}  // namespace Skills
