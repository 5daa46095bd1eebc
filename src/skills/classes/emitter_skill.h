#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/parts/volley.h"

namespace Skills {

// Makes a volley of the one projectile that its file describes. All of it is settled when it is cast.
class EmitterSkill : public DefaultSkill {
 public:
  struct Emitter : Salvo {
    float waitTime = 0;  // seconds before the first one
    LaunchAngle launchAngle;
    bool sequentially = false;  // the smallest angle first

    void Members(Engine::MemberList& members);
  };
  struct Info {
    Emitter emitter;

    void Members(Engine::MemberList& members);
  };

  // Fails when its file has no such projectile or too few angles.
  explicit EmitterSkill(const SkillDependencies& dependencies);

 protected:
  // For who knows its emitter from somewhere else.
  EmitterSkill(const SkillDependencies& dependencies, const Emitter& emitter);

 private:
  void AddProjectiles(const Emitter& emitter);
};

}  // namespace Skills
