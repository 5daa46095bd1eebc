#pragma once

#include "modifiers/base/base_modifier_config.h"
#include "skills/environment.h"

namespace Modifiers {

// Shakes the camera, at once whatever the delay, and is gone again.
struct CameraShakeFxConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.CameraShakeFxConfig";

  Skills::CameraShake shake;  // its members stand among those of the record

  CameraShakeFxConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::CameraFxShake) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
