#pragma once

#include <optional>
#include <vector>

#include "foundation/dlog.h"
#include "foundation/math/random.h"
#include "game_data/config/weighted_rate.h"

namespace EquipmentUtils {

// Draws one by the rates. When nothing can be drawn it logs why and gives none.
template <class T>
std::optional<T> Pick(const std::vector<WeightedRate<T>>& rates) {
  if (rates.empty()) {
    DLog::LogError(fmt::format("Array {}  is empty", Engine::NameOf<WeightedRate<T>>()));
    return std::nullopt;
  }
  const int total = MiscExtension::TotalRate(rates);
  if (total == 0) {
    DLog::LogError("Total Rate 0");
    return std::nullopt;
  }
  const int drawn = Utils::RandomRange(0, total);
  int sum = 0;
  for (const WeightedRate<T>& choice : rates) {
    sum = IntegerExtension::Add(sum, choice.rate);
    if (drawn < sum) return choice.value;
  }
  DLog::LogError("Cant pick any item");
  return std::nullopt;
}

// For those who tune the rates: draws that often and logs how often each choice came, beside its rate.
void Sample(const std::vector<EquipmentTypeRate>& rates, int sampleCount);
void Sample(const std::vector<RarityRate>& rates, int sampleCount);
void Sample(const std::vector<GradeRate>& rates, int sampleCount);

}  // namespace EquipmentUtils
