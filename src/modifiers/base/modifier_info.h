#pragma once

#include <vector>

#include "engine/scene/ref.h"
#include "modifiers/base/base_modifier_config.h"
#include "modifiers/base/modifier_type.h"

namespace Skills {
class Skill;
}

namespace Modifiers {

enum class Target {
  Self,   // the caster of the hit
  Target  // whom it hits
};

// One modifier that a hit or a skill wants to apply, in the units of running modifiers.
class ModifierInfo {
 public:
  virtual ~ModifierInfo() = default;

  virtual ModifierType ShowType() const = 0;
  virtual float ShowSuccessRate() const = 0;  // from 0 to 1
  virtual float DelayToApply() const = 0;     // seconds
  virtual Modifiers::Target Target() const = 0;
  // Whether it ends with the skill that it came from.
  virtual bool IsDependentOnSkill() const { return false; }
  virtual Engine::Ref<Skills::Skill> ShowParentSkill() const { return nullptr; }
  virtual const std::vector<VfxConfig>& ShowVfxConfig() const = 0;  // the enabled ones
};

}  // namespace Modifiers
