#pragma once

#include <vector>

#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/framework/skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

class SkillFrameConfig;

// What skills are made of that launch many projectiles where their file describes one.

// So many angles, in degrees, that lie evenly on the way to another, which isn't one of them.
struct LaunchAngle {
  float from = 0;
  float to = 0;
  int density = 0;

  void Members(Engine::MemberList& members);
};

// Gives each angle once, in any order.
class AnglePool {
 public:
  explicit AnglePool(const LaunchAngle& launchAngle);
  float ObtainAngle();  // fails when none is left

 private:
  std::vector<float> pool;
};

// So many launches, one after the other. Times are in seconds.
struct Salvo {
  int count = 0;
  float interval = 0;
  float intervalRandomness = 0;  // by which each interval may be shorter or longer

  void Members(Engine::MemberList& members);

  // One entry for each launch.
  struct Launches {
    std::vector<float> times;  // from the first one on
    std::vector<float> angles;
  };
  Launches Draw(const LaunchAngle& launchAngle) const;  // fails when there are too few angles
};

// The projectile that the file leaves to its script. Fails when there is none.
Skill::Event FindProjectileFrame(const SkillFrameConfig& file);

// A launch of its own, of what the original launches and with the same effects. Fails unless that flies at an
// angle.
std::shared_ptr<RangerProjectile> CopyProjectile(const BaseEvent& original, float angle);
Skill::Event LaunchAtFrame(int frame, const BaseEvent& original,
                           std::shared_ptr<RangerProjectile> projectile);

}  // namespace Skills
