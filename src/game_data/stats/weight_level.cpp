/*
 * Turns names, weights and steps into the terms of WeightLevel.
 */
#include "game_data/stats/weight_level.h"

#include <algorithm>

namespace WeightLevelMethods {

WeightLevel From(std::string_view name) { return ParseEnum<WeightLevel>(name); }

// The last match wins, so ENUM_NAMES must stay in ascending order: 140 reaches 100, 120 and 130
// and gives Light_3.
WeightLevel From(float weight) {
  WeightLevel reached = MIN;
  for (const auto& [level, name] : ENUM_NAMES<WeightLevel>) {
    if (ToFloat(level) <= weight) reached = level;
  }
  return reached;
}

// Two steps are 200, and -1 is 0.
int ConvertDeltaLevelToDeltaValue(int level) { return std::max(0, level) * STEP; }

}  // namespace WeightLevelMethods
