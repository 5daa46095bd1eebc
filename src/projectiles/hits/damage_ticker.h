#pragma once

#include <limits>
#include <memory>
#include <vector>

#include "skills/config/projectiles/damage_ticker_config.h"
#include "skills/config/projectiles/lifetime.h"

class ProjectileComponent;

namespace Skills {
class Character;
}

// Makes single hits out of a touch that lasts: at its first moment, and then at intervals.
class DamageTicker {
 public:
  using Characters = std::vector<Skills::Character*>;
  using Projectiles = std::vector<ProjectileComponent*>;

  // The first lifetime that counts hits limits them.
  static std::unique_ptr<DamageTicker> Create(
      const Skills::DamageTickerConfig& config,
      const std::vector<std::shared_ptr<Skills::Lifetime>>& lifetimes);
  virtual ~DamageTicker() = default;

  virtual void Update(float dt) = 0;
  // Leaves only those that are hit now. Projectiles don't count as hits.
  virtual void Tick(Characters& characters, Projectiles& projectiles) = 0;
  bool IsMaxHitCountReached() const { return hitCountSoFar >= maxHitCount; }

 protected:
  static constexpr int UNLIMITED = std::numeric_limits<int>::max();

  explicit DamageTicker(int hitCount) : maxHitCount(hitCount) {}

  const int maxHitCount;
  int hitCountSoFar = 0;
};
