#pragma once

#include <optional>

#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"

namespace AISystem {

// A number that is drawn anew when its node is entered. For whole numbers, the upper end is left out.
template <class T>
class RandomIn {
 public:
  RandomIn() = default;
  RandomIn(T min, T max) : minValue(min), maxValue(max) {}

  void Members(Engine::MemberList& members) {
    members("minValue", minValue);
    members("maxValue", maxValue);
  }

  T GenerateValue() { return value.emplace(BattleUtils::RandomRange(minValue, maxValue)); }
  T GetValue() { return value.has_value() ? *value : GenerateValue(); }  // the last one drawn
  T MinValue() const { return minValue; }
  T MaxValue() const { return maxValue; }

 private:
  T minValue = 0;
  T maxValue = 1;
  std::optional<T> value;
};

using RandomValue = RandomIn<float>;
using RandomValueInt = RandomIn<int>;

}  // namespace AISystem
