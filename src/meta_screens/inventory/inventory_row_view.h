#pragma once

#include <span>

#include "meta_screens/inventory/abs_inventory_item_view.h"

// What the rows of an inventory are like.
class AbsRowLogic {
 public:
  virtual ~AbsRowLogic() = default;

  virtual int GetItemHeight() const { return 146; }  // from one row to the next
  virtual int GetNumChildOfRow() const { return 5; }
  virtual float GetPaddingX() const { return 4.5f; }  // between the cells

  // Makes a cell out of a copy of the common layout.
  virtual AbsInventoryItemView& AttachComponent(Engine::SceneObject& cell) const = 0;
};

// A row of cells, used for one row of the items after another.
class InventoryRowView final : public Engine::Component {
 public:
  void Init(const AbsRowLogic& absRowLogic);

  // Hides itself when there are none.
  void Show(std::span<const std::shared_ptr<ICollectData>> items, int index);
  int RowIndex() const { return rowIndex; }  // among the rows of all items

 private:
  std::vector<Engine::Ref<AbsInventoryItemView>> itemViews;
  int rowIndex = 0;
};
