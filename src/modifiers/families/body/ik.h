#pragma once

#include <glm/glm.hpp>

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Bends a limb of the caster, an arm or a cannon, towards the nearest enemy: it swings there, reaches out,
// holds and comes back. 30 frames are a second.
struct IkModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.IkModifierConfig";

  int aimDuration = 15;               // until it reaches out
  int aimLogicDuration = 15;          // as long as it follows the enemy
  int aimInterpolationDuration = 15;  // of the swing
  int startupDuration = 15;           // of the reaching out
  bool startupEnable = true;          // whether it reaches out at all
  float startupMaxDistance = 5;       // to either side of where it points by itself
  int activeDuration = 15;            // of the hold
  int recoveryDuration = 15;
  glm::vec3 offset{0, 0, 0};  // from the ground under the enemy

  IkModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::IkAnimation) {}
  void Members(Engine::MemberList& members) override;
  bool CanDependOnParentSkill() const override { return true; }

  float ShowTotalDurationInSeconds() const;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
