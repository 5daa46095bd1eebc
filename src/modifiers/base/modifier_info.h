#pragma once

#include <concepts>
#include <memory>
#include <vector>

#include "engine/scene/ref.h"
#include "modifiers/base/base_modifier_config.h"

namespace Skills {
class Skill;
}

namespace Modifiers {

// One modifier that a hit or a skill wants to apply: its configuration, and what comes with the occasion. For
// all kinds the same class; who needs the values of one kind asks for its record.
class ModifierInfo {
 public:
  // Fails for a configuration whose text names no kind.
  explicit ModifierInfo(std::shared_ptr<const BaseModifierConfig> configuration,
                        Engine::Ref<Skills::Skill> skill = nullptr, float ageOfProjectile = 0);

  ModifierType ShowType() const { return type; }
  float ShowSuccessRate() const { return config->successRate; }
  float DelayToApply() const;  // seconds
  Modifiers::Target Target() const { return config->ShowTarget(); }
  bool IsDependentOnSkill() const;
  const Engine::Ref<Skills::Skill>& ShowParentSkill() const { return parentSkill; }
  float ProjectileAge() const { return projectileAge; }  // seconds, when it hit
  std::vector<VfxConfig> ShowVfxConfig() const { return config->ListEnabledVfx(); }

  const BaseModifierConfig& Config() const { return *config; }
  template <std::derived_from<BaseModifierConfig> Record>
  const Record& ConfigAs() const;  // fails when it is another record

 private:
  std::shared_ptr<const BaseModifierConfig> config;
  ModifierType type{};
  Engine::Ref<Skills::Skill> parentSkill;
  float projectileAge;
};

template <std::derived_from<BaseModifierConfig> Record>
const Record& ModifierInfo::ConfigAs() const {
  if (const auto* const record = dynamic_cast<const Record*>(config.get())) return *record;
  throw Engine::InvalidCastException(std::string(Record::TypeName) + " expected for a modifier of type " +
                                     config->modifierType);
}

}  // namespace Modifiers
