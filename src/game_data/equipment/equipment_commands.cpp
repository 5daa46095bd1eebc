/*
 * Carries out what a player does with items: raising, selling, wearing, taking off and removing
 * them. Inject has to fill a command's members before Execute runs, since Execute uses them
 * without a check. The commands work on the hero's inventory and the Pve preset, partly directly
 * and partly by dispatching signals for payment and removal. A signal that reports the outcome
 * goes out last or nearly so, when the change has been asked for.
 */
#include "game_data/equipment/equipment_commands.h"

#include <set>

#include "foundation/dlog.h"
#include "foundation/text/integer_extension.h"
#include "game_data/analytics/metrics.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/auto_equip_equipment_parameter.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/save_and_load_controller.h"
#include "game_data/rewards/currency_signals.h"

namespace {

// A new item can have the id of one that was sold, so the id alone doesn't tell.
bool Owns(const MainCharacterData& hero, const std::shared_ptr<EquipmentCollectData>& item) {
  // Compares pointers, not contents: a different item found under the same id doesn't count as
  // this one.
  return hero.InventoryData().GetEquipment({item->CollectId()}) == item;
}

using SendItemEvent = void (Metrics::Coreloop::*)(EquipmentType, Rarity, const Metrics::Hero&) const;

// The player's step counts even when nobody can be told.
void Tell(const Metrics& metrics, SendItemEvent send, const EquipmentCollectData& item,
          const MainCharacterData& hero) {
  // Level, blood, soul and play time are read at the moment of the call, so they describe the hero
  // after the step.
  DLog::Guarded([&] {
    const EquipmentConfigId& id = item.EquipmentConfigId();
    (metrics.Coreloop_.*send)(id.equipmentType, id.rarity,
                              {hero.GroupdId(), IntegerExtension::ToInt(hero.GetLevel()), hero.GetBlood(),
                               hero.GetSoul(), hero.GetPlayTime()});
  });
}

}  // namespace

void EquipmentCmd::Inject(Engine::Injector& inject) {
  inject(equipment);
  inject(mainCharacterData);
}

void EnhanceEquipmentCmd::Inject(Engine::Injector& inject) {
  EquipmentCmd::Inject(inject);
  inject(configManager);
  inject(checkAndConsumeResourcesSignal);
  inject(onEnhanceEquipmentSignal);
  inject(metrics);
}

void EnhanceEquipmentCmd::Execute() {
  // Priced at the present level, before the raise.
  const int price = EquipmentUtils::GetEnhanceEquipmentPrice(*equipment, *configManager);
  // The raise is handed over as a callback instead of being done here. The lambda reaches the
  // members through this, which is why WhileAlive ties it to the command.
  checkAndConsumeResourcesSignal->Dispatch({ResourcesType::Blood, price, ConsumeReason::EnhanceEquipment,
                                            Engine::WhileAlive(this, [this] { Enhance(); })});
}

void EnhanceEquipmentCmd::Enhance() const {
  // Comes first so that listeners and the metrics find the new level in the item.
  equipment->IncreaseEnhanceLevel();
  onEnhanceEquipmentSignal->Dispatch(equipment);
  Tell(*metrics, &Metrics::Coreloop::SendUpgradeEquipment, *equipment, *mainCharacterData);
}

void SellEquipmentCmd::Inject(Engine::Injector& inject) {
  EquipmentCmd::Inject(inject);
  inject(configManager);
  inject(removeEquipmentSignal);
  inject(addBloodSignal);
  inject(onSellEquipmentSignal);
  inject(metrics);
}

void SellEquipmentCmd::Execute() {
  if (!Owns(*mainCharacterData, equipment)) return;
  // Worked out before the removal, so that a failure here leaves the item with the hero.
  const int price = EquipmentUtils::GetSellPrice(*equipment, *configManager);
  // The command's own shared pointer keeps the item alive for the steps below, even when the
  // inventory has let go of it.
  removeEquipmentSignal->Dispatch(equipment);
  addBloodSignal->Dispatch(price, AddReason::SellEquipment);
  onSellEquipmentSignal->Dispatch(equipment);
  Tell(*metrics, &Metrics::Coreloop::SendSellEquipment, *equipment, *mainCharacterData);
}

void SellAllEquipmentCmd::Inject(Engine::Injector& inject) {
  inject(listEquipment);
  inject(mainCharacterData);
  inject(configManager);
  inject(removeEquipmentSignal);
  inject(addBloodSignal);
  inject(onSellAllEquipmentSuccessSignal);
  inject(saveAndLoadController);
}

void SellAllEquipmentCmd::Execute() {
  // All are priced before the first one goes: a failure must not cost the hero anything.
  int total = 0;
  // Holds the items already counted. One worth 10 that is listed twice adds 10 to the total, not
  // 20.
  std::set<std::shared_ptr<EquipmentCollectData>> priced;
  for (const auto& item : listEquipment) {
    // The insert runs only for owned items, and its second value is false for a repeat.
    if (!Owns(*mainCharacterData, item) || !priced.insert(item).second) continue;
    total = IntegerExtension::Add(total, EquipmentUtils::GetSellPrice(*item, *configManager));
  }
  for (auto item = listEquipment.rbegin(); item != listEquipment.rend(); ++item) {
    // Asked again for each entry, so that a repeated item is passed over once its removal has
    // taken effect.
    if (Owns(*mainCharacterData, *item)) removeEquipmentSignal->Dispatch(*item);
  }
  // With nothing left to sell this adds 0, and the success signal and the save still follow.
  addBloodSignal->Dispatch(total, AddReason::SellEquipment);
  onSellAllEquipmentSuccessSignal->Dispatch();
  saveAndLoadController->Save();
}

void EquipEquipmentCmd::Inject(Engine::Injector& inject) {
  EquipmentCmd::Inject(inject);
  inject(onEquipEquipmentSignal);
}

void EquipEquipmentCmd::Execute() {
  // Changes the preset before the signal, so that listeners find the item worn.
  mainCharacterData->PresetData(Preset::Pve).EquipEquipment(*equipment);
  onEquipEquipmentSignal->Dispatch(equipment);
}

void UnequipEquipmentCmd::Inject(Engine::Injector& inject) {
  EquipmentCmd::Inject(inject);
  inject(onUnequipEquipmentSignal);
}

void UnequipEquipmentCmd::Execute() {
  mainCharacterData->PresetData(Preset::Pve).UnequipEquipment(*equipment);
  onUnequipEquipmentSignal->Dispatch(equipment);
}

void RemoveEquipmentCmd::Execute() {
  mainCharacterData->InventoryData().RemoveEquipment(*equipment);
  // The slot stores a collect id. Left in place, it would make a later item that gets the same id
  // look worn.
  mainCharacterData->PresetData(Preset::Pve).UnequipEquipment(*equipment);
}

void AutoEquipEquipmentCmd::Inject(Engine::Injector& inject) {
  inject(parameter);
  inject(onAutoEquipEquipmentSignal);
}

void AutoEquipEquipmentCmd::Execute() {
  // The parameter knows the items and the hero; listeners are told only when it has finished.
  parameter->Equip();
  onAutoEquipEquipmentSignal->Dispatch();
}
