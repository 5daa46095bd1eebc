/*
 * Declares the equipment inventory and the row logic that goes with it. The base class does the
 * scrolling and splits the items into rows; through GetRowLogic it learns the row height and the
 * number of cells in a row.
 */
#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "meta_screens/inventory/abs_inventory_view.h"
#include "meta_screens/many_items/many_items_signals.h"

class EquipmentRowLogic final : public AbsRowLogic {
 public:
  // Adds a new view component on each call, so it is meant to run once for each cell object.
  AbsInventoryItemView& AttachComponent(Engine::SceneObject& cell) const override;
};

// Items that the hero doesn't wear, and what can be done with many at once.
class EquipmentInventoryView final : public AbsInventoryView {
 public:
  static constexpr std::string_view TypeName = "Equipment.EquipmentInventoryView";

  // The base OnCreated already reads the item height through this, so it has to work before any
  // item is shown.
  const AbsRowLogic& GetRowLogic() const override { return logic; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowInventory() override;
  void AutoEquip() const;

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<ShowSellAllEquipmentSignal> showSellAllEquipmentSignal;
  std::shared_ptr<ShowAutoEquipEquipmentPopupSignal> showAutoEquipEquipmentPopupSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;

  Engine::Ref<Engine::Label> lb_slotCount;
  Engine::Ref<Engine::Button> btn_buy;
  Engine::Ref<Engine::Button> btn_sell;
  Engine::Ref<Engine::Button> btn_autoEquip;

  // GetRowLogic hands out a reference to this member, so it lives as long as the view does.
  EquipmentRowLogic logic;
};
