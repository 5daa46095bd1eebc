/*
 * Describes a throw that ends in a roll, and the choice of clips for a fall. The profile is kept
 * as text in the config and is turned into an enum value when it is asked for, and ClipsOf leads
 * from there to the clips.
 */
#pragma once

#include "foundation/text/choice.h"
#include "modifiers/families/knock_up/throw.h"

namespace Modifiers {

// Which clips a fall has.
enum class AnimationProfile { Medium, High, Far };
const Skills::AnimationName::FallClips& ClipsOf(AnimationProfile profile);

// Hurled away, and rolls on after it has landed.
struct BlastModifierConfig final : ThrowModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.BlastModifierConfig";

  float flightDistance = 0;
  float flightMinSpeed = 0;  // sideways, a second
  float rollDistance = 0;
  float rollDuration = 0;  // seconds
  // Has to be spelled as in ENUM_NAMES below.
  Choice<AnimationProfile> animationProfile = "Far";

  BlastModifierConfig() : ThrowModifierConfig(ModifierConfigs::ModifierType::Blast) {}
  void Members(Engine::MemberList& members) override;

  AnimationProfile ShowAnimationProfile() const { return ParseEnum<AnimationProfile>(animationProfile); }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers

// A new profile needs a row here and a case in ClipsOf, which would otherwise give it the Far
// clips.
template <>
inline constexpr std::pair<Modifiers::AnimationProfile, std::string_view>
    ENUM_NAMES<Modifiers::AnimationProfile>[] = {
        {Modifiers::AnimationProfile::Medium, "Medium"},
        {Modifiers::AnimationProfile::High, "High"},
        {Modifiers::AnimationProfile::Far, "Far"},
};
