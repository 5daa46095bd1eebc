/*
 * Plays one long journey through the whole game: a new hero, fights until an item is found,
 * wearing and enhancing it, selling the rest, and a restart. The helpers go through the same
 * buttons a player would use and read the hero's data to find out which one to tap. Describe()
 * turns the hero's state into text before the restart and again after it, and the two must be
 * equal. Each step relies on the screen the previous one has left open, so their order can't be
 * changed.
 */
#include <gmock/gmock.h>

#include "engine/ui/pictures/label.h"
#include "game_data/equipment/collect_data_rules.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/rewards/currency_signals.h"
#include "meta_screens/equipment/equipment_inventory_item_view.h"
#include "meta_screens/many_items/sell_all_equipment_popup.h"
#include "support/run_test.h"
#include "support/scripted_player.h"
#include "support/touch.h"

namespace {

using Item = std::shared_ptr<EquipmentCollectData>;

// The whole road, by taps alone.
class JourneyTest : public RunTest {
 protected:
  void SetUp() override { Launch(); }

  void BeginNewGame(std::string_view name) {
    TapOn("tapToPlay");
    TapOn("btn_newGame");
    WaitUntil([] { return IsShown("ChangeDisplayNamePopup") && !IsShown("LoadingScreen"); });
    RunFrames(2);
    TapOn("input");
    // Twelve backspaces clear the name already in the field, so it may not be longer than that, or
    // its beginning would stay in front of the new one.
    Engine::Input::Current().Type(std::string(12, '\b'));
    Engine::Input::Current().Type(name);
    RunFrames(1);
    TapOn("btn_confirm");
  }

  // Not every run is won or brings something to wear.
  Item FightUntilSomethingIsFound() {
    TapOn("btn_adventure");
    RunFrames(1);
    TapOn("nodes1", "objectClick");
    TapTwice("btn_start");
    const std::vector<Item> before = Items();
    for (int run = 1; run <= 12; ++run) {
      Fight();
      // More items than before means that the run brought something, and the newest is taken from
      // the end of the list.
      if (Items().size() > before.size()) return Items().back();
      // Taken before the retry and waited for below. Otherwise WaitForRun() in the next Fight()
      // could accept the old run, which is already over.
      const std::weak_ptr<DungeonRun> last = Run();
      TapTwice("btn_retry");
      WaitUntil([&] { return last.expired(); });
    }
    ADD_FAILURE() << "nothing was found";
    return nullptr;
  }
  void Fight() {
    WaitForRun();
    player.Play();
    // Ends as soon as the result offers a way out, whether the fight was won or lost. The limit is
    // 600 rounds of 60 frames, about ten minutes of play.
    for (int second = 0; second < 600 && !IsShown("btn_exit"); ++second) RunFrames(60);
    RunFrames(2);
    if (IsShown("LevelUpPopup")) TapOn("LevelUpPopup", "btn_click");
  }

  void Wear(const Item& item) {
    const EquipmentCategory category = EnumExtension::ToEquipmentCategory(SlotOf(item));
    // The tabs stand in the order of the enum, so the category's value is also the index of its
    // tab.
    TapOn(Shown("TabGrid").Child(static_cast<std::size_t>(category)));
    // Builds the list with the comparer and the rule that the screen has to use as well, so that a
    // position in it is also the position of the item's view. If the two orders differ, another
    // item is tapped.
    const auto offered =
        Hero()->InventoryData().GetListEquipment(EquipmentCollectDataComparer(*Shared<ConfigManager>()),
                                                 GetEquipmentByCategoryRule(category, *Hero()));
    const auto place = std::find(offered.begin(), offered.end(), item) - offered.begin();
    // at() throws if there is no view at that position, for example when the item isn't in the
    // list.
    TapOn(Shown("WrapContent").FindAllInChildren<EquipmentInventoryItemView>().at(place)->Object());
    TapOn("rightContainer", "EquipEquipmentButton");
  }
  void LookAtWorn(EquipmentType slot) {
    const auto slots = EquipmentUtils::EquipmentTypes();
    // The slots on the screen follow the order of EquipmentTypes(), so the position there gives
    // the child to tap.
    const auto place = std::find(slots.begin(), slots.end(), slot) - slots.begin();
    TapOn(Shown("table_slot").Child(static_cast<std::size_t>(place)));
  }
  void SellAllOthers() {
    TapOn("btn_sell");
    RunFrames(1);
    const auto tickAll = [this](const auto& boxes) {
      for (const auto* const box : boxes) {
        // A tap on a box that is already ticked would clear it, so those are passed over.
        if (!box->IsTick()) TapOn(*box->Object().FindDescendant("btn_hitBox"));
      }
    };
    const Engine::SceneObject& popup = Shown("SellAllEquipmentPopup");
    tickAll(popup.FindAllInChildren<SellAllEquipmentCategoryBox>());
    tickAll(popup.FindAllInChildren<SellAllEquipmentRarityBox>());
    TapOn("SellAllEquipmentPopup", "btn_sell");
    TapTwice("btn_left");
  }

