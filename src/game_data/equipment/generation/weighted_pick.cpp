/*
 * Checks the weights by experiment: it draws many times with Pick, counts the choices and logs
 * each share beside its configured rate. The Sample overloads only add a label. Choices that never
 * came up get no line.
 */
#include "game_data/equipment/generation/weighted_pick.h"

#include "foundation/collections/ordered_map.h"
#include "foundation/text/number_format.h"

namespace EquipmentUtils {
namespace {

template <class T>
void LogSample(std::string_view label, const std::vector<WeightedRate<T>>& rates, int sampleCount) {
  // Rates are looked up by choice below, so each choice may have only one.
  if (MiscExtension::HasDuplicate(rates)) throw Engine::ArgumentException("A choice has two rates");

  OrderedMap<T, int> pickCounts;
  for (int i = 0; i < sampleCount; ++i) {
    const std::optional<T> picked = Pick(rates);
    // Pick has already logged why.
    if (!picked) return;
    ++pickCounts[*picked];
  }
  const std::map<T, int> configRates = MiscExtension::ToDict(rates);
  for (const auto& [choice, count] : pickCounts) {
    // 250 picks of 1000 read as 25; beside a rate of 20 the delta is 5. Both are percentages only
    // if the rates add up to 100.
    const float share = static_cast<float>(count) / static_cast<float>(sampleCount);
    const float pickRate = MiscExtension::Truncate(100.0 * share, 2);
    const int configRate = configRates.at(choice);
    DLog::Log(fmt::format("{}: {} , Pick Count: {} , Pick Rate: {}, Config Rate: {}, Delta: {}", label,
                          EnumText(choice), count, NumberFormat::Plain(pickRate), configRate,
                          NumberFormat::Plain(pickRate - static_cast<float>(configRate))),
              Engine::Color::GREEN);
  }
}

}  // namespace

void Sample(const std::vector<EquipmentTypeRate>& rates, int sampleCount) {
  LogSample("Type", rates, sampleCount);
}

void Sample(const std::vector<RarityRate>& rates, int sampleCount) {
  LogSample("Rarity", rates, sampleCount);
}

void Sample(const std::vector<GradeRate>& rates, int sampleCount) { LogSample("Grade", rates, sampleCount); }

}  // namespace EquipmentUtils
