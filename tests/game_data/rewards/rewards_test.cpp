/*
 * Checks the order in which rewards are given, saved and announced, and how payments are made. The
 * fixture listens to the signals involved and writes a line in the journal for each, among the
 * "save" lines that show when the profile is saved. Give() dispatches a reward and a test compares
 * the journal, which TakeJournal() empties, so that each comparison covers what happened since the
 * last one.
 */
#include "game_data/rewards/add_reward_signal.h"
#include "game_data/rewards/currency_signals.h"
#include "game_data/rewards/show_multi_reward_receive_signal.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "support/progress_test.h"

namespace {

using Lines = std::vector<std::string>;

std::string Text(const std::vector<ItemInfo>& rewards) {
  std::string text;
  for (const ItemInfo& reward : rewards) {
    // Each reward starts with a space, so the text can follow a label directly.
    text += fmt::format(" {} {}x{}", EnumText(reward.itemType), reward.value, reward.quantity);
    if (reward.equipmentConfigId) text += " " + EnumText(reward.equipmentConfigId->equipmentType);
  }
  return text;
}

class RewardsTest : public ProgressTest {
 protected:
  RewardsTest() {
    // Makes a listener for one currency. It keeps a view of the label, which is fine for string
    // literals, as they outlive the listeners.
    const auto note = [this](std::string_view what) {
      return [this, what](int amount, AddReason reason) {
        Note(fmt::format("{} {} {}", what, amount, EnumText(reason)));
      };
    };
    Signal<AddBloodSignal>().AddListener(note("Blood"));
    Signal<AddSoulSignal>().AddListener(note("Soul"));
    Signal<ShowMultiRewardReceiveSignal>().AddListener(
        [this](const std::vector<ItemInfo>& rewards, const std::function<void()>& onFinish) {
          Note("popup" + Text(rewards));
          // Kept and not called, so that the test decides when the popup closes.
          closePopup = onFinish;
        });
    Signal<ShowTooltipPopupSignal>().AddListener(
        [this](const ShowTooltipParameter& tooltip) { Note("tooltip " + tooltip.text); });
  }

  void Give(const std::vector<ItemInfo>& rewards, bool withPopup = false) {
    AddRewardParameter parameter(
        rewards, [this] { Note("finish"); }, withPopup, AddReason::AdventureWin);
    // Both listeners must be added before the dispatch. They are told in the order in which they
    // were added.
    parameter.ListenRewardAfterGenerate([this](const auto& granted) { Note("granted" + Text(granted)); })
        .ListenRewardAfterGenerate([this](const auto&) { Note("second listener"); });
    Signal<AddRewardFromItemInfoSignal>().Dispatch(parameter);
  }
  std::size_t CountItems() const { return hero->InventoryData().GetAllEquipmentCollectDatas().size(); }

  std::function<void()> closePopup;
};

TEST_F(RewardsTest, EachPieceIsGivenByItselfAndAllIsSavedBeforeAnyoneIsTold) {
  // A quantity of 2 is given as two pieces of 50, making 100 Blood, while quantities of 0 and -1
  // give nothing.
  Give({{ItemType::Soul, 7, 1},
        {ItemType::Blood, 50, 2},
        {ItemType::Blood, 1000, 0},
        {ItemType::Soul, 1, -1}});
  EXPECT_EQ(TakeJournal(),
            (Lines{"Soul 7 AdventureWin", "Blood 50 AdventureWin", "save", "Blood 50 AdventureWin", "save",
                   "finish", "granted Soul 7x1 Blood 50x1 Blood 50x1", "second listener"}));
  EXPECT_EQ(hero->GetBlood(), 100);
  EXPECT_EQ(hero->GetSoul(), 7);
}

TEST_F(RewardsTest, WithThePopupTheEndWaitsUntilItIsClosed) {
  Give({{ItemType::Soul, 7, 1}, {ItemType::RandomEquipment, 7, 1}, {}}, true);
  // The popup shows the drawn weapon as plain equipment, while the listeners get it under the type
  // that was asked for. The empty reward appears in neither, and "finish" is still missing.
  EXPECT_EQ(TakeJournal(), (Lines{"Soul 7 AdventureWin", "save", "popup Soul 7x1 Equipment -1x1 Weapon",
                                  "granted Soul 7x1 RandomEquipment 7x1 Weapon", "second listener"}));
  closePopup();
  // Closing the popup saves again before the end is announced.
  EXPECT_EQ(TakeJournal(), (Lines{"save", "finish"}));
}

TEST_F(RewardsTest, ItemsComeAsTheyAreOrAsTheyAreDrawn) {
  Give({MiscExtension::ToItemInfo(Item(EquipmentType::Helmet, 10)), {ItemType::RandomEquipment, 7, 2}});
  // The entry at index 2 is the one with the granted items. The helmet comes as it is, and a
  // quantity of 2 makes two separate draws, so three items are owned.
  EXPECT_EQ(TakeJournal()[2],
            "granted Equipment -1x1 Helmet RandomEquipment 7x1 Weapon RandomEquipment 7x1 Weapon");
  EXPECT_EQ(CountItems(), 3);
}

TEST_F(RewardsTest, WhatCantBeDrawnEndsTheRewardThere) {
  // There is nothing to draw for 99. The Soul before it has been given, but the one after it
  // isn't, and neither a save nor "finish" follows.
  EXPECT_THROW(Give({{ItemType::Soul, 7, 1}, {ItemType::RandomEquipment, 99, 1}, {ItemType::Soul, 7, 1}}),
               Engine::KeyNotFoundException);
  EXPECT_EQ(TakeJournal(), Lines{"Soul 7 AdventureWin"});
}

TEST_F(RewardsTest, APaymentIsMadeInFullOrNotAtAll) {
  const auto pay = [&](ResourcesType type, int amount) {
    Signal<CheckAndConsumeResourcesSignal>().Dispatch(
        {type, amount, ConsumeReason::EnhanceEquipment,
         [&] { Note(fmt::format("bought, {} Blood and {} Soul left", hero->GetBlood(), hero->GetSoul())); }});
    return TakeJournal();
  };
  // Added to the hero directly and not through the signals, so the journal stays empty.
  hero->AddBlood(99, AddReason::Developer);
  hero->AddSoul(10, AddReason::Developer);

  // One short is refused with a tooltip and takes nothing, as the later payment of exactly 99
  // shows. The profile is saved either way.
  EXPECT_EQ(pay(ResourcesType::Blood, 100), (Lines{"tooltip NOT_ENOUGH_BLOOD", "save"}));
  EXPECT_EQ(pay(ResourcesType::Soul, 11), (Lines{"tooltip NOT_ENOUGH_RESOURCES", "save"}));
  EXPECT_EQ(pay(ResourcesType::Blood, 99), (Lines{"bought, 0 Blood and 10 Soul left", "save"}));
  EXPECT_EQ(pay(ResourcesType::Soul, 10), (Lines{"bought, 0 Blood and 0 Soul left", "save"}));
  // Paying nothing works even with nothing left.
  EXPECT_EQ(pay(ResourcesType::Blood, 0), (Lines{"bought, 0 Blood and 0 Soul left", "save"}));
}

}  // namespace
