#pragma once

#include "skills/classes/emitter_skill.h"

namespace Skills {

// A rune that has been touched is used up.
class PowerUpRuneSkill final : public EmitterSkill {
 public:
  using EmitterSkill::EmitterSkill;

  void OnProjectileContactTargets(ProjectileComponent&, const std::vector<Character*>&) override {
    KillCaster();
  }
};

}  // namespace Skills
