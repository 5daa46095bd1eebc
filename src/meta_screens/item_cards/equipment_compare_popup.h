#pragma once

#include "engine/context/mediator.h"
#include "game_data/equipment/equipment_signals.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "meta_screens/item_cards/equipment_info_container.h"
#include "meta_screens/item_cards/show_equipment_compare_popup_signal.h"

// The cards of two items side by side; the right one says what it has over the left one. That one leaves
// the inventory in sight, to choose from; the right one covers it whole.
class EquipmentComparePopup final : public PopupWith<EquipmentCompareParameter> {
 public:
  static constexpr std::string_view TypeName = "Equipment.EquipmentComparePopup";

  // What has been done with an item, maybe one of these.
  void OnEquipEquipment() { Hide(); }
  void OnUnequipEquipment() { RemoveLeft(); }
  void OnEnhanceEquipment() { UpdateData(); }
  void OnSellEquipment() { RemoveRight(); }

  bool EnableBack() const override { return true; }
  void ExecuteBack() override { Hide(); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnDisabled() override;

 private:
  void OnShowPopup(const std::shared_ptr<EquipmentCompareParameter>& parameter) override;
  void RemoveLeft();
  void RemoveRight();
  void UpdateData();  // without any item it hides

  std::shared_ptr<ConfigManager> configManager;
  EquipmentCompareParameter shown;

  Engine::Ref<Engine::SceneObject> leftContainer;
  Engine::Ref<Engine::SceneObject> rightContainer;
  Engine::Ref<EquipmentInfoContainer> leftInfo;
  Engine::Ref<EquipmentInfoContainer> rightInfo;
};

class EquipmentComparerPopupMediator final : public Engine::Mediator<EquipmentComparePopup> {
 public:
  void Inject(Engine::Injector& inject) override;
  void OnRegister() override;

 private:
  std::shared_ptr<OnEquipEquipmentSignal> onEquipEquipmentSignal;
  std::shared_ptr<OnUnequipEquipmentSignal> onUnequipEquipmentSignal;
  std::shared_ptr<OnEnhanceEquipmentSignal> onEnhanceEquipmentSignal;
  std::shared_ptr<OnSellEquipmentSignal> onSellEquipmentSignal;
  std::shared_ptr<OnAutoEquipEquipmentSignal> onAutoEquipEquipmentSignal;
  std::shared_ptr<OnSellAllEquipmentSuccessSignal> onSellAllEquipmentSuccessSignal;
};

class ShowEquipmentComparePopupCmd final : public ShowPopupCmd<EquipmentComparePopup> {
 public:
  ShowEquipmentComparePopupCmd();
};
