#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Rewards a hit: until the caster's state changes, its combo may go on sooner, and so may the caster after
// the skill that hit. 30 frames are a second.
struct AdvancedFrameModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.AdvancedFrameModifierConfig";

  int valueInFrame = 0;            // for the combo
  int channelingValueInFrame = 0;  // for the skill
  bool applyForFirstHitOnly = true;

  AdvancedFrameModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::AdvancedFrameToSelf) {}
  void Members(Engine::MemberList& members) override;

  Target ShowTarget() const override { return Target::Self; }
  bool IsForFirstHitOnly() const override { return applyForFirstHitOnly; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
