#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/monsters/character5006_volley.h"

namespace Skills {

// The same volleys, but where a projectile of theirs ends it bursts into others.
class Character5006Skill2 final : public DefaultSkill {
 public:
  struct SubEmitter {
    int count = 3;
    Character5006Volley::Arc launchAngle;

    void Members(Engine::MemberList& members);
  };
  struct Info {
    Character5006Volley main;
    SubEmitter sub;

    void Members(Engine::MemberList& members);
  };

  explicit Character5006Skill2(const SkillDependencies& dependencies);

  void Interrupt() override {}
  void OnProjectileDestroy(ProjectileComponent& projectile) override;

 private:
  void LaunchSubProjectiles(const glm::vec2& position);

  std::vector<Event> mainLaunches;
};

}  // namespace Skills
