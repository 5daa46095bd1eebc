#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// The blow that a boss dies of. Whoever stands beside the boss, whose group is the skill's minor id, feels
// nothing of it.
class FinishMoveSkill : public DefaultSkill {
 public:
  struct Info {
    float distance = 0;  // from which it can be asked for
    int hideUIAt = 0;    // frame from which nothing lies over the picture

    void Members(Engine::MemberList& members);
  };

  explicit FinishMoveSkill(const SkillDependencies& dependencies);

  void OnProjectileHitTargets(ProjectileComponent& projectile, const std::vector<Character*>& hitTargets,
                              const std::vector<float>& weights,
                              const std::vector<glm::vec2>& impactPositions) override;
  void OnPreFinish(Character& character) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  Moment hidingOfInterface;
};

}  // namespace Skills