  // What the hero is and has, for people.
  static std::string Describe() {
    const MainCharacterData& hero = *Hero();
    std::string text = fmt::format("{}, level {}, {} Blood, {} Soul\n", hero.GetDisplayName(),
                                   hero.GetLevel(), hero.GetBlood(), hero.GetSoul());
    // Three nodes are enough to show the one that was fought, the one it unlocks and one beyond.
    for (const int node : {1, 2, 3}) {
      const NodeProgress& progress = hero.WorldMapData().GetNodeProgress({4, node, Difficulty::Normal});
      text += fmt::format("node {}: {}, tried {} times\n", node, static_cast<int>(progress.GetNodeStatus()),
                          progress.NodeCombatLogInfo().TryCount());
    }
    for (const Item& item : Items()) {
      text += fmt::format("item {}: {} {}, +{}{}\n", item->CollectId(), EnumText(SlotOf(item)),
                          item->EquipmentConfigId().mainStat.Value(), item->EnhanceLevel(),
                          EquipmentUtils::IsEquipEquipment(*item, hero) ? ", worn" : "");
    }
    return text;
  }

  static EquipmentType SlotOf(const Item& item) { return item->EquipmentConfigId().equipmentType; }
  static std::vector<Item> Items() { return Hero()->InventoryData().GetAllEquipmentCollectDatas(); }

  // As with two fingers.
  void TapTwice(std::string_view button) {
    // The second tap follows directly on the first, so the button's action must cope with being
    // asked for twice.
    Tap(Shown(button).Require<Engine::Widget>());
    TapOn(button);
  }

  ScriptedPlayer player;
};

TEST_F(JourneyTest, WhatAHeroHasComeToIsThereAgainAtTheNextLaunch) {
  BeginNewGame("Ada");
  const Item found = FightUntilSomethingIsFound();
  ASSERT_NE(found, nullptr);
  PressBack();
  WaitUntil([] { return IsShown("WorldMapPopup") && !IsShown("LoadingScreen"); });
  RunFrames(2);

  // Gives the hero blood to pay for the enhancement, so the test doesn't depend on what the fights
  // brought in.
  Bound<AddBloodSignal>()->Dispatch(10000, AddReason::Developer);
  TapOn("btn_equipment");
  RunFrames(1);
  Wear(found);
  EXPECT_EQ(EquipmentUtils::GetEquippedEquipment(*Hero(), SlotOf(found)), found);
  LookAtWorn(SlotOf(found));
  TapOn("leftContainer", "EnhanceEquipmentButton");
  EXPECT_EQ(found->EnhanceLevel(), 1);
  TapOn("leftContainer", "btn_close");
  SellAllOthers();
  // Although every box was ticked, worn items are not sold. The one just found is among the six
  // that remain.
  EXPECT_EQ(Items().size(), 6u) << "what he wears";
  // Nothing but the end of the game saves this.
  const EquipmentType other =
      SlotOf(found) == EquipmentType::Ring ? EquipmentType::Amulet : EquipmentType::Ring;
  // This slot is never that of the found item: a ring leads to the amulet, anything else to the
  // ring. The found item therefore stays worn and can be checked after the restart.
  LookAtWorn(other);
  TapOn("leftContainer", "UnequipEquipmentButton");
  // Taken after the last change, so it includes the empty slot that has to be saved when the game
  // ends.
  const std::string left = Describe();

  Restart();
  Launch();
  EnterMainScene("btn_continue");
  // One comparison covers the name, level, currencies, nodes and items, with their enhancement and
  // whether they are worn.
  EXPECT_EQ(Describe(), left);
  EXPECT_EQ(EquipmentUtils::GetEquippedEquipment(*Hero(), other), nullptr);
  EXPECT_EQ(Hero()->GetDisplayName(), "Ada");
  // An item was found on node 1, and winning there must have earned at least one star and opened
  // node 2, which hasn't been played yet.
  EXPECT_GE(Hero()->WorldMapData().GetNodeProgress({4, 1, Difficulty::Normal}).GetNodeStatus(),
            NodeStatus::OneStar);
  EXPECT_EQ(Hero()->WorldMapData().GetNodeProgress({4, 2, Difficulty::Normal}).GetNodeStatus(),
            NodeStatus::Unlocked);
}

}  // namespace
