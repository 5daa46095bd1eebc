/*
 * Works out a stat from its base and its modifiers. A factory fixes the mode, and accessors for
 * another mode throw. Setting a numeric base, or adding or removing a modifier, bakes the value
 * again through Oven, and reading only applies the lower bound.
 */
#include "game_data/stats/stats.h"

#include "foundation/text/integer_extension.h"

ValueModifier::ValueModifier(StatsModifierOperator modifierOperator, float modifierValue)
    : operator_(modifierOperator), value(modifierValue) {
  // An operator without a name is refused here, since Oven would take anything but Addition for a
  // percentage.
  if (EnumName(operator_).empty()) {
    throw Engine::Exception(fmt::format("Missing logic to handle operator of {}", EnumText(operator_)));
  }
}

Stats Stats::FloatStats(StatsType type, float value, float min) {
  Stats stats = FloatStats(type, value);
  // Setting min needs no new bake, as it is applied on reading. A min of 2.7 is kept as 2.
  stats.min = IntegerExtension::ToInt(min);
  return stats;
}

Stats Stats::FloatStats(StatsType type, float value) {
  Stats stats(type, Mode_::Float);
  stats.SetBaseFloatValue(value);
  return stats;
}

Stats Stats::IntStats(StatsType type, int value) {
  Stats stats(type, Mode_::Int);
  stats.SetBaseIntValue(value);
  return stats;
}

Stats Stats::BoolStats(StatsType type, bool value) {
  Stats stats(type, Mode_::Bool);
  stats.SetBoolValue(value);
  return stats;
}

float Stats::BaseFloatValue() const {
  Check(Mode_::Float);
  return baseFloatValue;
}

float Stats::BakedFloatValue() const {
  Check(Mode_::Float);
  return std::max(static_cast<float>(min), bakedFloatValue);
}

// The lower bound counts: a base of 4 baked down to 1 with a min of 2 gives 0.5. The base must not
// be 0, as it is the divisor.
float Stats::BakedFloatValueToBaseFloatValueRatio() const { return BakedFloatValue() / BaseFloatValue(); }

void Stats::SetBaseFloatValue(float value) {
  Check(Mode_::Float);
  baseFloatValue = value;
  Bake();
}

int Stats::BaseIntValue() const {
  Check(Mode_::Int);
  return baseIntValue;
}

int Stats::BakedIntValue() const {
  Check(Mode_::Int);
  return std::max(min, bakedIntValue);
}

void Stats::SetBaseIntValue(int value) {
  Check(Mode_::Int);
  baseIntValue = value;
  Bake();
}

bool Stats::BoolValue() const {
  Check(Mode_::Bool);
  return boolValue;
}

void Stats::SetBoolValue(bool value) {
  Check(Mode_::Bool);
  boolValue = value;
}

std::shared_ptr<const ValueModifier> Stats::AddModifier(StatsModifierOperator modifierOperator, float value) {
  // Check can't be used here, because both Float and Int are allowed.
  if (mode == Mode_::Bool) throw Engine::Exception("Boolean mode");
  auto modifier = std::make_shared<const ValueModifier>(modifierOperator, value);
  modifiers.push_back(modifier);
  Bake();
  return modifier;
}

bool Stats::RemoveModifier(const std::shared_ptr<const ValueModifier>& modifier) {
  // Modifiers are compared by pointer, not by content, so an equal one made by someone else stays.
  // The caller must pass the very pointer that AddModifier returned.
  const bool removed = std::erase(modifiers, modifier) > 0;
  Bake();
  return removed;
}

// These two skip both the mode check and min, so the result can be lower than what the baked
// getters return.
float Stats::BakeFloatValue() const { return Oven::BakeFloatValue(baseFloatValue, modifiers); }
int Stats::BakeIntValue() const { return Oven::BakeIntValue(baseIntValue, modifiers); }

void Stats::Check(Mode_ wanted) const {
  if (mode != wanted) throw Engine::Exception(fmt::format("{} mode", EnumName(mode)));
}

void Stats::Bake() {
  if (mode == Mode_::Float) bakedFloatValue = BakeFloatValue();
  if (mode == Mode_::Int) bakedIntValue = BakeIntValue();
}

float Oven::BakeFloatValue(float baseValue, const ValueModifiers& modifiers) {
  float additions = 0;
  float percentages = 0;
  for (const auto& modifier : modifiers) {
    (modifier->operator_ == StatsModifierOperator::Addition ? additions : percentages) += modifier->value;
  }
  // Percentages are summed and apply to the base alone. A base of 100 with an addition of 20 and
  // percentages of 0.1 and 0.2 gives 30 + 120 = 150.
  return percentages * baseValue + (additions + baseValue);
}

int Oven::BakeIntValue(int baseValue, const ValueModifiers& modifiers) {
  // Summed in 64 bits and clamped only at the end, so a sum may leave the range of int on the way
  // and come back.
  std::int64_t baked = baseValue;
  float percentages = 0;
  for (const auto& modifier : modifiers) {
    if (modifier->operator_ == StatsModifierOperator::Addition) {
      baked += IntegerExtension::ToInt(modifier->value);
    } else {
      percentages += modifier->value;
    }
  }
  // For a base of 15, two additions of 2.9 count as 2 each, and two percentages of 0.25 give 7.5,
  // cut to 7, so the result is 26. Cutting each percentage separately would give 3 + 3 and lose
  // one.
  baked += IntegerExtension::ToInt(percentages * static_cast<float>(baseValue));
  return IntegerExtension::Clamp(baked);
}
