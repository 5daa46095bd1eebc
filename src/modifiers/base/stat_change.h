#pragma once

#include <memory>

#include "game_data/stats/stats_component.h"

namespace Modifiers {

// Changes a stat for as long as it lives.
class StatChange {
 public:
  StatChange(std::shared_ptr<StatsComponent> statsOwner, Stats& changed,
             StatsModifierOperator modifierOperator, float value)
      : owner(std::move(statsOwner)),
        stats(&changed),
        modifier(changed.AddModifier(modifierOperator, value)) {}
  StatChange(StatChange&&) = default;
  ~StatChange() {
    if (owner != nullptr) stats->RemoveModifier(modifier);
  }

 private:
  std::shared_ptr<StatsComponent> owner;  // keeps the stat; none once this was moved from
  Stats* stats;
  std::shared_ptr<const ValueModifier> modifier;
};

}  // namespace Modifiers
