#pragma once

#include <vector>

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

class BloodTrajectory;

// What is left of a monster: drops that fly apart and then home in on its enemy. When the last one has been
// gone for a while, it goes too.
class BloodParticleSkill final : public DefaultSkill {
 public:
  // Angles in degrees, speeds in units a second.
  struct Info {
    int count = 3;
    int startAngleRandomness = 10;
    int angleRandomness = 10;
    float initialSpeed = 5;
    float initialSpeedRandomness = 1;
    float maxSpeed = 10;
    float mass = 2;              // the heavier, the wider its turns
    float maxSteeringForce = 1;  // in a 60th of a second

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnCast(Character& character) override;

 protected:
  Projectiles LaunchProjectiles(const Event& event) override;
  void OnUpdate(float dt) override;

 private:
  const Info& ShowInfo() const;

  Event projectileEvent;
  Engine::Ref<Character> enemy;
  std::vector<std::shared_ptr<const BloodTrajectory>> trajectories;
  float waitToSuicideElapsed = 0;
};

}  // namespace Skills
