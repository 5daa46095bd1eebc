/*
 * Runs the main menu. The command first asks for the background and then opens the popup, whose
 * buttons lead on by dispatching signals. Each time it is shown, the menu also lets the notify
 * manager check for the main context.
 */
#include "app_shell/main/main_scene_popup.h"

#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"
#include "meta_screens/hero_display/user_resources_view.h"
#include "meta_screens/notices/popup_notify_manager.h"

void MainScenePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(showWorldMapPopupSignal);
  inject(showCharacterEquipmentPopupSignal);
  inject(showTooltipPopupSignal);
  inject(injectionBinder);
  inject(popupNotifyManager);
}

void MainScenePopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_adventure", btn_adventure);
  fields.Part("btn_equipment", btn_equipment);
  fields.Part("btn_challenge", btn_challenge);
}

void MainScenePopup::OnCreated() {
  AbsPopup::OnCreated();
  // Done once, on creation, so showing the menu again doesn't add a second view.
  PrefabUtils::InstantiateUserResourcesView(Object());
  btn_adventure->click.Subscribe([this] { ShowWorldMap(); });
  btn_equipment->click.Subscribe([this] { ShowEquipment(); });
  btn_challenge->click.Subscribe([this] {
    showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
  });
}

void MainScenePopup::OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) {
  popupNotifyManager->Check(UIContext::Main);
}

void MainScenePopup::ShowWorldMap() const {
  // The world map is given the injection binder of this scene. The menu isn't hidden here, as it
  // is for the equipment.
  showWorldMapPopupSignal->Dispatch({ShowWorldMapType::HighestNode, false, injectionBinder});
}

void MainScenePopup::ShowEquipment() {
  // Hidden first, so that the menu doesn't stay open along with the equipment screen.
  Hide();
  showCharacterEquipmentPopupSignal->Dispatch();
}

ShowMainScenePopupCmd::ShowMainScenePopupCmd() : ShowPopupCmd(AssetPaths::MAIN_SCENE_POPUP) {}

void ShowMainScenePopupCmd::Inject(Engine::Injector& inject) {
  ShowPopupCmd::Inject(inject);
  inject(showMainBackgroundViewSignal);
}

void ShowMainScenePopupCmd::Execute() {
  showMainBackgroundViewSignal->Dispatch(UIContext::Main);
  ShowPopupCmd::Execute();
}
