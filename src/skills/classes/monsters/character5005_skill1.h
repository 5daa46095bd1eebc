#pragma once

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Lets its caster walk for a while.
class Character5005Skill1 final : public DefaultSkill {
 public:
  // Frames, both included.
  struct Info {
    int fromFrame = 0;
    int toFrame = 0;

    void Members(Engine::MemberList& members);
  };

  explicit Character5005Skill1(const SkillDependencies& dependencies);

  bool IsMoveable() const override { return from <= Elapsed() && Elapsed() <= to; }

 private:
  float from;
  float to;
};

}  // namespace Skills
