/*
 * Describes three throws that differ in their type and clips alone. Launcher and trip inherit the
 * fields, their reading and CreateModifier from the knockdown, and override Clips, which
 * CreateModifier asks for the set to use.
 */
#pragma once

#include "modifiers/families/knock_up/throw.h"

namespace Modifiers {

// Thrown up in an arc.
struct KnockdownModifierConfig : ThrowModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.KnockdownModifierConfig";

  float distance = 0;
  float floatingDuration = 0;  // seconds, at the peak

  // Passes its type to the inherited constructor, which the derived configs call with their own.
  KnockdownModifierConfig() : KnockdownModifierConfig(ModifierConfigs::ModifierType::Knockdown) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

 protected:
  using ThrowModifierConfig::ThrowModifierConfig;
  // The modifier gets this as a reference, so an override must return clips that outlive it, not a
  // local set.
  virtual const Skills::AnimationName::FallClips& Clips() const {
    return Skills::AnimationName::Knockdown::Medium;
  }
};

// The same with other clips: high up, and over one's own feet.

struct LauncherModifierConfig final : KnockdownModifierConfig {
  // Hides the knockdown's name, so that each config type has its own.
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.LauncherModifierConfig";

  LauncherModifierConfig() : KnockdownModifierConfig(ModifierConfigs::ModifierType::Launcher) {}

 protected:
  const Skills::AnimationName::FallClips& Clips() const override {
    return Skills::AnimationName::Knockdown::High;
  }
};

// Its clips are a set of their own, outside the Knockdown group.
struct TripModifierConfig final : KnockdownModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.TripModifierConfig";

  TripModifierConfig() : KnockdownModifierConfig(ModifierConfigs::ModifierType::Trip) {}

 protected:
  const Skills::AnimationName::FallClips& Clips() const override { return Skills::AnimationName::Trip; }
};

}  // namespace Modifiers
