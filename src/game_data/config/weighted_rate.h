/*
 * Parses texts such as "Weapon=30" into choices with rates, and adds the rates up for draws and
 * checks. ToRates keeps order and repeats; ToDict merges repeats, and HasDuplicate compares the
 * sizes of the two.
 */
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/type_name.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/string_extension.h"
#include "game_data/equipment/equipment_types.h"

// One choice of a draw. Its chance is its share of all the rates together.
template <class T>
struct WeightedRate {
  T value;
  int rate;
};

using EquipmentTypeRate = WeightedRate<EquipmentType>;
using RarityRate = WeightedRate<Rarity>;
using GradeRate = WeightedRate<Grade>;

template <>
struct Engine::TypeNameOf<EquipmentTypeRate> {
  static constexpr std::string_view value = "Equipment.EquipmentTypeRate";
};
template <>
struct Engine::TypeNameOf<RarityRate> {
  static constexpr std::string_view value = "Equipment.RarityRate";
};
template <>
struct Engine::TypeNameOf<GradeRate> {
  static constexpr std::string_view value = "Equipment.GradeRate";
};

namespace StringExtension {

// Of texts such as "Weapon=30". What follows a second '=' doesn't count.
template <class T>
std::vector<WeightedRate<T>> ToRates(const std::vector<std::string>& texts) {
  std::vector<WeightedRate<T>> rates;
  for (const std::string& text : texts) {
    const std::vector<std::string_view> pieces = SplitAt(text, '=');
    // A text without '=' has no second piece, and pieces[1] below would be out of range.
    if (pieces.size() < 2) throw Engine::FormatException(fmt::format("'{}' has no rate", text));
    rates.push_back({ParseEnum<T>(pieces[0]), ToInt(pieces[1])});
  }
  return rates;
}

}  // namespace StringExtension

namespace MiscExtension {

template <class T>
int TotalRate(const std::vector<WeightedRate<T>>& rates) {
  int total = 0;
  // One=30 and Two=10 total 40, so One has a chance of 30 in 40. An empty list gives 0.
  for (const WeightedRate<T>& choice : rates) total = IntegerExtension::Add(total, choice.rate);
  return total;
}

// What is named twice has both rates together.
template <class T>
std::map<T, int> ToDict(const std::vector<WeightedRate<T>>& rates) {
  std::map<T, int> rateOf;
  for (const WeightedRate<T>& choice : rates) {
    // operator[] starts a new choice at 0, so One=30 and One=20 end as 50.
    int& rate = rateOf[choice.value];
    rate = IntegerExtension::Add(rate, choice.rate);
  }
  return rateOf;
}

template <class T>
bool HasDuplicate(const std::vector<WeightedRate<T>>& rates) {
  // One=30 and One=20 are two rates but one map entry, and 1 < 2 tells of the repeat.
  return ToDict(rates).size() < rates.size();
}

}  // namespace MiscExtension
