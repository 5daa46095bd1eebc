/*
 * Hands a list of rewards to the current hero, saves, and tells the player and the listeners.
 * Grant deals with one reward and returns what was really given, and that list goes on to Notify
 * and to rewardGenerated. The finish callback runs at once without a popup, otherwise when the
 * popup calls it.
 */
#include "game_data/rewards/add_reward_from_item_info_cmd.h"

#include "game_data/config/config_manager.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "game_data/profile/save_and_load_controller.h"
#include "game_data/rewards/currency_signals.h"
#include "game_data/rewards/show_multi_reward_receive_signal.h"

void AddRewardFromItemInfoCmd::Inject(Engine::Injector& inject) {
  inject(parameter);
  inject(saveAndLoadController);
  inject(showMultiRewardReceiveSignal);
  inject(mainCharacterData);
  inject(addBloodSignal);
  inject(addSoulSignal);
  inject(configManager);
}

void AddRewardFromItemInfoCmd::Execute() {
  std::vector<ItemInfo> granted;
  for (const ItemInfo& reward : parameter->ItemInfos) {
    if (auto given = Grant(reward)) granted.push_back(*std::move(given));
  }
  // Saved before the popup appears, so that the rewards don't depend on the player closing it.
  saveAndLoadController->Save();
  // Without a popup, finish has already run when rewardGenerated is raised.
  Notify(granted);
  parameter->rewardGenerated.Raise(granted);
}

std::optional<ItemInfo> AddRewardFromItemInfoCmd::Grant(const ItemInfo& reward) const {
  switch (reward.itemType) {
    case ItemType::Equipment:
      // An equipment reward must carry its configuration: value() throws without it, and the
      // rewards before it have then been given but not yet saved.
      mainCharacterData->InventoryData().AddEquipment(reward.equipmentConfigId.value());
      return reward;
    case ItemType::Blood:
      addBloodSignal->Dispatch(reward.value, parameter->rewardReason);
      return reward;
    case ItemType::Soul:
      addSoulSignal->Dispatch(reward.value, parameter->rewardReason);
      return reward;
    case ItemType::RandomEquipment: {
      // A copy, so that the parameter's list stays as it was. For this type the value is the id to
      // roll from, and the copy gets the item that came out, which is what the popup and the
      // listeners have to know.
      ItemInfo drawn = reward;
      drawn.equipmentConfigId =
          DefaultGenerateEquipmentLogic().GenerateEquipment(reward.value, *configManager);
      mainCharacterData->InventoryData().AddEquipment(*drawn.equipmentConfigId);
      return drawn;
    }
    case ItemType::Undefinied:
      // Nothing is given, and the reward is left out of the granted list.
      break;
  }
  return std::nullopt;
}

void AddRewardFromItemInfoCmd::Notify(const std::vector<ItemInfo>& granted) const {
  // By value: the popup is closed long after the command has gone.
  const auto end = [controller = saveAndLoadController, finish = parameter->finish] {
    // Saves once more before finish goes on, which takes in whatever changed while the popup was
    // open.
    controller->Save();
    finish();
  };
  if (!parameter->showPopup) return end();

  std::vector<ItemInfo> shown;
  for (const ItemInfo& reward : granted) {
    const auto& item = reward.equipmentConfigId;
    // Equipment is shown by the item itself, so a random one appears as what was rolled. Only the
    // popup gets this form; the listeners get the granted list.
    shown.push_back(item ? MiscExtension::ToItemInfo(*item) : reward);
  }
  showMultiRewardReceiveSignal->Dispatch(shown, end);
}
