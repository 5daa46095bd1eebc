/*
 * Fills in the equipment side of the scrolling inventory: its cells, its slot counter and its
 * buttons. The base class stores the items, has OnShowInventory write the counter and only then
 * sets up the rows, whose cells come from AttachComponent. The buttons change no data here; they
 * dispatch signals, which have to be injected before the first tap.
 */
#include "meta_screens/equipment/equipment_inventory_view.h"

#include "engine/scene/field_list.h"
#include "game_data/equipment/auto_equip_equipment_parameter.h"
#include "game_data/equipment/collect_data_rules.h"
#include "game_data/equipment/equipment_comparison.h"
#include "interface/texts/localization_text.h"
#include "meta_screens/equipment/equipment_inventory_item_view.h"

AbsInventoryItemView& EquipmentRowLogic::AttachComponent(Engine::SceneObject& cell) const {
  return InventoryUtils::MapClassValue<EquipmentInventoryItemView>(cell);
}

void EquipmentInventoryView::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  inject(configManager);
  inject(showSellAllEquipmentSignal);
  inject(showAutoEquipEquipmentPopupSignal);
  inject(showTooltipPopupSignal);
}

void EquipmentInventoryView::Fields(Engine::FieldList& fields) {
  // Binds the scroll view, without which the base OnCreated has nothing to hang the rows in.
  AbsInventoryView::Fields(fields);
  fields.Part("lb_slotCount", lb_slotCount);
  fields.Part("btn_buy", btn_buy);
  fields.Part("btn_sell", btn_sell);
  fields.Part("btn_autoEquip", btn_autoEquip);
}

void EquipmentInventoryView::OnCreated() {
  AbsInventoryView::OnCreated();
  btn_autoEquip->click.Subscribe([this] { AutoEquip(); });
  btn_sell->click.Subscribe([this] { showSellAllEquipmentSignal->Dispatch(); });
  btn_buy->click.Subscribe([this] {
    showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
  });
}

void EquipmentInventoryView::OnShowInventory() {
  // The count is taken from the hero's whole inventory, not from the list given to Show, so
  // filtering that list leaves it unchanged. If 34 of 40 pieces pass the rule, the label starts
  // with "34/".
  const GetEquipmentWithoutUsed rule(*mainCharacterData);
  const auto all = mainCharacterData->InventoryData().GetAllEquipmentCollectDatas();
  const auto unworn = std::count_if(all.begin(), all.end(),
                                    [&](const auto& item) { return rule.IsSuitableConditions(*item); });
  lb_slotCount->text = fmt::format("{}/{}", unworn, EquipmentUtils::GetMaxSlotCount());
}

void EquipmentInventoryView::AutoEquip() const {
  // The list of stronger pieces is worked out at the tap, so it reflects what the hero wears then,
  // not what he wore when the list was opened.
  showAutoEquipEquipmentPopupSignal->Dispatch(std::make_shared<AbsAutoEquipEquipmentToCharacterParameter>(
      EquipmentUtils::GetListEquipmentStrongerThanCurrentEquippedEquipment(*mainCharacterData,
                                                                           *configManager),
      mainCharacterData, *configManager));
}
