/*
 * Checks the two popups that act on many items at once: selling by category and rarity, and
 * putting on stronger equipment. Each test starts a new game, gives the hero items, opens a popup
 * through its signal and compares labels, inventory and blood afterwards. The choice of what to
 * sell is also kept in the settings store, so the selling tests open the popup repeatedly to see
 * what it remembers. Layout is checked in two languages, and the last of them stays set for the
 * rest of the test.
 */
#include <gmock/gmock.h>

#include "engine/localization/localization.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/settings/settings_store.h"
#include "meta_screens/many_items/auto_equip_equipment_popup.h"
#include "meta_screens/many_items/many_items_signals.h"
#include "meta_screens/many_items/sell_all_equipment_popup.h"
#include "support/layout.h"
#include "support/player_test.h"
#include "support/touch.h"

namespace {

using testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::StartsWith;
using Items = std::vector<std::shared_ptr<EquipmentCollectData>>;

class ManyItemsTest : public PlayerTest {
 protected:
  void SetUp() override {
    Launch();
    EnterMainScene("btn_newGame");
  }

  // The main stat matters little for selling, so it has a default; type and rarity decide which
  // boxes cover the item.
  static std::shared_ptr<EquipmentCollectData> Give(EquipmentType type, Rarity rarity,
                                                    float mainStat = 0.5f) {
    return Hero()->InventoryData().AddEquipment({type, rarity, Grade::One, {StatType::Atk, mainStat}, {}, 1});
  }

