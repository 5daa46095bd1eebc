#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Calls lightning down on where an enemy stood a moment ago.
class Character5007Skill2 final : public DefaultSkill {
 public:
  // Frames.
  struct Info {
    int lockTargetActiveFrame = 0;
    int offsetCastProjectile = 0;
    int lightningActiveFrame = 0;
    int groundImpactActiveFrame = 0;

    void Members(Engine::MemberList& members);
  };

  explicit Character5007Skill2(const SkillDependencies& dependencies);

  void AddEventFrame(int phaseIndex, Event eventFrame) override;

 protected:
  void OnUpdate(float dt) override;
  Projectiles LaunchProjectiles(const Event& event) override;
  void OnLoopableElementProduction(const Event& event, Loopable& loopable) override;

 private:
  // Something that happens where the lightning strikes.
  struct Strike {
    Moment moment;
    Event event;
  };

  void LockTarget();

  const Info& info;
  Moment targetLock;
  Strike damage;
  Strike lightning;
  Strike groundImpact;
  glm::vec2 position{0, 0};
};

}  // namespace Skills
