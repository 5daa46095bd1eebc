/*
 * Plays the equipment screen from the outside: it taps buttons, slots, tabs and cells, drags the
 * list and dispatches equip, unequip and sell signals, then reads what is on display. Items carry
 * their enhance level as a mark, since the cells show it: Levels turns the visible cells, sorted
 * by Cells, into numbers that a test compares with what it added. Signals change the data, and a
 * frame later the list has followed.
 */
#include <gmock/gmock.h>

#include "engine/input/input.h"
#include "engine/localization/localization.h"
#include "engine/ui/screen.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_signals.h"
#include "meta_screens/equipment/equipment_inventory_item_view.h"
#include "support/run_test.h"

namespace {

using testing::Contains;
using testing::Each;
using testing::ElementsAre;

using Item = std::shared_ptr<EquipmentCollectData>;

class EquipmentScreenTest : public RunTest {
 protected:
  // The hero begins with what he wears.
  void SetUp() override {
    RunTest::SetUp();
    for (const Item& item : Hero()->InventoryData().GetAllEquipmentCollectDatas()) {
      if (!EquipmentUtils::IsEquipEquipment(*item, *Hero())) Hero()->InventoryData().RemoveEquipment(*item);
    }
  }

  // At a higher level it is stronger, and so further to the front.
  static Item Add(EquipmentType slot, int level = 0, int look = 1) {
    // Main and bonus values are the same for each item, so within a slot it is the level that sets
    // items apart.
    const StatType main = slot == EquipmentType::Weapon ? StatType::Atk : StatType::Def;
    const Item item = Hero()->InventoryData().AddEquipment(
        {slot, Rarity::Rare, Grade::Two, {main, 0.5f}, {{StatType::CriticalChanceScale, 0.5f}}, look});
    item->SetEnhanceLevel(level);
    return item;
  }
  // Of those that are in sight.
  static std::vector<const EquipmentInventoryItemView*> Cells() {
    std::vector<const EquipmentInventoryItemView*> cells;
    for (const auto* const cell : Shown("scrollView").FindAllInChildren<EquipmentInventoryItemView>()) {
      if (cell->Object().Require<Engine::Widget>().IsVisible()) cells.push_back(cell);
    }
    std::sort(cells.begin(), cells.end(), [](const auto* a, const auto* b) {
      const glm::vec3 left = a->Object().transform.Position(), right = b->Object().transform.Position();
      // Rows are reused while scrolling, so places count, not tree order. Heights that differ by
      // no more than 1 are one row, read from left to right: 100.4 and 100 belong together, 100
      // and 60 don't. Rows have to lie further apart than that for the sort to be consistent.
      return std::abs(left.y - right.y) > 1 ? left.y > right.y : left.x < right.x;
    });
    return cells;
  }
  static std::vector<int> Levels() {
    std::vector<int> levels;
    for (const auto* const cell : Cells()) {
      // atoi takes the sign along, so "+2" gives 2; text that doesn't start with a number gives 0.
      levels.push_back(std::atoi(Text(*cell->Object().FindDescendant("lb_enhance")).c_str()));
    }
    return levels;
  }
  // Counted from 0 as they lie in the table: the tests use 0 for the helmet, 1 for the weapon and
  // 5 for the ring.
  static const Engine::SceneObject& Slot(std::size_t number) { return Shown("table_slot").Child(number); }
  static const Engine::SceneObject& Tab(std::size_t number) { return Shown("TabGrid").Child(number); }

