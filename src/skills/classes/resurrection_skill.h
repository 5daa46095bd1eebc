#pragma once

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Brings its caster back, free of whatever lay on it.
class ResurrectionSkill final : public DefaultSkill {
 public:
  struct Info {
    float hpRecoveryPercent = 0;  // from 0 to 1

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void OnCast(Character& character) override;
};

}  // namespace Skills
