/*
 * Reads the health once a frame and moves text and front bar with it; the trailing bar is only
 * told when the health has changed.
 */
#include "battle_ui/health/track_hp_logic.h"

#include "entity_world/entities/entity.h"
#include "modifiers/damage/health_component.h"

void TrackHpLogic::Track(const Entity& entity) {
  healthComponent = entity.ShareComponent<HealthComponent>();
  curHealth = healthComponent->Health();
  tweenSlider->SetValue(1);
  showFront(1);
}

void TrackHpLogic::TrackHp() {
  if (healthComponent == nullptr) return;
  constexpr double LEAST_SHOWN = 0.011;  // as long as there is any health left
  const int health = std::max(healthComponent->Health(), 0);
  const int maximum = healthComponent->MaxHealth();
  const double part = health == 0 ? 0 : std::max(static_cast<double>(health) / maximum, LEAST_SHOWN);
  // Rounded down, but not to 0 while there is health left: 1 of 500 gives 1%, and 0.011 for the
  // bar. It's reckoned in 64 bits, as 100 times the health can pass the range of int.
  const std::int64_t percent =
      health == 0 ? 0 : std::max<std::int64_t>(std::int64_t{100} * health / maximum, 1);

  lb_hp->text = fmt::format("{}%", percent);
  const float filled = showFront(part);
  if (std::exchange(curHealth, healthComponent->Health()) != healthComponent->Health()) {
    tweenSlider->TrailTo(filled);
  }
}
