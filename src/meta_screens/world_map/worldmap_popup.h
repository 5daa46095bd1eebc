/*
 * Declares the world map popup with its mediator, its command and the two signals that act on a
 * popup already created. The first opening brings a parameter that names the target node; a reshow
 * brings none and relies on the map and difficulty held in the popup.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/controls/button.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "meta_screens/equipment/show_character_equipment_popup_signal.h"
#include "meta_screens/world_map/show_world_map_popup_signal.h"
#include "meta_screens/world_map/worldmap_region_view.h"

class PopupNotifyManager;

// Shows the map as it was left.
class ReShowWorldMapPopupSignal : public Engine::Signal<> {};
class HideWorldMapPopupSignal : public Engine::Signal<> {};

// The screen from which the player enters a dungeon. It shows one map at a time.
class WorldmapPopup final : public PopupWith<ShowWorldmapShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "WorldMap.WorldmapPopup";

  // Meant for use after a first show, since before that the map id is still 0.
  void ReShow();

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowWorldmapShowPopupParameter>& parameter) override;
  // The only place that changes the two fields below, which keeps them in step with the region and
  // arrows on screen.
  void UpdateData(int mapId, Difficulty difficulty);
  void OpenEquipment();

  std::shared_ptr<ShowCharacterEquipmentPopupSignal> showCharacterEquipmentPopupSignal;

  std::shared_ptr<PopupNotifyManager> popupNotifyManager;

  Engine::Ref<Engine::Button> btn_left;
  Engine::Ref<Engine::Button> btn_right;
  Engine::Ref<Engine::Button> btn_equipment;
  Engine::Ref<WorldmapRegionView> RegionView;

  int currentMapId = 0;
  Difficulty curDifficulty = Difficulty::Normal;
};

// Listens from registration on and forwards both signals to the view, so senders need no pointer
// to the popup.
class WorldMapPopupMediator final : public Engine::Mediator<WorldmapPopup> {
 public:
  void Inject(Engine::Injector& inject) override;
  void OnRegister() override;

 private:
  std::shared_ptr<ReShowWorldMapPopupSignal> reShowWorldMapPopupSignal;
  std::shared_ptr<HideWorldMapPopupSignal> hideWorldMapPopupSignal;
};

class ShowWorldmapPopupCmd final : public ShowPopupCmd<WorldmapPopup> {
 public:
  ShowWorldmapPopupCmd();
};
