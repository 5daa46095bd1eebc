/*
 * Drives the item cards through the signals that open them and reads the result back from labels,
 * buttons and popups. The fixture gives the hero two weapons and puts the weaker one on, and the
 * tests then dispatch a compare or info signal, tap, and check what stays on screen. The compare
 * popup has a left and a right side that can be filled and closed separately, so many steps depend
 * on what an earlier dispatch has left open. Expected attack values come from the game's own stat
 * calculation, not from fixed numbers.
 */
#include <gmock/gmock.h>

#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/equipment/equipment_values.h"
#include "meta_screens/item_cards/equipment_info_popup.h"
#include "meta_screens/item_cards/show_equipment_compare_popup_signal.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::HasSubstr;
using testing::IsEmpty;

using Item = std::shared_ptr<EquipmentCollectData>;

// A hero in the main scene who wears one weapon and has a better one.
class ItemCardsTest : public RunTest {
 protected:
  // The base has to start the run first, because Hero() and the bound signals are used right after
  // it. The worn weapon goes on through the signal, as the later comparison needs an item that the
  // hero really wears.
  void SetUp() override {
    RunTest::SetUp();
    worn = Find(0.1f);
    better = Find(0.9f);
    Bound<EquipEquipmentSignal>()->Dispatch(worn);
  }

  // One roll sets both the main stat and the critical bonus, so an item with 0.9 beats one with
  // 0.1 in both lines of the card.
  static Item Find(float roll) {
    return Hero()->InventoryData().AddEquipment({EquipmentType::Weapon,
                                                 Rarity::Rare,
                                                 Grade::Three,
                                                 {StatType::Atk, roll},
                                                 {{StatType::CriticalChanceScale, roll}}});
  }
  static void LookAt(const Item& left, const Item& right) {
    Bound<ShowEquipmentComparePopupSignal>()->Dispatch({left, right, Hero()});
  }

  // A part of the card on that side; none while it can't be seen.
  static Engine::SceneObject* Find(std::string_view side, std::string_view part) {
    // An inactive part counts as missing, so Has() is false both for a part that isn't there and
    // for one that is switched off.
    Engine::SceneObject* const found = Shown(side).FindDescendant(part);
    return found != nullptr && found->IsActive() ? found : nullptr;
  }
  static bool Has(std::string_view side, std::string_view part = "lb_name") {
    return Find(side, part) != nullptr;
  }
  // The cast cuts the fraction off, as the label shows whole numbers.
  static std::string Attack(const Item& item) {
    return std::to_string(
        static_cast<int>(EquipmentUtils::GetMainStatFinal(*item, *Shared<ConfigManager>())));
  }

  Item worn;
  Item better;
};

TEST_F(ItemCardsTest, TheSecondItemIsComparedWithTheWornOne) {
  // A null item leaves its side as it is: this fills the left side, and the next call adds the
  // right one without clearing it.
  LookAt(worn, nullptr);
  EXPECT_FALSE(Has("rightContainer"));
  LookAt(nullptr, better);
  RunFrames(2);
  // The gain is the difference of the two cut numbers, not the cut difference of the exact ones,
  // which could be one less.
  const int gain = std::stoi(Attack(better)) - std::stoi(Attack(worn));
  EXPECT_EQ(Text("leftContainer", "lb_statValue"), Attack(worn));
  EXPECT_EQ(Text("rightContainer", "lb_statValue"), fmt::format("{}(+{})", Attack(better), gain));
  EXPECT_FALSE(Has("leftContainer", "sp_arrow"));
  EXPECT_TRUE(Has("rightContainer", "sp_arrow"));
  EXPECT_THAT(Text("rightContainer", "lb_value"), HasSubstr("%(+"));

  // Another one takes the right side, and the hero's own stays.
  LookAt(nullptr, Find(0.1f));
  // The new item has the same roll as the worn one, so the gain is 0 and the label is the bare
  // number without a "(+0)".
  EXPECT_EQ(Text("rightContainer", "lb_statValue"), Attack(worn));
  TapOn("leftContainer", "btn_close");
  EXPECT_FALSE(Has("leftContainer"));
  EXPECT_TRUE(Has("rightContainer"));
  TapOn("rightContainer", "btn_close");
  EXPECT_FALSE(IsShown("EquipmentComparePopup"));
  // Closing both cards has closed the popup, and a new one doesn't bring the old left card back.
  LookAt(nullptr, better);
  EXPECT_FALSE(Has("leftContainer"));
}

