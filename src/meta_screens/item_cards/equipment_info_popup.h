/*
 * Declares what it takes to show one item's card in a popup: a signal whose parameter carries the
 * item and its hero, a command for the popup's prefab, and the popup, which hands both on to the
 * card. The card's close button and the mask close it.
 */
#pragma once

#include "engine/context/signal.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "meta_screens/item_cards/equipment_info_container.h"

class ShowEquipmentInfoPopupParameter final : public AbsShowPopupParameter {
 public:
  ShowEquipmentInfoPopupParameter(std::shared_ptr<::EquipmentCollectData> item,
                                  std::shared_ptr<::MainCharacterData> hero)
      : EquipmentCollectData(std::move(item)), MainCharacterData(std::move(hero)) {}

  // Named like its type, which therefore needs the leading :: throughout the class.
  std::shared_ptr<::EquipmentCollectData> EquipmentCollectData;
  std::shared_ptr<::MainCharacterData> MainCharacterData;
};

class ShowEquipmentInfoPopupSignal : public Engine::Signal<ShowEquipmentInfoPopupParameter> {};

// The card of one item, for developers.
class EquipmentInfoPopup final : public PopupWith<ShowEquipmentInfoPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "Equipment.EquipmentInfoPopup";

  ::EquipmentInfoContainer& EquipmentInfoContainer() const { return *equipmentInfoContainer; }

  // Unlike the popup that compares two items, this one doesn't take part in going back.
  bool EnableBack() const override { return false; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowEquipmentInfoPopupParameter>& parameter) override;

  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::SceneObject> container_info;
  // Set in OnCreated; the getter dereferences it, so it may be called only after that.
  Engine::Ref<::EquipmentInfoContainer> equipmentInfoContainer;
};

class ShowEquipmentInfoPopupCmd final : public ShowPopupCmd<EquipmentInfoPopup> {
 public:
  ShowEquipmentInfoPopupCmd();
};
