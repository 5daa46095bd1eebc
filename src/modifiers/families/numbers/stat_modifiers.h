/*
 * Settings for modifiers that change a target's numbers: stats, movement speed, weight and
 * immunity. Each record hands its own ModifierType to BaseModifierConfig, lists its fields in
 * Members and builds the running modifier in CreateModifier. The two move speed records share
 * their fields and methods by inheritance, and so do the two records that set a weight; what the
 * derived one replaces is its type, its name and, for weight, the stat it works on.
 */
#pragma once

#include "foundation/text/choice.h"
#include "game_data/stats/stats.h"
#include "game_data/stats/weight_level.h"
#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// What only changes its target's numbers for a while. Durations are in seconds.

// Any stat: that among the buffs if there is one, else the character's own.
struct StatsModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.StatsModifierConfig";

  // Choices are kept as text and become enum values only when the Show methods parse them, so a
  // default must be spelled like one of the enum's names.
  Choice<StatsType> statsType = "Atk";
  Choice<StatsModifierOperator> statsModifierOperator = "Percentage";
  float statsModifierValue = 0;
  float duration = 0;

  StatsModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Stats) {}
  void Members(Engine::MemberList& members) override;

  // Parsed anew on each call. The text stays the one place where the choice is held, so there is
  // no second copy to keep in step.
  StatsType ShowStatsType() const { return ParseEnum<StatsType>(statsType); }
  StatsModifierOperator ShowStatsModifierOperator() const {
    return ParseEnum<StatsModifierOperator>(statsModifierOperator);
  }
  bool CanDependOnParentSkill() const override { return true; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

// Slower or faster. Of two kinds, so that two changes can go together.
struct MoveSpeedModifierConfig : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.MoveSpeedModifierConfig";

  float duration = 0;
  float percentage = 0;  // -0.3 is 30 % slower

  // Delegates to the constructor that the using declaration below brings in from
  // BaseModifierConfig. MoveSpeed2ModifierConfig hands in its own type through the same one.
  MoveSpeedModifierConfig() : MoveSpeedModifierConfig(ModifierConfigs::ModifierType::MovementSpeed) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

 protected:
  using BaseModifierConfig::BaseModifierConfig;
};

struct MoveSpeed2ModifierConfig final : MoveSpeedModifierConfig {
  // Hides the inherited name. Without it both records would answer to the same TypeName.
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.MoveSpeed2ModifierConfig";

  // Only the type differs here. Fields, Members and CreateModifier are inherited, so a change to
  // them changes both kinds.
  MoveSpeed2ModifierConfig() : MoveSpeedModifierConfig(ModifierConfigs::ModifierType::MovementSpeed2) {}
};

// Heavier or lighter by so many levels, against pushes as against throws.

struct SuperArmorModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.SuperArmorModifierConfig";

  float duration = 0;
  int weightIncrement = 0;

  SuperArmorModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::SuperArmor) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

struct WeakArmorModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.WeakArmorModifierConfig";

  float duration = 0;
  int weightIncrement = 0;  // which is taken off

  WeakArmorModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::WeakArmor) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

// As heavy as a level, whatever it was before: the caster itself.

struct KnockbackWeightModifierConfig : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.KnockbackWeightModifierConfig";

  float duration = 0;
  // The name of a level, not a number of levels as in the two armor records above.
  Choice<WeightLevel> weight = "Light";

  KnockbackWeightModifierConfig()
      : KnockbackWeightModifierConfig(ModifierConfigs::ModifierType::KnockbackWeight) {}
  void Members(Engine::MemberList& members) override;

  WeightLevel ShowWeightLevel() const { return WeightLevelMethods::From(weight); }
  // Fixed by the code, not read from a field. The knockdown record doesn't override it, so it is
  // aimed at the caster too.
  Target ShowTarget() const override { return Target::Self; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

 protected:
  using BaseModifierConfig::BaseModifierConfig;
  // The stat whose weight is set. CreateModifier is shared with the knockdown record, so the stat
  // has to be asked for here and not written down there. Being virtual, it mustn't be called from
  // a constructor of this class: the override below isn't reached at that point.
  virtual StatsType ShowWeightType() const { return StatsType::KnockbackWeight; }
};

struct KnockdownWeightModifierConfig final : KnockbackWeightModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.KnockdownWeightModifierConfig";

  KnockdownWeightModifierConfig()
      : KnockbackWeightModifierConfig(ModifierConfigs::ModifierType::KnockdownWeight) {}

 protected:
  StatsType ShowWeightType() const override { return StatsType::KnockdownWeight; }
};

// Takes no damage, and no effects but buffs.
struct ImmuneModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.ImmuneModifierConfig";

  float duration = 0;

  ImmuneModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Immune) {}
  void Members(Engine::MemberList& members) override;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