  // Spreads the way evenly: 300 over 2 frames moves the finger to 150 and then to 300, with a
  // frame after each move. With 1 frame the whole way is covered in one jump. A positive distance
  // leads further down the list.
  void Drag(float distance, int frames) {
    const glm::vec2 start = Shown("inventory").Require<Engine::Widget>().ScreenPoint();
    auto& input = Engine::Input::Current();
    input.PressFinger(1, start);
    for (int i = 1; i <= frames; ++i) {
      input.MoveFinger(1,
                       start + glm::vec2(0, distance * static_cast<float>(i) / static_cast<float>(frames)));
      RunFrames(1);
    }
    input.ReleaseFinger(1, start + glm::vec2(0, distance));
  }
};

TEST_F(EquipmentScreenTest, LeadsBackToWhereThePlayerCameFrom) {
  TapOn("btn_equipment");
  EXPECT_FALSE(IsShown("MainScenePopup"));
  TapOn("btn_back");
  EXPECT_TRUE(IsShown("MainScenePopup"));

  TapOn("btn_adventure");
  // The second trip starts from a map that was reached by going back, not by its button, and back
  // must lead to the map again.
  for (int trip = 1; trip <= 2; ++trip) {
    TapOn("btn_equipment");
    EXPECT_FALSE(IsShown("WorldMapPopup"));
    // Still open when back is tapped, which has to close it along with the screen.
    TapOn(Slot(1));
    EXPECT_TRUE(IsShown("EquipmentComparePopup"));
    TapOn("btn_back");
    EXPECT_TRUE(IsShown("WorldMapPopup")) << "on trip " << trip;
    EXPECT_FALSE(IsShown("EquipmentComparePopup"));
  }
  TapOn("btn_back");
  EXPECT_TRUE(IsShown("MainScenePopup"));
}

TEST_F(EquipmentScreenTest, CanBeReadAndTappedOnEveryScreen) {
  for (int look = 1; look <= 4; ++look) {
    for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) Add(slot, 10, look);
  }
  for (const char* const language : {"Japanese", "English"}) {
    Engine::Localization::Current().SetLanguage(language);
    TapOn("btn_equipment");
    // The fourth tab is left out, as it just brings a tooltip.
    for (std::size_t tab = 0; tab < 3; ++tab) {
      SCOPED_TRACE(testing::Message() << language << ' ' << tab);
      TapOn(Tab(tab));
      ExpectSoundLayout();
    }
    TapOn("btn_back");
  }
}

TEST_F(EquipmentScreenTest, ScrollsThroughAnyNumberOfItemsWithAFewRows) {
  // Equally strong from level 10 on: then the older one comes first.
  constexpr int HIGHEST = 110, LOWEST = 10;
  // 101 items, added from strongest to weakest, so that the expected order runs from 110 down to
  // 10 without a gap.
  for (int level = HIGHEST; level >= LOWEST; --level) Add(EquipmentType::Weapon, level);
  TapOn("btn_equipment");
  const auto expectInOrder = [] {
    const std::vector<int> levels = Levels();
    EXPECT_GE(levels.size(), 15u);
    // A step of exactly one between neighbours shows that no item is skipped or repeated where a
    // row was filled anew.
    for (std::size_t i = 1; i < levels.size(); ++i) EXPECT_EQ(levels[i], levels[i - 1] - 1);
  };
  const auto countRows = [] { return Shown("WrapContent").ChildCount(); };
  const std::size_t rows = countRows();
  EXPECT_EQ(Levels().front(), HIGHEST);
  // Several rows in a frame.
  for (const float way : {300.0f, 300.0f, -250.0f, 300.0f, -300.0f}) {
    Drag(way, 1);
    expectInOrder();
  }

  // 30 drags of 300 go past the end of the list, and the frames after them let it come to rest
  // there.
  for (int i = 0; i < 30; ++i) Drag(300, 2);
  RunFrames(120);
  expectInOrder();
  EXPECT_EQ(Levels().back(), LOWEST);
  for (int i = 0; i < 30; ++i) Drag(-300, 2);
  RunFrames(120);
  expectInOrder();
  EXPECT_EQ(Levels().front(), HIGHEST);
  EXPECT_EQ(countRows(), rows);
}

TEST_F(EquipmentScreenTest, ASlotShowsWhatCouldGoIntoIt) {
  const Item ring = Add(EquipmentType::Ring, 3);
  Add(EquipmentType::Helmet, 4);
  TapOn("btn_equipment");
  TapOn(Slot(0));
  EXPECT_TRUE(IsShown("EquipmentComparePopup"));
  EXPECT_THAT(Levels(), ElementsAre(4));

  TapOn(Tab(2));
  EXPECT_THAT(Levels(), Contains(3));
  Bound<EquipEquipmentSignal>()->Dispatch(ring);
  RunFrames(1);
  // Each also holds for an empty list: what matters is that the 3 is gone.
  EXPECT_THAT(Levels(), Each(0)) << "what he wears isn't on offer";

  Bound<UnequipEquipmentSignal>()->Dispatch(ring);
  RunFrames(1);
  const auto& picture = Slot(5).FindDescendant("sp_icon")->Require<Engine::Sprite>();
  EXPECT_EQ(picture.spriteName, "icon_ringSlot");
  EXPECT_NE(picture.atlas->Find(picture.spriteName), nullptr);
}

