#pragma once

#include "skills/casting/default_skill.h"

namespace Skills {

// Others come out of its caster when that dies.
class Character5003PassiveSkill1 final : public DefaultSkill {
 public:
  using DefaultSkill::DefaultSkill;

  void OnCharacterDeath(Character& character) override;

 private:
  bool triggered = false;  // a death is told more than once
};

}  // namespace Skills
