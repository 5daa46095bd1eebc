/*
 * Lays out a scrolling list and serves its items row by row. Show stores the items, and the wrap
 * content is then set up with this view, from which GetRowData gives out one row at a time.
 */
#include "meta_screens/inventory/abs_inventory_view.h"

#include "engine/scene/field_list.h"
#include "engine/ui/add_child.h"

void AbsInventoryView::Fields(Engine::FieldList& fields) { fields.Part("scrollView", scrollView); }

void AbsInventoryView::OnCreated() {
  View::OnCreated();
  Engine::SceneObject& content = Engine::AddChild(scrollView->Object(), "WrapContent");
  content.transform.SetLocalScale({Scale(), Scale(), 1});
  wraptContent = content.Add<InventoryWrapContent>();
  wraptContent->itemSize = static_cast<float>(GetRowLogic().GetItemHeight());
}

void AbsInventoryView::Show(Items collectData) {
  Object().SetActive(true);
  collectdata = std::move(collectData);
  // The items are stored by now, and the rows are set up only after the scroll position is reset.
  OnShowInventory();
  ResetScrollView();
  wraptContent->Setup(*this);
}

void AbsInventoryView::ResetScrollView() {
  scrollView->ResetPosition();
  const Engine::Rect window = scrollView->LocalRect();
  wraptContent->Object().transform.SetLocalPosition(
      {window.x + static_cast<float>(LeftAnchorAbsolute()),
       window.y + window.height + static_cast<float>(TopAnchorAbsolute()), 0});
}

std::span<const std::shared_ptr<ICollectData>> AbsInventoryView::GetRowData(int rowIndex) const {
  const int columns = GetRowLogic().GetNumChildOfRow();
  const int count = static_cast<int>(collectdata.size());
  // With 10 items in 4 columns, row 2 starts at item 8 and holds 2, while row 3 would start at 12
  // and is empty. The span points into collectdata, so it must not be kept past the next Show.
  if (rowIndex < 0 || rowIndex * columns >= count) return {};
  const int first = rowIndex * columns;
  return std::span(collectdata)
      .subspan(static_cast<std::size_t>(first), static_cast<std::size_t>(std::min(columns, count - first)));
}
