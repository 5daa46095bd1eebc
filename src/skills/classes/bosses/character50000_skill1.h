#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

class MapColliderBoundariesConfig;

namespace Engine {
class LimbSolver;
class MemberList;
}  // namespace Engine

namespace Skills {

// Reaches for an enemy with the limb that the model's solver bends: swings it over him, thrusts it at the
// ground where he was, holds it there and draws it back.
class Character50000Skill1 final : public DefaultSkill {
 public:
  // Frames.
  struct Info {
    int activeFrame = 15;
    int aimDuration = 15;
    int aimLogicDuration = 15;  // from the cast on, as long as the aim follows the enemy
    int aimInterpolationDuration = 15;
    int startupDuration = 15;
    float startupMaxDistance = 5;  // sideways, from where the limb points
    int activeDuration = 15;
    int recoveryDuration = 15;
    glm::vec3 offset{0, 0, 0};  // from the enemy's place on the ground

    void Members(Engine::MemberList& members);
  };

  explicit Character50000Skill1(const SkillDependencies& dependencies);

  void OnPreFinish(Character& character) override;

 protected:
  void OnUpdate(float dt) override;
  void OnLateUpdate(float dt) override;  // what depends on where the clip has put the limb

 private:
  void FollowTarget();
  void BeginToAim();
  void Aim(float dt);
  void Thrust(float dt);
  void DrawBack(float dt);

  glm::vec3 OnGround(const glm::vec3& place) const;
  glm::vec3 Tip() const;
  glm::vec3 JointBeforeTip() const;

  const Info& info;
  Engine::Ref<Character> target;
  Engine::Ref<Engine::LimbSolver> solver;  // of the caster's model

  Moment aim;
  Moment startup;
  const Moment recovery;
  std::optional<float> aimPivot;  // where the limb pointed at first; along x
  glm::vec3 aimPosition{0, 0, 0};
  glm::vec3 thrustFrom{0, 0, 0};
  float aimElapsed = 0;
  float startupElapsed = 0;
  float recoveryElapsed = 0;
};

}  // namespace Skills
