/*
 * Holds a fighter's health and its percentage, which each change refreshes, and gathers hits and
 * heals until the damage pass has dealt with them.
 */
#include "modifiers/damage/health_component.h"

#include <algorithm>
#include <cmath>

#include "engine/core/exception.h"
#include "game_data/stats/stats_component.h"

HealthComponent::HealthComponent(const StatsComponent& stats) {
  const Stats* const hp = stats.CharacterStats().FindStats(StatsType::Hp);
  if (hp == nullptr) throw Engine::KeyNotFoundException("HealthComponent: cannot find Hp stats");
  health = maxHealth = static_cast<int>(hp->BakedFloatValue());
  RefreshPercent();
}

void HealthComponent::ReceiveDamage(std::shared_ptr<DamageFromAttack> damage) {
  if (damage == nullptr) throw Engine::NullReferenceException("Damage is null");
  receivedDamages.push_back(std::move(damage));
}

void HealthComponent::RecoverHealthBy(float amountPercent) {
  const float share = std::clamp(amountPercent, 0.0f, 1.0f);
  // Rounded up, so 0.01 of 250 heals 3. The history gets this amount even where the maximum lets
  // less through.
  const int amount = static_cast<int>(std::ceil(share * static_cast<float>(maxHealth)));
  health = std::min(health + amount, maxHealth);
  RefreshPercent();
  healthRecoveryHistory.push_back(amount);
}

void HealthComponent::SetHealth(int value) {
  const bool wasAlive = IsAlive();
  health = std::max(0, value);
  RefreshPercent();
  // Raised only on the step from alive to dead, when health and percentage are already new.
  if (wasAlive && IsDead()) deathHandler.Raise();
}

void HealthComponent::RefreshPercent() {
  const bool isNone = health <= 0 || maxHealth <= 0;
  percent = isNone ? 0 : static_cast<float>(health) / static_cast<float>(maxHealth);
}
