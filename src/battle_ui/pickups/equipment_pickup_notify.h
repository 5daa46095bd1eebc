#pragma once

#include <deque>
#include <memory>

#include "battle_ui/pickups/dungeon_pickup_popup.h"

// Tells the player of the equipment that was picked up: one piece after another, in the order in which it
// was found. A run has one.
class EquipmentPickupNotify final : public std::enable_shared_from_this<EquipmentPickupNotify> {
 public:
  void Inject(Engine::Injector& inject);

  void AddToQueue(EquipmentConfigId item);

 private:
  void Notify();  // of the next one, if there is one

  std::shared_ptr<ShowDungeonPickupSignal> showDungeonPickupSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::deque<EquipmentConfigId> queue;
  bool isStartQueue = false;  // a notice is shown
};
