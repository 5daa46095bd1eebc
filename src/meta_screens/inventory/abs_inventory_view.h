#pragma once

#include "engine/ui/controls/scroll_view.h"
#include "meta_screens/inventory/inventory_row_view.h"
#include "meta_screens/inventory/inventory_wrap_content.h"

// A list of things that a hero owns, in rows of cells that the player scrolls through. How many things there
// are makes no difference to what it costs.
class AbsInventoryView : public Engine::View {
 public:
  using Items = std::vector<std::shared_ptr<ICollectData>>;

  // In the given order, from the start.
  void Show(Items collectData);

  // None where there is no such row.
  std::span<const std::shared_ptr<ICollectData>> GetRowData(int rowIndex) const;

  virtual const AbsRowLogic& GetRowLogic() const = 0;

  // Whoever overrides one of these calls it first.
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 protected:
  virtual void OnShowInventory() = 0;  // before the rows are filled

  // Where the rows hang in the window, from its upper left corner.
  virtual int LeftAnchorAbsolute() const { return 9; }
  virtual int TopAnchorAbsolute() const { return 0; }
  virtual float Scale() const { return 0.96f; }

 private:
  void ResetScrollView();

  Engine::Ref<Engine::ScrollView> scrollView;
  Engine::Ref<InventoryWrapContent> wraptContent;
  Items collectdata;
};
