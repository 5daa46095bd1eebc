/*
 * Settings for pausing a target's movement or its animation for some seconds. The animation record
 * derives from the movement record and takes over its field and Members, but has its own type,
 * name and CreateModifier.
 */
#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// The target stays where it is, whatever moves it.
struct PauseMovementModifierConfig : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.PauseMovementModifierConfig";

  float durationInSeconds = 0;

  PauseMovementModifierConfig() : PauseMovementModifierConfig(ModifierConfigs::ModifierType::PauseMovement) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

 protected:
  using BaseModifierConfig::BaseModifierConfig;
};

// Its clips stand still.
struct PauseAnimationModifierConfig final : PauseMovementModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.PauseAnimationModifierConfig";

  PauseAnimationModifierConfig()
      : PauseMovementModifierConfig(ModifierConfigs::ModifierType::PauseAnimation) {}
  // Needed although the fields are the same: the inherited method would build a pause of movement.
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
