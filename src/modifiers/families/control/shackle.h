#pragma once

#include <glm/glm.hpp>

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Chained, and if wanted held beside the caster.
struct ShackleModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.ShackleModifierConfig";

  float durationInSeconds = 0;
  bool followCasterPosition = false;
  glm::vec2 offsetPosition{0, 0};  // from the caster, when it faces right

  ShackleModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Shackle) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
