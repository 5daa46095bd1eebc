/*
 * Runs the equipment screen: the hero's view on one side of the data, a tabbed list of his items
 * on the other, and a stats panel that can be opened over them. Showing the popup hides the stats,
 * refreshes the hero and shows the tabs; choosing a tab filters the inventory and records its
 * category. The mediator turns signals about changed equipment into a refresh and a clicked slot
 * into a tab choice. The command sets the background and then shows the popup.
 */
#include "meta_screens/equipment/character_equipment_popup.h"

#include "engine/scene/field_list.h"
#include "game_data/equipment/collect_data_rules.h"
#include "interface/texts/localization_text.h"
#include "meta_screens/hero_display/user_resources_view.h"

void CharacterEquipmentPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(mainCharacterData);
  inject(configManager);
  inject(showTooltipPopupSignal);
}

void CharacterEquipmentPopup::Fields(Engine::FieldList& fields) {
  fields.Part("CharacterEquipmentView", CharacterEquipmentView);
  fields.Part("btn_detail", btn_detail);
  fields.Part("InventoryView", InventoryView);
  fields.Part("tabContainer", tabContainer);
  fields.Part("CharacterStatDetail", CharacterStatDetail);
}

void CharacterEquipmentPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_detail->click.Subscribe([this] { CharacterStatDetail->Show(mainCharacterData); });

  UserResourcesView& resources = PrefabUtils::InstantiateUserResourcesView(Object());
  // This button leaves the popup at once, while ExecuteBack closes an open stats panel first.
  resources.onBack.Subscribe([this] { BackPopup(); });
  resources.EnableBackContainer();
  resources.SetTextBack(LocalizationText::BTN_INVENTORY());

  const auto select = [this](EquipmentCategory category) { OnSelectTab(category); };
  // Leaves shownCategory and the list untouched, so after choosing Costume the player still sees
  // the items of the tab before.
  const auto comingSoon = [this](EquipmentCategory) {
    showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
  };
  tabController = std::make_unique<CharacterEquipmentTabController>(
      *tabContainer, std::vector<TabInitInfo<EquipmentCategory>>{{EquipmentCategory::Weapon, select},
                                                                 {EquipmentCategory::Armor, select},
                                                                 {EquipmentCategory::Accessory, select},
                                                                 {EquipmentCategory::Costume, comingSoon}});
}

void CharacterEquipmentPopup::OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) {
  // The panel may still be open from the last visit.
  CharacterStatDetail->Hide();
  UpdateData();
}

void CharacterEquipmentPopup::ExecuteBack() {
  // With the stats open, the first back only hides them and the second leaves the popup.
  if (CharacterStatDetail->Object().IsActive()) return CharacterStatDetail->Hide();
  BackPopup();
}

void CharacterEquipmentPopup::UpdateData() {
  CharacterEquipmentView->Show(mainCharacterData);
  tabController->Show();
}

// For example, with Armor listed and Costume then chosen, CurSelect is Costume but shownCategory
// is still Armor. Costume's callback only shows a tooltip, so the Armor list is rebuilt directly.
void CharacterEquipmentPopup::OnEquipmentChanged() {
  if (!Object().IsActive()) return;  // it looks when it is shown
  UpdateData();
  // The list of the tab before is still there, and must not offer what is gone.
  if (tabController->CurSelect() == EquipmentCategory::Costume) OnSelectTab(shownCategory);
}

// Several slots can share a category, so the slot is mapped to its category before the tab is
// selected.
void CharacterEquipmentPopup::ClickSlot(EquipmentType slot) {
  tabController->SelectTab(EnumExtension::ToEquipmentCategory(slot));
}

void CharacterEquipmentPopup::OnSelectTab(EquipmentCategory category) {
  // Kept because the selected tab alone does not tell what is listed once Costume is chosen.
  shownCategory = category;
  // The comparer gives the order and the rule picks the items of this category.
  InventoryView->Show(mainCharacterData->InventoryData().GetListEquipment(
      EquipmentCollectDataComparer(*configManager),
      GetEquipmentByCategoryRule(category, *mainCharacterData)));
}

void CharacterEquipmentPopupMediator::Inject(Engine::Injector& inject) {
  inject(onEquipEquipmentSignal);
  inject(onUnequipEquipmentSignal);
  inject(onEnhanceEquipmentSignal);
  inject(onSellEquipmentSignal);
  inject(onAutoEquipEquipmentSignal);
  inject(onSellAllEquipmentSuccessSignal);
  inject(clickEquipmentSlotSignal);
}

void CharacterEquipmentPopupMediator::OnRegister() {
  // Takes any arguments and ignores them, so one handler fits signals with different contents; the
  // popup reads the current data again anyway.
  const auto refresh = [this](const auto&...) { view->OnEquipmentChanged(); };
  Listen(onEquipEquipmentSignal, refresh);
  Listen(onUnequipEquipmentSignal, refresh);
  Listen(onEnhanceEquipmentSignal, refresh);
  Listen(onSellEquipmentSignal, refresh);
  Listen(onAutoEquipEquipmentSignal, refresh);
  Listen(onSellAllEquipmentSuccessSignal, refresh);
  Listen(clickEquipmentSlotSignal, [this](EquipmentType slot) { view->ClickSlot(slot); });
}

ShowCharacterEquipmentPopupCmd::ShowCharacterEquipmentPopupCmd()
    : ShowPopupCmd(AssetPaths::CHARACTER_EQUIPMENT_POPUP) {}

void ShowCharacterEquipmentPopupCmd::Inject(Engine::Injector& inject) {
  ShowPopupCmd::Inject(inject);
  inject(showMainBackgroundViewSignal);
}

void ShowCharacterEquipmentPopupCmd::Execute() {
  // Sent before the popup is shown, so the request for the inventory background goes out first.
  showMainBackgroundViewSignal->Dispatch(UIContext::Inventory);
  ShowPopupCmd::Execute();
}
