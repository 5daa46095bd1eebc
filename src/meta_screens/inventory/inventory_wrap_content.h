#pragma once

#include "engine/ui/layout/wrap_content.h"

class AbsInventoryView;

// Shows any number of rows with as many as the window has room for, and a few more.
class InventoryWrapContent final : public Engine::WrapContent {
 public:
  // Shows the view's items from their first row on.
  void Setup(AbsInventoryView& view);

 private:
  void MakeRows();
  int IndexAfterMove(std::size_t row, bool toTop) const;
  bool MayMove(std::size_t row, bool toTop) override;
  void OnMoved(std::size_t row, bool toTop) override;

  Engine::Ref<AbsInventoryView> inventoryView;
};
