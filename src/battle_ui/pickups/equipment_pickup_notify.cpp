/*
 * Shows picked-up equipment one piece at a time. AddToQueue starts the first notice, and each
 * notice calls Notify for the next when it closes.
 */
#include "battle_ui/pickups/equipment_pickup_notify.h"

#include "engine/core/while_alive.h"
#include "game_data/profile/main_character_data.h"

void EquipmentPickupNotify::Inject(Engine::Injector& inject) {
  inject(showDungeonPickupSignal);
  inject(mainCharacterData);
}

void EquipmentPickupNotify::AddToQueue(EquipmentConfigId item) {
  queue.push_back(std::move(item));
  if (!isStartQueue) Notify();
}

void EquipmentPickupNotify::Notify() {
  // Stays true while a notice is up, so that new pieces only queue. Once the queue is found empty
  // it falls, and the next piece starts at once.
  isStartQueue = !queue.empty();
  if (queue.empty()) return;
  const EquipmentConfigId item = std::move(queue.front());
  queue.pop_front();
  // WhileAlive ties the callback to this object, since a notice may close after it is gone.
  showDungeonPickupSignal->Dispatch(std::make_shared<ShowDungeonPickupParameter>(
      item, MiscExtension::CharacterId(*mainCharacterData), Engine::WhileAlive(this, [this] { Notify(); })));
}
