/*
 * Declares the inventory cell for a piece of equipment. The inherited Show hides the cell for a
 * null item and otherwise passes the item to OnShow, so one set of widgets serves one item after
 * another. Those widgets are collected once, when the cell is made.
 */
#pragma once

#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "meta_screens/inventory/abs_inventory_item_view.h"
#include "meta_screens/item_cards/show_equipment_compare_popup_signal.h"

// An item that the hero could wear. A tap shows more of it.
class EquipmentInventoryItemView final : public AbsInventoryItemView {
 public:
  void Inject(Engine::Injector& inject) override;

  // MapWidgets calls DestroyRest and then destroys the cache itself between this and
  // OnFinishMapValue, so every widget the cell needs has to be taken here, and no reference to the
  // cache may be kept.
  void MapValue(ItemCacheObj& cell) override;
  void OnFinishMapValue() override;

 private:
  void OnShow(const std::shared_ptr<ICollectData>& item) override;
  void ShowLook(const EquipmentConfigId& item);
  void OnClickEquipment() const;

  std::shared_ptr<ShowEquipmentComparePopupSignal> showEquipmentComparePopupSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;

  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_enhance;
  Engine::Ref<Engine::Label> lb_grade;
  Engine::Ref<Engine::Sprite> sp_icon;
  Engine::Ref<Engine::Sprite> sp_bgName;
  Engine::Ref<Engine::Sprite> sp_bg;
  Engine::Ref<Engine::Sprite> sp_boder;
  Engine::Ref<Engine::Sprite> sp_arrow;  // on what is better than the worn item

  std::shared_ptr<EquipmentCollectData> equipmentCollectData;
};
