/*
 * Makes the cells of a row once, in Init, and from then on Show only changes the items in them.
 */
#include "meta_screens/inventory/inventory_row_view.h"

#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"

void InventoryRowView::Init(const AbsRowLogic& absRowLogic) {
  float left = 0;
  for (int i = 0; i < absRowLogic.GetNumChildOfRow(); ++i) {
    Engine::SceneObject& cell = PrefabUtils::InstantiatePrefab(Object(), AssetPaths::BASE_INVENTORY_ITEM);
    itemViews.emplace_back(absRowLogic.AttachComponent(cell));
    const glm::vec2 size = cell.Require<Engine::Widget>().size;
    // Half a size to the right and down: with cells 100 wide and a padding of 4.5, x is 50, then
    // 154.5.
    cell.transform.SetLocalPosition({left + size.x / 2, -size.y / 2, 0});
    left += size.x + absRowLogic.GetPaddingX();
  }
}

void InventoryRowView::Show(std::span<const std::shared_ptr<ICollectData>> items, int index) {
  Object().SetActive(!items.empty());
  if (items.empty()) return;
  rowIndex = index;
  // With 3 items in a row of 5 cells, the last two cells get null, so nothing of the former row
  // stays.
  for (std::size_t i = 0; i < itemViews.size(); ++i)
    itemViews[i]->Show(i < items.size() ? items[i] : nullptr);
}
