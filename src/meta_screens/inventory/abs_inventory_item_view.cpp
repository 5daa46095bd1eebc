/*
 * Shows an item in a reusable cell, picks the overlay drawn over it, and equips a new cell with
 * its widgets.
 */
#include "meta_screens/inventory/abs_inventory_item_view.h"

void AbsInventoryItemView::Show(const std::shared_ptr<ICollectData>& item) {
  if (item == nullptr) return Hide();
  Object().SetActive(true);
  OnShow(item);
  ShowOverlay();
}

void AbsInventoryItemView::ShowOverlay() {
  // The cell is reused, so the previous item's overlays are switched off before the list that
  // holds them is replaced.
  for (const auto& overlay : overLayConfig) overlay->SetOn(false);
  overLayConfig = Overlay();
  IOverlay* highest = nullptr;
  for (const auto& overlay : overLayConfig) {
    overlay->SetOn(false);
    if (!overlay->IsEnable()) continue;
    // On a tie the later one wins: with enabled priorities 1, 3 and 3, the third is on.
    if (highest == nullptr || overlay->Priority() >= highest->Priority()) highest = overlay.get();
  }
  if (highest != nullptr) highest->SetOn(true);
}

void InventoryUtils::MapWidgets(Engine::SceneObject& cell, AbsInventoryItemView& view) {
  ItemCacheObj* const widgets = cell.Find<ItemCacheObj>();
  // Without a cache neither MapValue nor OnFinishMapValue is called.
  if (widgets == nullptr) return;
  view.MapValue(*widgets);
  widgets->DestroyRest();
  Engine::Destroy(*widgets);
  view.OnFinishMapValue();
}
