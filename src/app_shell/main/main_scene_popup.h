/*
 * Declares the main menu, the signal that asks for it and the command that opens it. The command
 * also holds the signal for the background, so whoever wants the menu need not care what stands
 * behind it.
 */
#pragma once

#include "engine/ui/controls/button.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "interface/scenes/ui_context.h"
#include "meta_screens/equipment/show_character_equipment_popup_signal.h"
#include "meta_screens/world_map/show_world_map_popup_signal.h"

// Only a shared_ptr to it is held here, for which a declaration is enough; the .cpp includes the
// definition.
class PopupNotifyManager;

class ShowMainScenePopupSignal : public Engine::Signal<> {};

// The main menu.
class MainScenePopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "MainScenePopup";

  // The menu opts out of going back, while the popups of the settings opt in.
  bool EnableBack() const override { return false; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override;
  void ShowWorldMap() const;
  // Not const, unlike ShowWorldMap, since it hides the menu too.
  void ShowEquipment();

  std::shared_ptr<ShowWorldMapPopupSignal> showWorldMapPopupSignal;
  std::shared_ptr<ShowCharacterEquipmentPopupSignal> showCharacterEquipmentPopupSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  // Not used by the menu itself, but handed on to the world map with the request to show it.
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
  std::shared_ptr<PopupNotifyManager> popupNotifyManager;

  Engine::Ref<Engine::Button> btn_adventure;
  Engine::Ref<Engine::Button> btn_equipment;
  Engine::Ref<Engine::Button> btn_challenge;
};

class ShowMainScenePopupCmd final : public ShowPopupCmd<MainScenePopup> {
 public:
  ShowMainScenePopupCmd();

  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // Dispatched with UIContext::Main before the popup is opened.
  std::shared_ptr<ShowMainBackgroundViewSignal> showMainBackgroundViewSignal;
};
