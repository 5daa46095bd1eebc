#pragma once

#include "skills/classes/parts/volley.h"

namespace Skills {

// Waves of projectiles, each by a pattern that is drawn for it. Times in seconds.
struct Character5006Volley {
  struct Arc : LaunchAngle {
    Arc() : LaunchAngle{80, 100, 5} {}
  };
  struct Wave : Salvo {
    Arc launchAngle;

    Wave() : Salvo{.count = 1} {}
    void Members(Engine::MemberList& members);
  };
  struct Pool {
    std::vector<Wave> patterns;

    void Members(Engine::MemberList& members);
    const Wave& RandomWave() const;  // fails without patterns
  };

  int activeFrame = 0;  // of the first launch, at normal speed
  int waveCount = 1;
  float waveInterval = 0;
  Pool pool;

  void Members(Engine::MemberList& members);

  // All launches of a cast. Fails when the file has no such projectile or a wave too few angles.
  std::vector<Skill::Event> Plan(const SkillFrameConfig& file) const;
};

}  // namespace Skills
