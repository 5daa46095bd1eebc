#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/monsters/character5006_volley.h"

namespace Skills {

// Its caster is thrown into the fight, at an angle that nobody knows before.
class Character5004SkillSpawn final : public DefaultSkill {
 public:
  struct Info {
    glm::vec2 relativePos{0, 0};  // where it sets out, from where it appears
    Character5006Volley::Arc launchAngle;
    float initialSpeed = 10;
    float gravity = 10;

    void Members(Engine::MemberList& members);
  };

  explicit Character5004SkillSpawn(const SkillDependencies& dependencies);
};

}  // namespace Skills
