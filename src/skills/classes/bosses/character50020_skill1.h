#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

class AimAtHead;
class Rush;
class TeleportAroundTargetLogic;

// Teleports around an enemy, flies up, turns its body on him and rushes at him until it meets a wall.
class Character50020Skill1 final : public DefaultSkill {
 public:
  // Frames are 30 a second; the three offsets begin with the last teleport. All other times are in seconds.
  // Events that have an id of -1 don't happen.
  struct Info {
    int teleportActiveFrame = 0;
    int count = 1;
    bool random = false;  // up to so many teleports more or fewer
    int randomness = 1;
    float duration = 0.06f;  // from a teleport to its end event
    float interval = 0.5f;
    int beginEventId = -1;
    int endEventId = -1;
    float lightningDuration = 0.3f;  // of the bolt from place to place
    float ligntningColapseDuration = 0.1f;
    float ligntningExpandDuration = 0.1f;

    // The cells to which it can teleport.
    int column = 3;
    int row = 3;
    glm::vec2 size{3, 3};
    glm::vec2 relativePos{0, 0};
    float blacklistRadius = 0;

    int rushPrepareBeginEventId = -1;
    int flyUpwardOffsetFrame = 0;
    float flyUpwardDuration = 0;
    float flyUpwardDistance = 0;
    int aimOffsetFrame = 0;
    float aimDuration = 0;
    int rushOffsetFrame = 0;
    float speed = 20;
    int rushBeginEventId = -1;

    void Members(Engine::MemberList& members);
  };

  explicit Character50020Skill1(const SkillDependencies& dependencies);

  void OnCast(Character& character) override;
  // Without arguments, the events happen where the caster is.
  void TriggerEventWithId(int id, const std::shared_ptr<TemplateArgs>& args = nullptr) override;
  void OnProjectileHitObstacles(ProjectileComponent& projectile,
                                const std::vector<Engine::Ref<Engine::SceneObject>>& obstacles) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  void StartToTeleportIfHavent();
  std::shared_ptr<BaseEvent> DescribeTeleports() const;
  void FlyUp();
  void Aim();
  void RushAtAim();

  const Info& info;
  const Moment firstTeleport;
  std::shared_ptr<TeleportAroundTargetLogic> teleport;  // each is none until it begins
  std::shared_ptr<Loopable> flyUpward;
  std::shared_ptr<AimAtHead> aim;
  std::shared_ptr<Rush> rush;
  float sinceLastTeleport = 0;
};

}  // namespace Skills
