#pragma once

#include "battle_ui/pickups/equipment_pickup_notify.h"
#include "battle_ui/statistics/dungeon_data_manager.h"

// What a monster leaves behind is the hero's if he wins, and the player hears of it now.
class OnEquipmentDropCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override {
    inject(item);
    inject(dungeonDataManager);
    inject(equipmentPickupNotify);
  }
  void Execute() override {
    dungeonDataManager->CollectEquipment(item);
    equipmentPickupNotify->AddToQueue(item);
  }

 private:
  EquipmentConfigId item;
  std::shared_ptr<DungeonDataManager> dungeonDataManager;
  std::shared_ptr<EquipmentPickupNotify> equipmentPickupNotify;
};
