#pragma once

#include "skills/casting/default_skill.h"

namespace Skills {

// The last that a character does, and who flew comes down. When its time is over, the character leaves the
// world. An interrupted one leaves it lying there.
class LastSkill : public DefaultSkill {
 public:
  using DefaultSkill::DefaultSkill;

  void OnCast(Character& character) override;

 protected:
  void OnLateUpdate(float dt) override;

 private:
  void DestroyEntity();

  bool isEntityDestroyed = false;
};

// Who is thrown about when it dies goes on falling instead of dying on its feet.
class DieSkill final : public LastSkill {
 public:
  using LastSkill::LastSkill;

  void AddEventFrame(int phaseIndex, Event eventFrame) override;

 protected:
  bool ShouldPlayCastingAnimation() const override { return !IsModifierOngoing(); }

 private:
  bool IsModifierOngoing() const;
};

// Nothing is left to resurrect.
class ExplosiveDieSkill final : public LastSkill {
 public:
  using LastSkill::LastSkill;

  void OnCast(Character& character) override;
};

}  // namespace Skills
