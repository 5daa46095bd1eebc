#pragma once

#include <limits>
#include <memory>
#include <vector>

#include "game_data/stats/stats_type.h"

enum class StatsModifierOperator {
  Addition,
  Percentage,  // 0.1 adds a tenth of the base, whatever else is added
};

template <>
inline constexpr std::pair<StatsModifierOperator, std::string_view> ENUM_NAMES<StatsModifierOperator>[] = {
    {StatsModifierOperator::Addition, "Addition"},
    {StatsModifierOperator::Percentage, "Percentage"},
};

// One change of a stat. Whoever made it keeps it, to take it back.
struct ValueModifier {
  ValueModifier(StatsModifierOperator modifierOperator,
                float modifierValue);  // fails for an unknown operator

  const StatsModifierOperator operator_;
  const float value;
};
using ValueModifiers = std::vector<std::shared_ptr<const ValueModifier>>;

// One number of a character: a base, and what modifiers make of it. That baked value is worked out when
// something changes, not when it is read.
class Stats {
 public:
  enum class Mode_ { Undefined, Float, Bool, Int };
  class CharacterStats;  // both in fixed_stats.h
  class StatsModifier;

  // The baked value never reads below min, whose fraction is cut off.
  static Stats FloatStats(StatsType type, float value, float min);
  static Stats FloatStats(StatsType type, float value);
  static Stats IntStats(StatsType type, int value);
  static Stats BoolStats(StatsType type, bool value);

  StatsType Type() const { return type; }
  Mode_ Mode() const { return mode; }

  // ---- values; each can be reached in its own mode only ----

  float BaseFloatValue() const;
  float BakedFloatValue() const;
  float BakedFloatValueToBaseFloatValueRatio() const;
  void SetBaseFloatValue(float value);

  int BaseIntValue() const;
  int BakedIntValue() const;
  void SetBaseIntValue(int value);

  bool BoolValue() const;
  void SetBoolValue(bool value);

  // ---- modifiers; a bool takes none ----

  std::shared_ptr<const ValueModifier> AddModifier(StatsModifierOperator modifierOperator, float value);
  // False when it isn't here (any more).
  bool RemoveModifier(const std::shared_ptr<const ValueModifier>& modifier);
  int ShowModifierCount() const { return static_cast<int>(modifiers.size()); }

  // What the modifiers make of the base, worked out anew and not kept.
  float BakeFloatValue() const;
  int BakeIntValue() const;

 private:
  Stats(StatsType statsType, Mode_ statsMode) : type(statsType), mode(statsMode) {}

  void Check(Mode_ wanted) const;
  void Bake();

  StatsType type;
  Mode_ mode;
  float baseFloatValue = 0;
  float bakedFloatValue = 0;
  bool boolValue = false;
  int baseIntValue = 0;
  int bakedIntValue = 0;
  ValueModifiers modifiers;
  int min = std::numeric_limits<int>::min();
};

template <>
inline constexpr std::pair<Stats::Mode_, std::string_view> ENUM_NAMES<Stats::Mode_>[] = {
    {Stats::Mode_::Undefined, "Undefined"},
    {Stats::Mode_::Float, "Float"},
    {Stats::Mode_::Bool, "Bool"},
    {Stats::Mode_::Int, "Int"},
};

namespace Oven {

float BakeFloatValue(float baseValue, const ValueModifiers& modifiers);
// Cuts the fraction off each addition, and off the sum of the percentages.
int BakeIntValue(int baseValue, const ValueModifiers& modifiers);

}  // namespace Oven
