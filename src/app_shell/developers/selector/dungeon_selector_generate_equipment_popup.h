/*
 * Declares the popup that rolls an item for a slot, with the parameter, signal and command that
 * bring it up. The parameter travels with the signal and carries the answer's way back: the popup
 * calls its OnGenerate with the id of the chosen item. The caller therefore needs to know nothing
 * of the popup itself.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/controls/drop_down.h"
#include "foundation/identifiers/character_id.h"
#include "game_data/equipment/equipment_config_id.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class ConfigManager;
class EquipmentView;

class ShowGenerateEquipmentPopupParameter final : public AbsShowPopupParameter {
 public:
  // The members bear the names of their types and hide them inside the class, so the types are
  // written with a leading :: here and below.
  ShowGenerateEquipmentPopupParameter(::EquipmentType slot, ::CharacterId character,
                                      std::function<void(const EquipmentConfigId&)> onGenerate)
      : EquipmentType(slot), CharacterId(std::move(character)), OnGenerate(std::move(onGenerate)) {}

  ::EquipmentType EquipmentType;
  ::CharacterId CharacterId;  // who would wear it
  // Called by Confirm, after the popup has been told to hide. It is called without a check, so an
  // empty function would throw std::bad_function_call.
  std::function<void(const EquipmentConfigId&)> OnGenerate;
};

class ShowGenerateEquipmentPopupSignal : public Engine::Signal<ShowGenerateEquipmentPopupParameter> {};

// Rolls items for a slot until the developer likes one.
class DungeonSelectorGenerateEquipmentPopup final : public PopupWith<ShowGenerateEquipmentPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "DungeonSelectorGenerateEquipmentPopup";

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowGenerateEquipmentPopupParameter>& parameter) override;
  void Generate();
  void Confirm();

  std::shared_ptr<ConfigManager> configManager;
  // Replaced on each showing. Generate and Confirm both read it, so neither may run before
  // OnShowPopup.
  std::shared_ptr<ShowGenerateEquipmentPopupParameter> popupParameter;
  // Overwritten by each Generate, so Confirm hands over the item that is on view and earlier rolls
  // are lost.
  EquipmentConfigId equipmentConfigId;  // rolled last

  Engine::Ref<Engine::DropDown> PopupList;  // of rarities
  Engine::Ref<Engine::SceneObject> container_equipment;
  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_ok;
  Engine::Ref<Engine::Button> btn_generate;
  Engine::Ref<EquipmentView> equipmentView;
};

class DungeonSelectorGenerateEquipmentPopupMediator final
    : public Engine::Mediator<DungeonSelectorGenerateEquipmentPopup> {};

class ShowGenerateEquipmentPopupCmd final : public ShowPopupCmd<DungeonSelectorGenerateEquipmentPopup> {
 public:
  ShowGenerateEquipmentPopupCmd();
};
