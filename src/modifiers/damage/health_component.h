#pragma once

#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "entity_world/entities/component.h"

class DamageFromAttack;
class StatsComponent;

// How much a character can still take. Hits only wait here: the damage system resolves them once a frame and
// is the only one to lower health.
class HealthComponent final : public IComponent {
 public:
  explicit HealthComponent(const StatsComponent& stats);  // fails without Hp

  int Health() const { return health; }
  int MaxHealth() const { return maxHealth; }
  float Percent() const { return percent; }  // from 0 to 1
  bool IsAlive() const { return health > 0; }
  bool IsDead() const { return health <= 0; }
  bool IsFullHealth() const { return health >= maxHealth; }

  void ReceiveDamage(std::shared_ptr<DamageFromAttack> damage);  // fails for none
  void RecoverHealthBy(float amountPercent);                     // of the maximum; may bring back the dead

  // The damage system's part.
  void SetHealth(int value);  // raises deathHandler when it reaches 0
  void SetMaxHealth(int value) { maxHealth = value; }
  const std::vector<std::shared_ptr<DamageFromAttack>>& ReceivedDamages() const { return receivedDamages; }
  void ClearReceivedDamages() { receivedDamages.clear(); }
  const std::vector<int>& HealthRecoveryHistory() const { return healthRecoveryHistory; }  // as asked for
  void ClearHealthRecoveryHistory() { healthRecoveryHistory.clear(); }

  // Raised twice for one death: in the middle of the damage pass, and again before the death is announced.
  Engine::Event<> deathHandler;

 private:
  void RefreshPercent();

  int health;
  int maxHealth;
  float percent = 0;
  std::vector<std::shared_ptr<DamageFromAttack>> receivedDamages;
  std::vector<int> healthRecoveryHistory;
};
