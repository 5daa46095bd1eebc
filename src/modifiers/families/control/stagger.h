#pragma once

#include "foundation/text/choice.h"
#include "game_data/stats/weight_level.h"
#include "modifiers/base/base_modifier_config.h"
#include "modifiers/families/control/push_direction.h"

namespace Modifiers {

// A hit pushes its target a little, which drops what it was doing. Times are in seconds.
struct StaggerModifierConfig : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.StaggerModifierConfig";

  Choice<WeightLevel> weightLevel = "Light";  // moves only who is lighter
  float distance = 0;
  float movementDuration = 0;
  float modifierDuration = 0;
  bool interruptTargetSkill = false;  // only says which clip plays: the skill ends in any case
  int animFrame = 0;                  // at which the clip starts
  std::string overrideAnimation;      // instead of the stagger's own clip
  std::string loopAnimation;          // follows when the push ends
  float crossfade = 0.1f;
  Choice<MovementBehavior> movement = "FollowCasterFacing";
  Choice<FacingBehavior> facing = "Current";

  StaggerModifierConfig() : StaggerModifierConfig(ModifierConfigs::ModifierType::Stagger) {}
  void Members(Engine::MemberList& members) override;

  WeightLevel ShowLevel() const { return WeightLevelMethods::From(weightLevel); }
  MovementBehavior ShowMovementBehavior() const { return ParseEnum<MovementBehavior>(movement); }
  FacingBehavior ShowFacingBehavior() const { return ParseEnum<FacingBehavior>(facing); }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

 protected:
  explicit StaggerModifierConfig(ModifierConfigs::ModifierType type) : BaseModifierConfig(type) {}
};

// The push alone: the target goes on with its skill, and keeps its state.
struct DashModifierConfig final : StaggerModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.DashModifierConfig";

  DashModifierConfig() : StaggerModifierConfig(ModifierConfigs::ModifierType::Dash) {}
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

// Dazed for a while, which a stat of the target makes longer or shorter all the time. An effect whose
// material has "_Cutoff" shows how much of it has passed.
struct StunModifierConfig final : StaggerModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.StunModifierConfig";

  float duration = 0;  // counts instead of the stagger's

  StunModifierConfig() : StaggerModifierConfig(ModifierConfigs::ModifierType::Stun) {
    loopAnimation = "Stun";
  }
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
