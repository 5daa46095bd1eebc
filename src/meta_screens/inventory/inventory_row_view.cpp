#include "meta_screens/inventory/inventory_row_view.h"

#include "engine/ui/layout/table.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"

void InventoryRowView::Init(const AbsRowLogic& absRowLogic) {
  auto& table = Object().Add<Engine::Table>();
  table.columns = absRowLogic.GetNumChildOfRow();
  table.gap.x = absRowLogic.GetPaddingX();
  table.pivot = {0, 1};
  for (int i = 0; i < table.columns; ++i) {
    Engine::SceneObject& cell = PrefabUtils::InstantiatePrefab(Object(), AssetPaths::BASE_INVENTORY_ITEM);
    itemViews.emplace_back(absRowLogic.AttachComponent(cell));
  }
  table.Reposition();
}

void InventoryRowView::Show(std::span<const std::shared_ptr<ICollectData>> items, int index) {
  Object().SetActive(!items.empty());
  if (items.empty()) return;
  rowIndex = index;
  for (std::size_t i = 0; i < itemViews.size(); ++i)
    itemViews[i]->Show(i < items.size() ? items[i] : nullptr);
}
