#pragma once

#include "foundation/text/choice.h"
#include "modifiers/families/knock_up/blast.h"

namespace Modifiers {

// Grabbed: a joint of the target hangs on a joint of the caster, which drags it along until it falls. Times
// are in seconds.
struct RagdollModifierConfig final : KnockUpModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.RagdollModifierConfig";

  std::string posingAnimation;
  float timeToGrab = 0;  // counted from when the projectile that hit was launched
  float timeToFall = 0.001f;
  float timeToReachDragTargetIfBehind = 0;  // in which the target closes up to the caster's joint
  float initSpeedOfFall = 10;
  std::string parentJointName;  // the caster's
  std::string childJointName;   // the target's
  Choice<AnimationProfile> animationProfile = "Far";
  int onGroundAnimationStartFrame = 0;
  bool forceFacingTowardCaster = false;
  glm::vec2 grabOffset{0, 0};  // from the caster's joint, for one who faces right

  RagdollModifierConfig() : KnockUpModifierConfig(ModifierConfigs::ModifierType::Ragdoll) {}
  void Members(Engine::MemberList& members) override;

  AnimationProfile ShowAnimationProfile() const { return ParseEnum<AnimationProfile>(animationProfile); }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
