#pragma once

#include "character_control/animation.h"
#include "foundation/text/choice.h"
#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Lets its target play a clip, at once whatever the delay, and is gone again.
struct PlayAnimationModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.PlayAnimationModifierConfig";

  std::string name;
  float speed = 1;
  int startFrame = 0;  // not for a clip that fades in or waits
  Choice<HeroStateMachines::PlayMethod> playMethod = "Play";
  float crossfadeLength = 0;  // seconds

  PlayAnimationModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::PlayAnimation) {}
  void Members(Engine::MemberList& members) override;

  HeroStateMachines::PlayMethod ShowPlayMethod() const {
    return ParseEnum<HeroStateMachines::PlayMethod>(playMethod);
  }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
