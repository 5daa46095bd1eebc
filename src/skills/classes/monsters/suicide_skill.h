#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Aims at where an enemy is, flies there with its first projectile and swerves up behind that place.
class SuicideSkill final : public DefaultSkill {
 public:
  struct Info {
    float moveSpeed = 0;  // until the swerve
    float extraDistance = 0;
    float upwardFlightDistance = 0;
    float upwardFlightDuration = 0;  // seconds
    int lockTargetAt = 0;            // frame

    void Members(Engine::MemberList& members);
  };

  explicit SuicideSkill(const SkillDependencies& dependencies);

  void AddEventFrame(int phaseIndex, Event eventFrame) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  void LockTarget();
  void RushTowardTarget();

  const Info& info;
  Moment targetLock;
  float rushAt = 0;
  std::optional<glm::vec2> aim;  // none before, and without an enemy
  bool isRushing = false;
};

}  // namespace Skills
