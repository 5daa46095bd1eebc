/*
 * Keeps a whole-number store whose maximum is read once from the baked stat, so later changes of
 * the stat don't move it.
 */
#include "modifiers/damage/aether_component.h"

#include <algorithm>

#include "game_data/stats/stats_component.h"

std::shared_ptr<AetherComponent> AetherComponent::Create(const StatsComponent& stats) {
  const Stats* const capacity = stats.CharacterStats().FindStats(StatsType::Aether);
  return capacity == nullptr ? nullptr : std::make_shared<AetherComponent>(capacity->BakedIntValue());
}

void AetherComponent::Add(int amount) {
  // With 90 of 100, adding 30 gives 100, and the event still says 30.
  aether = std::min(maxAether, aether + amount);
  onAdd.Raise(amount);
}

bool AetherComponent::Consume(int amount) {
  if (!IsAetherAvailable(amount)) return false;
  aether = std::max(0, aether - amount);
  onConsume.Raise(amount);
  return true;
}
