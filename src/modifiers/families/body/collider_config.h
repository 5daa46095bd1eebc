#pragma once

#include <glm/glm.hpp>

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Moves the spheres with which its target touches the map.
struct ColliderConfigModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.ColliderConfigModifierConfig";

  glm::vec2 headOffset{0, 0};
  glm::vec2 bodyOffset{0, 0};
  glm::vec2 feetOffset{0, 0};
  float duration = 0;  // seconds

  ColliderConfigModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::ColliderConfig) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
