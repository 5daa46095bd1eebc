/*
 * Tests what a cell does with its overlays: when it is shown, it asks for them, switches on the
 * enabled one with the highest priority and switches off the rest. Mark records what it was told,
 * Cell hands out whatever marks the test put in, and Thing is a bare item to show.
 */
#include <gmock/gmock.h>

#include "interface/interface_scene_test.h"
#include "meta_screens/inventory/abs_inventory_item_view.h"

namespace {

using testing::ElementsAre;

struct Mark final : IOverlay {
  Mark(int rank, bool isWanted) : priority(rank), enabled(isWanted) {}
  void SetOn(bool on) override { isOn = on; }
  bool IsEnable() const override { return enabled; }
  int Priority() const override { return priority; }

  int priority;
  bool enabled;
  // Starts as on, so that being switched off is noticed.
  bool isOn = true;
};

struct Cell final : AbsInventoryItemView {
  void MapValue(ItemCacheObj&) override {}
  void OnFinishMapValue() override { isMapped = true; }
  void OnShow(const std::shared_ptr<ICollectData>&) override {}
  std::vector<std::shared_ptr<IOverlay>> Overlay() override { return {marks.begin(), marks.end()}; }

  bool isMapped = false;
  std::vector<std::shared_ptr<Mark>> marks;
};

struct Thing final : ICollectData {
  int CollectId() const override { return 1; }
  ::CollectType CollectType() const override { return ::CollectType::Equipment; }
};

class InventoryItemViewTest : public InterfaceSceneTest {};

TEST_F(InventoryItemViewTest, OfItsOverlaysTheMostImportantIsOn) {
  auto& cell = InventoryUtils::MapClassValue<Cell>(Engine::NewObject("cell", &context->Root()));
  EXPECT_FALSE(cell.isMapped) << "it has no widgets to take";
  const auto on = [&] {
    std::vector<bool> marks;
    for (const auto& mark : cell.marks) marks.push_back(mark->isOn);
    return marks;
  };
  const auto make = [](int priority, bool enabled) { return std::make_shared<Mark>(priority, enabled); };
  // 2 wins: 1 is lower, and 3 is higher but not enabled.
  cell.marks = {make(2, true), make(1, true), make(3, false)};
  cell.Show(std::make_shared<Thing>());
  EXPECT_THAT(on(), ElementsAre(true, false, false));

  const auto before = cell.marks.front();
  // The cell no longer names the old mark, yet has to switch off what it switched on before.
  cell.marks = {};
  cell.Show(std::make_shared<Thing>());
  EXPECT_FALSE(before->isOn);
  cell.Show(nullptr);
  EXPECT_FALSE(cell.Object().IsActive());
}

}  // namespace
