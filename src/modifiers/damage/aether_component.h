#pragma once

#include <memory>

#include "engine/core/event.h"
#include "entity_world/entities/component.h"

class StatsComponent;

// What a character pays its strongest skills with. It starts with none, and the hits that it lands bring
// more.
class AetherComponent final : public IComponent {
 public:
  static std::shared_ptr<AetherComponent> Create(const StatsComponent& stats);  // none without Aether

  explicit AetherComponent(int capacity) : maxAether(capacity) {}

  int ShowValue() const { return aether; }
  int ShowMaxValue() const { return maxAether; }
  bool IsAetherAvailable(int amount) const { return aether >= amount; }

  void Add(int amount);      // what is too much is lost
  bool Consume(int amount);  // false, and nothing is taken, when there isn't enough

  // Tell the amount that was asked for.
  Engine::Event<int> onAdd;
  Engine::Event<int> onConsume;

 private:
  int maxAether;
  int aether = 0;
};
