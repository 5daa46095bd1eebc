/*
 * Runs the world map screen: it shows one map, lets the player page through the others and opens
 * the equipment screen. Opening, paging and reshowing all go through UpdateData, which draws the
 * region and remembers map and difficulty for the next step. The mediator passes the reshow and
 * hide signals on to the popup.
 */
#include "meta_screens/world_map/worldmap_popup.h"

#include "engine/scene/field_list.h"
#include "game_data/progress/world_map_utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"
#include "meta_screens/hero_display/user_resources_view.h"
#include "meta_screens/notices/popup_notify_manager.h"

void WorldmapPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(popupNotifyManager);
  inject(showCharacterEquipmentPopupSignal);
}

void WorldmapPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_left", btn_left);
  fields.Part("btn_right", btn_right);
  fields.Part("btn_equipment", btn_equipment);
  fields.Part("RegionView", RegionView);
}

void WorldmapPopup::OnCreated() {
  AbsPopup::OnCreated();
  UserResourcesView& resources = PrefabUtils::InstantiateUserResourcesView(Object());
  resources.onBack.Subscribe([this] { BackPopup(); });
  resources.EnableBackContainer();
  resources.SetTextBack(LocalizationText::BTN_ADVENTURE());

  // No range check is needed here, because UpdateData hides the arrow that would lead past the
  // end.
  btn_left->click.Subscribe([this] { UpdateData(currentMapId - 1, curDifficulty); });
  btn_right->click.Subscribe([this] { UpdateData(currentMapId + 1, curDifficulty); });
  btn_equipment->click.Subscribe([this] { OpenEquipment(); });
}

void WorldmapPopup::OnShowPopup(const std::shared_ptr<ShowWorldmapShowPopupParameter>& parameter) {
  UpdateData(parameter->GetNodeTarget().MapId(), parameter->Difficulty());
  // Asked after the map is drawn, so that a due popup comes up over a finished screen. Nothing has
  // to follow, so the default empty action is used.
  popupNotifyManager->Check(UIContext::WorldMap);
}

void WorldmapPopup::ReShow() {
  Object().SetActive(true);
  // Drawing again makes the nodes read their status anew, so progress made in the meantime
  // appears. No popups are checked on this path.
  UpdateData(currentMapId, curDifficulty);
}

void WorldmapPopup::UpdateData(int mapId, Difficulty difficulty) {
  constexpr int LAST_MAP = 5;
  RegionView->Show(mapId, difficulty);
  currentMapId = mapId;
  curDifficulty = difficulty;
  btn_left->Object().SetActive(mapId > WorldMapUtils::MAP_START);
  // On map 4 the right arrow is still there and leads to 5, where it disappears.
  btn_right->Object().SetActive(mapId < LAST_MAP);
}

void WorldmapPopup::OpenEquipment() {
  Hide();
  showCharacterEquipmentPopupSignal->Dispatch();
}

void WorldMapPopupMediator::Inject(Engine::Injector& inject) {
  inject(reShowWorldMapPopupSignal);
  inject(hideWorldMapPopupSignal);
}

void WorldMapPopupMediator::OnRegister() {
  Listen(reShowWorldMapPopupSignal, [this] { view->ReShow(); });
  Listen(hideWorldMapPopupSignal, [this] { view->Hide(); });
}

ShowWorldmapPopupCmd::ShowWorldmapPopupCmd() : ShowPopupCmd(AssetPaths::WORLDMAP_POPUP) {}
