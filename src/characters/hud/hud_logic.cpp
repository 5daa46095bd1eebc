/*
 * Turns the damage system's events into calls on the display of the character concerned. Hits and
 * heals go through ShowChange(), which adds the current health; immunity and death go straight to
 * the display. The handlers look components up anew at each event and hold nothing but the
 * player's id, by value, so they don't depend on Listen() still running.
 */
#include "characters/hud/hud_logic.h"

#include <numeric>

#include "characters/hud/hud_mediator_component.h"
#include "entity_world/entities/entity.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/health_component.h"

namespace {

// Nothing for who has no display or no health.
void ShowChange(const Entity& entity, ChangeHpParameter change) {
  auto* const display = entity.GetComponent<HUDMediatorComponent>();
  const auto* const health = entity.GetComponent<HealthComponent>();
  if (display == nullptr || health == nullptr) return;
  // The bar follows the health component and not the amount: the number shown for a blow may be
  // larger than the health that was left.
  change.curHp = static_cast<float>(health->Health());
  change.maxHp = static_cast<float>(health->MaxHealth());
  display->UpdateHpBar(change);
}

}  // namespace

void HUDLogic::Listen(DamageSystem& damageSystem, std::uint32_t entityControl) {
  const auto isMainChar = [entityControl](const Entity& entity) {
    return entity.UniqueId() == entityControl;
  };
  damageSystem.entityBeHitEventHandler.Subscribe([isMainChar](const EntityBeHitEventArgs& hit) {
    if (hit.damage <= 0) return;  // a beaten boss, or a blow of somebody who has died meanwhile
    ShowChange(*hit.target, {.healthChangeAmount = hit.damage,
                             .isCritical = hit.isCritical,
                             .isMainChar = isMainChar(*hit.target)});
  });
  damageSystem.entityHealthRecoveryHandler.Subscribe([](const EntityHealthRecoveryArgs& heal) {
    const auto& history = heal.healthRecoveryHistory;
    // One number is shown for the whole history: 5, 10 and 5 appear as 20.
    const int amount = std::accumulate(history.begin(), history.end(), 0);
    ShowChange(*heal.entity, {.healthChangeAmount = static_cast<float>(amount), .isHeal = true});
  });
  damageSystem.entityImmuneToHitEventHandler.Subscribe([](const EntityImmuneToHitEventArgs& hit) {
    if (auto* const display = hit.target->GetComponent<HUDMediatorComponent>()) display->NotifyImmune();
  });
  damageSystem.entityDeathEventHandlerLate.Subscribe([isMainChar](const EntityDeathEventArgs& death) {
    auto* const display = death.entity->GetComponent<HUDMediatorComponent>();
    // The player's own character keeps its bar when it dies.
    if (display != nullptr && !isMainChar(*death.entity)) display->RemoveHealthBar();
  });
}
