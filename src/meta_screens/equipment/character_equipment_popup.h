/*
 * Splits the equipment screen into three classes. ShowCharacterEquipmentPopupCmd opens it,
 * CharacterEquipmentPopup owns the tabs and passes the hero's data to its child views, and
 * CharacterEquipmentPopupMediator listens to signals so that the popup need not know who sends
 * them. Data flows from the injected MainCharacterData into the views; changes come back only as
 * signals, after which the popup reads the data again.
 */
#pragma once

#include "game_data/equipment/equipment_signals.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/scenes/ui_context.h"
#include "meta_screens/equipment/character_equipment_tabs.h"
#include "meta_screens/equipment/character_equipment_view.h"
#include "meta_screens/equipment/equipment_inventory_view.h"
#include "meta_screens/hero_display/character_stat_detail.h"

// The screen on which the player dresses the hero.
class CharacterEquipmentPopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterEquipmentPopup";

  // Selects the tab that holds items for this slot; it does not equip anything.
  void ClickSlot(EquipmentType slot);
  // The hero's items or what he wears have changed.
  void OnEquipmentChanged();

  bool EnableBack() const override { return true; }
  void ExecuteBack() override;  // first away from the hero's stats

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  // Runs on showing, after OnCreated has built tabController, which UpdateData needs.
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>& parameter) override;
  void UpdateData();
  void OnSelectTab(EquipmentCategory category);

  // The same hero is handed to the view, the stats panel and the item filter, so they work from
  // one set of data.
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;

  Engine::Ref<Engine::SceneObject> tabContainer;
  // The member has the name of its type, so the type needs the leading ::, or the name would
  // change its meaning within the class.
  Engine::Ref<::CharacterEquipmentView> CharacterEquipmentView;
  Engine::Ref<EquipmentInventoryView> InventoryView;
  Engine::Ref<Engine::Button> btn_detail;
  Engine::Ref<::CharacterStatDetail> CharacterStatDetail;

  // Null until OnCreated, since the tabs need the container that Fields supplies.
  std::unique_ptr<CharacterEquipmentTabController> tabController;
  EquipmentCategory shownCategory{};  // of the list; costumes have none yet
};

class CharacterEquipmentPopupMediator final : public Engine::Mediator<CharacterEquipmentPopup> {
 public:
  void Inject(Engine::Injector& inject) override;
  void OnRegister() override;

 private:
  // The six signals from here on all lead to the same refresh; only clickEquipmentSlotSignal is
  // handled differently.
  std::shared_ptr<OnEquipEquipmentSignal> onEquipEquipmentSignal;
  std::shared_ptr<OnUnequipEquipmentSignal> onUnequipEquipmentSignal;
  std::shared_ptr<OnEnhanceEquipmentSignal> onEnhanceEquipmentSignal;
  std::shared_ptr<OnSellEquipmentSignal> onSellEquipmentSignal;
  std::shared_ptr<OnAutoEquipEquipmentSignal> onAutoEquipEquipmentSignal;
  std::shared_ptr<OnSellAllEquipmentSuccessSignal> onSellAllEquipmentSuccessSignal;
  std::shared_ptr<ClickEquipmentSlotSignal> clickEquipmentSlotSignal;
};

class ShowCharacterEquipmentPopupCmd final : public ShowPopupCmd<CharacterEquipmentPopup> {
 public:
  ShowCharacterEquipmentPopupCmd();

  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<ShowMainBackgroundViewSignal> showMainBackgroundViewSignal;
};
