#include "meta_screens/inventory/inventory_wrap_content.h"

#include "engine/ui/add_child.h"
#include "meta_screens/inventory/abs_inventory_view.h"

void InventoryWrapContent::Setup(AbsInventoryView& view) {
  inventoryView = view;
  if (Object().ChildCount() == 0) MakeRows();
  for (std::size_t i = 0; i < Object().ChildCount(); ++i) {
    Engine::SceneObject& row = Object().Child(i);
    const int index = static_cast<int>(i);
    row.transform.SetLocalPosition({0, -itemSize * static_cast<float>(i), 0});
    row.Require<InventoryRowView>().Show(view.GetRowData(index), index);
  }
  Restart();
}

void InventoryWrapContent::MakeRows() {
  constexpr int SPARE_ROWS = 3;
  const float visible = std::ceil(Object().FindInParents<Engine::ScrollView>()->size.y / itemSize);
  for (int i = 0; i < static_cast<int>(visible) + SPARE_ROWS; ++i) {
    Engine::SceneObject& row = Engine::AddChild(Object(), "Row" + std::to_string(i));
    row.SetActive(false);
    row.Add<InventoryRowView>().Init(inventoryView->GetRowLogic());
  }
}

// The rows are used in turns, so what a row shows next is as far away as there are rows. Its neighbours can't
// tell: while the player scrolls fast, several rows move at once.
int InventoryWrapContent::IndexAfterMove(std::size_t row, bool toTop) const {
  const int way = static_cast<int>(Rows().size());
  return Rows()[row]->Require<InventoryRowView>().RowIndex() + (toTop ? -way : way);
}

bool InventoryWrapContent::MayMove(std::size_t row, bool toTop) {
  return !inventoryView->GetRowData(IndexAfterMove(row, toTop)).empty();
}

void InventoryWrapContent::OnMoved(std::size_t row, bool toTop) {
  const int index = IndexAfterMove(row, toTop);
  Rows()[row]->Require<InventoryRowView>().Show(inventoryView->GetRowData(index), index);
}
