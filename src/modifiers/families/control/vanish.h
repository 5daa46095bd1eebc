#pragma once

#include <glm/glm.hpp>

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Swallowed: the target disappears, is drawn to the caster and stays with it. Times are in seconds.
struct VanishModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.VanishModifierConfig";

  float durationInSeconds = 0;
  glm::vec2 offsetPosition{0, 0};  // changes nothing
  float translationDuration = 0.1f;

  VanishModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Vanish) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
