/*
 * Thins out the lists of what a projectile touches to what it hits now. Create picks the rule from
 * the config and takes the hit limit from the lifetimes; afterwards Update moves the clocks on and
 * Tick edits the caller's lists in place. The interval tickers add the characters they leave in to
 * hitCountSoFar, which IsMaxHitCountReached compares with the limit.
 */
#include "projectiles/hits/damage_ticker.h"

#include <algorithm>

#include "engine/core/exception.h"
#include "entity_world/entities/entity.h"
#include "projectiles/projectile_component.h"
#include "skills/framework/character.h"

namespace {

class NoneDamageTicker final : public DamageTicker {
 public:
  // Nothing is counted here, so the limit is never reached, whatever the lifetimes say.
  NoneDamageTicker() : DamageTicker(UNLIMITED) {}

  void Update(float) override {}
  void Tick(Characters& characters, Projectiles& projectiles) override {
    characters.clear();
    projectiles.clear();
  }
};

// One clock for all: whoever is touched when it strikes is hit. It strikes for the first time in the
// projectile's first frame, even if nobody is there.
class MasterIntervalDamageTicker final : public DamageTicker {
 public:
  MasterIntervalDamageTicker(float seconds, int hitCount) : DamageTicker(hitCount), interval(seconds) {}

  void Update(float dt) override { elapsedSinceLastTick += dt; }

  void Tick(Characters& characters, Projectiles& projectiles) override {
    // Strikes also resets the clock, so it runs even when the limit is zero. That limit empties
    // both lists, while one used up later empties only the characters.
    if (!Strikes() || maxHitCount <= 0) {
      characters.clear();
      projectiles.clear();
      return;
    }
    // With a limit of 5 and 3 hits so far, four characters are cut to the first two, so the order
    // of the list decides who is hit.
    const auto hits = std::min(characters.size(), static_cast<std::size_t>(maxHitCount - hitCountSoFar));
    characters.resize(hits);
    hitCountSoFar += static_cast<int>(hits);
  }

 private:
  bool Strikes() {
    if (isFirstTick) {
      isFirstTick = false;
      return true;
    }
    if (elapsedSinceLastTick < interval) return false;
    // What ran over the interval is dropped: with 0.5 s and steps of 0.2 s it strikes at 0.6 s and
    // starts from zero.
    elapsedSinceLastTick = 0;
    return true;
  }

  float interval;
  float elapsedSinceLastTick = 0;
  bool isFirstTick = true;
};

// A clock for each target, which starts at the first touch and goes on while the target is away.
class TargetIntervalDamageTicker final : public DamageTicker {
 public:
  TargetIntervalDamageTicker(float seconds, int hitCount) : DamageTicker(hitCount), interval(seconds) {}

  void Update(float dt) override {
    lastStep = dt;
    for (Clock& clock : clocks) clock.elapsedSinceLastTick += dt;
  }

  void Tick(Characters& characters, Projectiles& projectiles) override {
    if (maxHitCount <= 0) {
      characters.clear();
      projectiles.clear();
      return;
    }
    std::erase_if(characters, [this](const Skills::Character* character) {
      if (!StrikesFor(character->Entity()) || IsMaxHitCountReached()) return true;
      ++hitCountSoFar;
      return false;
    });
    std::erase_if(projectiles, [this](const ProjectileComponent* projectile) {
      return !StrikesFor(*projectile->Entity());
    });
  }

 private:
  struct Clock {
    std::int64_t target;  // its unique id: objects are used again
    float elapsedSinceLastTick;
  };

  bool StrikesFor(const Entity& target) {
    const auto clock = std::ranges::find(clocks, target.UniqueId(), &Clock::target);
    if (clock == clocks.end()) {
      // The clock starts with the last step already on it: with an interval of 1 s and steps of
      // 0.25 s the second strike comes after three more updates, later ones after four.
      clocks.push_back({target.UniqueId(), lastStep});
      return true;
    }
    if (clock->elapsedSinceLastTick < interval) return false;
    clock->elapsedSinceLastTick = 0;
    return true;
  }

  float interval;
  float lastStep = 0;
  std::vector<Clock> clocks;
};

}  // namespace

std::unique_ptr<DamageTicker> DamageTicker::Create(
    const Skills::DamageTickerConfig& config,
    const std::vector<std::shared_ptr<Skills::Lifetime>>& lifetimes) {
  int maxHitCount = UNLIMITED;
  for (const auto& lifetime : lifetimes) {
    const auto* const counting = dynamic_cast<const Skills::HitCountLifetime*>(lifetime.get());
    if (counting == nullptr) continue;
    // A negative count becomes zero, which counts as reached from the start.
    maxHitCount = std::max(counting->hitCount, 0);
    break;
  }
  switch (config.ShowDamageTickerType()) {
    case Skills::DamageTickerType::None:
      return std::make_unique<NoneDamageTicker>();
    case Skills::DamageTickerType::CasterInterval:
      return std::make_unique<MasterIntervalDamageTicker>(config.intervalInSeconds, maxHitCount);
    case Skills::DamageTickerType::TargetInterval:
      return std::make_unique<TargetIntervalDamageTicker>(config.intervalInSeconds, maxHitCount);
  }
  throw Engine::NotSupportedException("Cannot create damage ticker logic of type " + config.damageTickerType);
}
