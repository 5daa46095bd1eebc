/*
 * Holds the setting that limits repeated damage: a type tag and an interval in seconds. The three
 * subtypes differ only in the tag that their constructors give the base, and share its interval
 * field. Code that has only a base pointer can tell them apart by ShowDamageTickerType.
 */
#pragma once

#include <string>
#include <string_view>

#include "foundation/text/choice.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// How often a projectile may damage the same target.

enum class DamageTickerType { None, CasterInterval, TargetInterval };

struct DamageTickerConfig {
  Choice<DamageTickerType> damageTickerType;
  // Present in every subtype, the None one included, and named by Members there too.
  float intervalInSeconds = 1;

  explicit DamageTickerConfig(DamageTickerType type);
  virtual ~DamageTickerConfig() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  DamageTickerType ShowDamageTickerType() const;
};

struct NoneDamageTickerConfig final : DamageTickerConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+NoneDamageTickerConfig";

  NoneDamageTickerConfig() : DamageTickerConfig(DamageTickerType::None) {}
  void Members(Engine::MemberList& members) override;
};

struct MasterIntervalDamageTickerConfig final : DamageTickerConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+MasterIntervalDamageTickerConfig";

  // The tag is CasterInterval although the struct says Master; the two names must not be matched
  // by spelling.
  MasterIntervalDamageTickerConfig() : DamageTickerConfig(DamageTickerType::CasterInterval) {}
  void Members(Engine::MemberList& members) override;
};

struct TargetIntervalDamageTickerConfig final : DamageTickerConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+TargetIntervalDamageTickerConfig";

  TargetIntervalDamageTickerConfig() : DamageTickerConfig(DamageTickerType::TargetInterval) {}
  void Members(Engine::MemberList& members) override;
};

}  // namespace Skills

// Stands outside the namespace because a specialization must be declared in a scope that encloses
// its template, ENUM_NAMES.
template <>
inline constexpr std::pair<Skills::DamageTickerType, std::string_view>
    ENUM_NAMES<Skills::DamageTickerType>[] = {
        {Skills::DamageTickerType::None, "None"},
        {Skills::DamageTickerType::CasterInterval, "CasterInterval"},
        {Skills::DamageTickerType::TargetInterval, "TargetInterval"},
};