TEST_F(EquipmentScreenTest, AWornItemCanBeComparedWithAnyOtherOnEveryScreen) {
  for (int level = 1; level <= 5; ++level) Add(EquipmentType::Weapon, level);
  TapOn("btn_equipment");
  const auto isOpen = [](std::string_view side) { return Shown(side, "lb_name").IsActive(); };
  for (const float width : {960.0f, 1280.0f, 1680.0f}) {
    SCOPED_TRACE(width);
    Engine::Screen::Current().width = width;
    RunFrames(1);
    TapOn(Slot(1));
    // The worn weapon stays open on the left while the five others take turns on the right;
    // closing the left side ends the comparison.
    for (std::size_t cell = 0; cell < 5; ++cell) {
      TapOn(Cells().at(cell)->Object());
      EXPECT_TRUE(isOpen("rightContainer")) << cell;
      TapOn("rightContainer", "btn_close");
      EXPECT_TRUE(isOpen("leftContainer"));
    }
    TapOn("leftContainer", "btn_close");
    EXPECT_FALSE(IsShown("EquipmentComparePopup"));
  }
}

TEST_F(EquipmentScreenTest, NeverOffersWhatIsSold) {
  const Item sword = Add(EquipmentType::Weapon, 7);
  Add(EquipmentType::Weapon, 5);
  TapOn("btn_equipment");
  TapOn(Tab(3));
  EXPECT_TRUE(IsShown("TooltipPopup")) << "there are no costumes yet";
  EXPECT_THAT(Levels(), ElementsAre(7, 5)) << "the last list stays";
  Bound<SellEquipmentSignal>()->Dispatch(sword);
  RunFrames(1);
  EXPECT_THAT(Levels(), ElementsAre(5));
}

TEST_F(EquipmentScreenTest, ACellShowsItsItem) {
  Add(EquipmentType::Weapon, 2);
  Add(EquipmentType::Weapon, 1, 99);  // a look that isn't configured
  TapOn("btn_equipment");
  // Just the two added items count; what the hero wears takes no place.
  EXPECT_EQ(Text("lb_slotCount"), "2/30");
  const auto cells = Cells();
  ASSERT_EQ(cells.size(), 2u);
  const Engine::SceneObject& strong = cells[0]->Object();
  EXPECT_EQ(Text(*strong.FindDescendant("lb_enhance")), "+2");
  EXPECT_EQ(Text(*strong.FindDescendant("lb_grade")), "II");
  EXPECT_TRUE(strong.FindDescendant("sp_arrow")->IsActive()) << "it is better than the worn one";
  EXPECT_EQ(strong.FindDescendant("lb_quantity"), nullptr);
  const Engine::SceneObject& nameOfUnknown = *cells[1]->Object().FindDescendant("lb_name");
  // A look without an entry gets this name, while the colour still comes from the rarity.
  EXPECT_EQ(Text(nameOfUnknown), "Undifined");
  EXPECT_EQ(nameOfUnknown.Require<Engine::Label>().color,
            strong.FindDescendant("lb_name")->Require<Engine::Label>().color)
      << "both are rare";

  TapOn(strong);
  EXPECT_TRUE(IsShown("rightContainer"));
}

TEST_F(EquipmentScreenTest, LeadsToWhatCanBeDoneWithManyItems) {
  // Better than the worn weapon, or equipping automatically would leave the attack value as it is.
  Add(EquipmentType::Weapon, 9);
  TapOn("btn_equipment");
  TapOn("btn_buy");
  EXPECT_TRUE(IsShown("TooltipPopup"));
  TapOn("btn_detail");
  EXPECT_TRUE(IsShown("CharacterStatDetail"));
  RunFrames(25);  // else it would be a double tap
  TapOn("btn_detail");
  TapOn("btn_sell");
  EXPECT_TRUE(IsShown("SellAllEquipmentPopup"));
  RunFrames(2);
  TapOn("btn_close");
  TapOn("btn_autoEquip");
  RunFrames(2);
  const std::string before = Text("attack", "value");
  TapOn("btn_ok");
  EXPECT_NE(Text("attack", "value"), before);
}

}  // namespace