  // A popup takes its texts when it is made.
  void ExpectSoundLayoutOf(std::string_view popup, const std::function<void()>& open) {
    // Japanese comes last and stays on after the loop, which is why a later label reads "2個".
    for (const char* const language : {"English", "Japanese"}) {
      Engine::Localization::Current().SetLanguage(language);
      // A popup left from the language before would keep its old texts, so it is destroyed at once
      // and made again by open().
      if (IsShown(popup)) Engine::DestroyImmediate(Shown(popup));
      open();
      SCOPED_TRACE(language);
      ExpectSoundLayout();
    }
  }
};

// ---- selling ----

class SellAllTest : public ManyItemsTest {
 protected:
  void Open() {
    Bound<ShowSellAllEquipmentSignal>()->Dispatch();
    RunFrames(3);
  }
  // Box is the kind of tick box and Kind the value it stands for. Without a matching box nothing
  // is tapped, and the mistake shows up later in Ticked() or in the price.
  template <class Box, class Kind>
  void TapBox(Kind kind) {
    for (Box* const box : Popup().FindAllInChildren<Box>()) {
      if (box->Value() == kind)
        Tap(box->Object().FindDescendant("btn_hitBox")->template Require<Engine::Widget>());
    }
    RunFrames(1);
  }
  // Categories come before rarities, and within each group the order is that of the children in
  // the popup. That is why Magic stands before Common in the expected text.
  static std::string Ticked() {
    std::string names;
    for (const auto* const box : Popup().FindAllInChildren<SellAllEquipmentCategoryBox>()) {
      if (box->IsTick()) names += EnumText(box->Value()) + " ";
    }
    for (const auto* const box : Popup().FindAllInChildren<SellAllEquipmentRarityBox>()) {
      if (box->IsTick()) names += EnumText(box->Value()) + " ";
    }
    return names;
  }
  static Engine::SceneObject& Popup() { return Shown("SellAllEquipmentPopup"); }
  // Worn items are left out, so the count drops by exactly the number of items sold.
  static int UnwornItems() {
    const Items items = Hero()->InventoryData().GetAllEquipmentCollectDatas();
    return static_cast<int>(std::count_if(items.begin(), items.end(), [](const auto& item) {
      return !EquipmentUtils::IsEquipEquipment(*item, *Hero());
    }));
  }
};

TEST_F(SellAllTest, SellsWhatIsTickedAndRemembersIt) {
  const auto sword = Give(EquipmentType::Weapon, Rarity::Common);
  const auto helmet = Give(EquipmentType::Helmet, Rarity::Magic);
  Give(EquipmentType::Ring, Rarity::Common);
  // Counted after the three gifts, so that the sale of two must give unworn - 2.
  const int unworn = UnwornItems();
  ExpectSoundLayoutOf("SellAllEquipmentPopup", [this] { Open(); });
  EXPECT_EQ(Ticked(), "Weapon Common ");

  TapBox<SellAllEquipmentCategoryBox>(EquipmentCombinedType::Armor);
  TapBox<SellAllEquipmentRarityBox>(Rarity::Magic);
  const ConfigManager& configs = *Bound<ConfigManager>();
  // The ring is Common too, but its category isn't ticked, so only the sword and the helmet make
  // up the price.
  const int price =
      EquipmentUtils::GetSellPrice(*sword, configs) + EquipmentUtils::GetSellPrice(*helmet, configs);
  EXPECT_EQ(Text("lb_count"), "2個");
  EXPECT_EQ(Text("lb_price"), std::to_string(price));

  TapOn("btn_sell");
  RunFrames(2);
  EXPECT_THAT(Text("lb_content"), HasSubstr("Magic"));
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  const int blood = Hero()->GetBlood();
  // The right button of the question calls the sale off and the left one confirms it; both ways
  // are tried from the same open popup.
  TapOn("btn_right");
  EXPECT_EQ(UnwornItems(), unworn) << "called off";
  TapOn("btn_sell");
  RunFrames(2);
  TapOn("btn_left");
  EXPECT_EQ(UnwornItems(), unworn - 2);
  EXPECT_EQ(Hero()->GetBlood(), blood + price);
  EXPECT_FALSE(IsShown("SellAllEquipmentPopup"));
  // The ticks are stored as numbers: Weapon and Armor as 1 and 2, Common and Magic as 1 and 3.
  // Changed enum values would make stored choices mean something else.
  EXPECT_EQ(SettingsStore::GetString(SellAllEquipmentPopup::PRESET_KEY, ""),
            R"({"combinedTypes":[1,2],"Rarities":[1,3]})");

  Open();
  EXPECT_EQ(Ticked(), "Weapon Armor Magic Common ");
  // The remembered ticks are back, but what they cover has been sold, so the price starts at 0.
  EXPECT_EQ(Text("lb_price"), "0");
  // This takes the tick off Magic and closes without a sale. The next opening must still have it,
  // since a sale stores the choice and closing doesn't.
  TapBox<SellAllEquipmentRarityBox>(Rarity::Magic);
  TapOn("btn_close");
  Open();
  EXPECT_EQ(Ticked(), "Weapon Armor Magic Common ") << "only what was sold is remembered";
}

TEST_F(SellAllTest, OpensWithTheDefaultWhenTheMemoryIsDamaged) {
  // The array is never closed, so parsing fails. The popup must then log an error and fall back to
  // Weapon and Common.
  SettingsStore::SetString(SellAllEquipmentPopup::PRESET_KEY, R"({"combinedTypes": [)");
  Open();
  EXPECT_EQ(Ticked(), "Weapon Common ");
  EXPECT_THAT(TakeLog(), testing::Contains(StartsWith("error")));
}

// ---- putting on the best ----

class AutoEquipTest : public ManyItemsTest {
 protected:
  void Open(const std::shared_ptr<AbsAutoEquipEquipmentParameter>& parameter) {
    Bound<ShowAutoEquipEquipmentPopupSignal>()->Dispatch(parameter);
    RunFrames(3);
  }
  void OpenWithTheBest() {
    const ConfigManager& configs = *Bound<ConfigManager>();
    // The list of stronger items is worked out at each opening, so the second opening doesn't rely
    // on what the first one held.
    Open(std::make_shared<AbsAutoEquipEquipmentToCharacterParameter>(
        EquipmentUtils::GetListEquipmentStrongerThanCurrentEquippedEquipment(*Hero(), configs), Hero(),
        configs));
  }
};

// Fixed stats before and after, which need no real items. Attack rises, defense falls and health
// stays the same, so one popup shows all three cases.
class Change final : public AbsAutoEquipEquipmentParameter {
 public:
  CharacterStats StatBefore() const override {
    return {.Attack = {120.9f}, .Def = {50}, .Hp = {1000, 0, 0.1f}};
  }
  CharacterStats StatAfter() const override {
    return {.Attack = {131.2f}, .Def = {40}, .Hp = {1000, 0, 0.1f}};
  }
  void Equip() override {}
};

TEST_F(AutoEquipTest, ShowsWholeNumbersAndMarksGainsOnly) {
  ExpectSoundLayoutOf("AutoEquipEquipmentPopup", [this] { Open(std::make_shared<Change>()); });
  std::vector<std::string> rows;
  for (const char* const row : {"attack", "defense", "hp"}) {
    rows.push_back(Text(row, "before") + " > " + Text(row, "after"));
  }
  // The gain is taken from the whole numbers: 131 - 120 = 11, although 131.2 - 120.9 is 10.3. A
  // health of 1000 with a scale of 0.1 gives 1100. A loss or an unchanged value gets no mark.
  EXPECT_THAT(rows, ElementsAre("120 > 131 (+11)", "50 > 40", "1100 > 1100"));
}

TEST_F(AutoEquipTest, PutsTheBestItemsOnOnlyWhenThePlayerAgrees) {
  const auto ring = Give(EquipmentType::Ring, Rarity::Legendary);
  // Asks the hero anew at each call, so the same check serves before and after the popup's
  // buttons.
  const auto isWorn = [&] { return EquipmentUtils::IsEquipEquipment(*ring, *Hero()); };
  OpenWithTheBest();
  TapOn("btn_close");
  EXPECT_FALSE(IsShown("AutoEquipEquipmentPopup"));
  EXPECT_FALSE(isWorn());

  OpenWithTheBest();
  TapOn("btn_ok");
  EXPECT_FALSE(IsShown("AutoEquipEquipmentPopup"));
  EXPECT_TRUE(isWorn());
}

}  // namespace
