/*
 * Turns names and numbers into weight levels, and level differences into numbers.
 */
#include "modifiers/stats/weight_level.h"

#include <algorithm>
#include <ranges>

namespace WeightLevelMethods {

WeightLevel From(std::string_view name) { return ParseEnum<WeightLevel>(name); }

WeightLevel From(float weight) {
  // Goes from the last level down, so the names must be listed by rising weight.
  for (const auto& [level, name] : std::views::reverse(ENUM_NAMES<WeightLevel>)) {
    if (ToFloat(level) <= weight) return level;
  }
  return MIN;
}

// Negative differences count as 0.
int ConvertDeltaLevelToDeltaValue(int level) { return std::max(0, level) * STEP; }

}  // namespace WeightLevelMethods
