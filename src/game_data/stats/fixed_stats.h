#pragma once

#include <array>

#include "game_data/stats/stats.h"
#include "game_data/stats/weight_level.h"

// The weights of a character that nothing can modify.
class Stats::CharacterStats {
 public:
  // Against staggering, against blasts and launchers, and against knockdowns.
  CharacterStats(const std::array<WeightLevel, 3>& weights, bool isRagdollable);

  // Light for all but KnockbackWeight and KnockdownWeight.
  WeightLevel GetFinalStats(StatsType wanted) const;
  bool Ragdollable() const { return ragdollable; }

 private:
  WeightLevel staggerWeight;
  WeightLevel blastAndLauncherWeight;
  WeightLevel knockdownWeight;
  bool ragdollable;
};

// A change of a stat as mere data: which one, and how.
class Stats::StatsModifier {
 public:
  StatsModifier(StatsType statsType, StatsModifierOperator modifierOperator, float modifierValue)
      : type(statsType), operator_(modifierOperator), value(modifierValue) {}

  StatsType Type() const { return type; }
  StatsModifierOperator Operator() const { return operator_; }
  float Value() const { return value; }

 private:
  StatsType type;
  StatsModifierOperator operator_;
  float value;
};
