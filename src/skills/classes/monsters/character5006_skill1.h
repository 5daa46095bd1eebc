#pragma once

#include "skills/casting/default_skill.h"
#include "skills/classes/monsters/character5006_volley.h"

namespace Skills {

// Nothing stops these volleys once they are cast.
class Character5006Skill1 final : public DefaultSkill {
 public:
  struct Info {
    Character5006Volley emitter;

    void Members(Engine::MemberList& members);
  };

  explicit Character5006Skill1(const SkillDependencies& dependencies);

  void Interrupt() override {}
};

}  // namespace Skills
