/*
 * Declares a popup that sets values before and after a change side by side, along with its
 * mediator and the command that opens it. What it shows comes in as an
 * AbsAutoEquipEquipmentParameter, and its labels stand in pairs, one for each side of the
 * comparison.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/equipment/auto_equip_equipment_parameter.h"
#include "game_data/equipment/equipment_signals.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

// Shows what the best items would make of the hero, and puts them on if the player agrees.
class AutoEquipEquipmentPopup final : public PopupWith<AbsAutoEquipEquipmentParameter> {
 public:
  static constexpr std::string_view TypeName = "AutoEquipEquipmentPopup";

  bool EnableBack() const override { return true; }
  // Goes to Hide and not to ClickAccept, so leaving by back doesn't count as agreeing.
  void ExecuteBack() override { Hide(); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<AbsAutoEquipEquipmentParameter>& shown) override;
  // Static, so it reaches neither the parameter nor the label members: the caller hands over both
  // labels of a pair together with both numbers.
  static void SetText(Engine::Label& labelBefore, Engine::Label& labelAfter, float before, float after);
  void ClickAccept();

  std::shared_ptr<AutoEquipEquipmentSignal> autoEquipEquipmentSignal;
  // Shared ownership, so a parameter held here lives on after the OnShowPopup call that brought
  // it.
  std::shared_ptr<AbsAutoEquipEquipmentParameter> parameter;

  Engine::Ref<Engine::Label> lb_attack_before;
  Engine::Ref<Engine::Label> lb_defense_before;
  Engine::Ref<Engine::Label> lb_hp_before;
  Engine::Ref<Engine::Label> lb_attack_after;
  Engine::Ref<Engine::Label> lb_defense_after;
  Engine::Ref<Engine::Label> lb_hp_after;
  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_ok;
  Engine::Ref<Engine::Button> btn_mask;
};

class AutoEquipEquipmentPopupMediator final : public Engine::Mediator<AutoEquipEquipmentPopup> {};

class ShowAutoEquipEquipmentPopupCmd final : public ShowPopupCmd<AutoEquipEquipmentPopup> {
 public:
  ShowAutoEquipEquipmentPopupCmd();
};