TEST_F(ItemCardsTest, AnItemOffersWhatCanBeDoneWithIt) {
  LookAt(worn, better);
  RunFrames(2);
  // Lists the visible buttons in the order of the array, each name followed by a space, so one
  // string compares the whole set.
  const auto offers = [](std::string_view side) {
    std::string names;
    for (const auto* const action : {"Enhance", "Sell", "Equip", "Unequip"}) {
      if (Has(side, std::string(action) + "EquipmentButton")) names += std::string(action) + " ";
    }
    return names;
  };
  EXPECT_EQ(offers("leftContainer"), "Enhance Unequip ");
  EXPECT_EQ(offers("rightContainer"), "Enhance Sell Equip ");

  // One step below the highest.
  Hero()->AddBlood(1000000, AddReason::Developer);
  // A single enhancement then reaches the highest level, which must change the stat and take the
  // Enhance button away.
  better->SetEnhanceLevel(EquipmentUtils::GetMaxEnhanceLevel(*better, *Shared<ConfigManager>()) - 1);
  LookAt(nullptr, better);
  const std::string before = Text("rightContainer", "lb_statValue");
  TapOn("rightContainer", "EnhanceEquipmentButton");
  EXPECT_NE(Text("rightContainer", "lb_statValue"), before);
  EXPECT_EQ(offers("rightContainer"), "Sell Equip ");

  TapOn("rightContainer", "SellEquipmentButton");
  EXPECT_FALSE(Has("rightContainer"));
  EXPECT_EQ(Hero()->InventoryData().GetEquipment({better->CollectId()}), nullptr);
  // With the right card gone after the sale, taking the worn item off ends the last card and with
  // it the popup.
  TapOn("leftContainer", "UnequipEquipmentButton");
  EXPECT_FALSE(IsShown("EquipmentComparePopup"));

  LookAt(nullptr, worn);
  RunFrames(2);
  TapOn("rightContainer", "EquipEquipmentButton");
  EXPECT_FALSE(IsShown("EquipmentComparePopup"));
  LookAt(worn, nullptr);
  EXPECT_EQ(offers("leftContainer"), "Enhance Unequip ");
}

TEST_F(ItemCardsTest, WithoutTheBloodNothingIsEnhanced) {
  // Spends exactly what the hero owns, so the tap on Enhance has to end in a tooltip and leave the
  // level at 0.
  Hero()->ConsumeBlood(Hero()->GetBlood(), ConsumeReason::EnhanceEquipment);
  LookAt(nullptr, better);
  RunFrames(2);
  TapOn("rightContainer", "EnhanceEquipmentButton");
  EXPECT_TRUE(IsShown("TooltipPopup"));
  EXPECT_EQ(better->EnhanceLevel(), 0);
}

TEST_F(ItemCardsTest, NothingSoldWithOthersStaysOnOffer) {
  LookAt(nullptr, better);
  // The sale comes from elsewhere while the card is open; the popup must close instead of offering
  // an item that is gone.
  Bound<SellAllEquipmentSignal>()->Dispatch({better});
  EXPECT_FALSE(IsShown("EquipmentComparePopup"));
}

TEST_F(ItemCardsTest, DevelopersSeeOneCardAlone) {
  const auto bonus = [](StatType type) { return Stat(type, 0.5f); };
  const Item many = Hero()->InventoryData().AddEquipment(
      {EquipmentType::Ring,
       Rarity::Ultimate,
       Grade::Three,
       {StatType::Hp, 1},
       {bonus(StatType::Atk), bonus(StatType::AtkScale), bonus(StatType::Hp),
        bonus(StatType::CriticalChanceScale), bonus(StatType::CriticalDmgScale)}});
  // The ring has five bonus lines and the weapon one. Going there and back checks that the layout
  // holds when the card grows and when it shrinks again.
  for (const Item& item : {better, many, better}) {
    Bound<ShowEquipmentInfoPopupSignal>()->Dispatch({item, Hero()});
    RunFrames(2);
    EXPECT_THAT(LayoutFaults(), IsEmpty());
  }
  EXPECT_EQ(Text("container_info", "lb_statValue"), Attack(better));
  TapOn("container_info", "btn_close");
  EXPECT_FALSE(IsShown("EquipmentInfoPopup"));
}

}  // namespace
