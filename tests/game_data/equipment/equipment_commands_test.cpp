/*
 * Dispatches the signals for enhancing, selling, wearing and taking off equipment, and checks what
 * their commands do and in which order. Watched signals, metric events and saves all write to one
 * journal, so TakeJournal shows their order across these parts and leaves it empty for the next
 * step. The state of the hero and the items is checked beside it. Setup done directly on the hero
 * or the inventory leaves no lines in the journal.
 */
#include "game_data/equipment/equipment_commands.h"

#include "game_data/equipment/auto_equip_equipment_parameter.h"
#include "game_data/rewards/currency_signals.h"
#include "support/progress_test.h"

namespace {

using Items = std::vector<std::shared_ptr<EquipmentCollectData>>;
using Lines = std::vector<std::string>;

class EquipmentCommandsTest : public ProgressTest {
 protected:
  EquipmentCommandsTest() {
    commands.Bind<SellAllEquipmentSignal>().To<SellAllEquipmentCmd>();
    Watch<RemoveEquipmentSignal>("remove");
    Signal<AddBloodSignal>().AddListener([this](int amount, AddReason reason) {
      Note(fmt::format("add {} Blood: {}", amount, EnumText(reason)));
    });
    Watch<OnSellEquipmentSignal>("sold");
    Watch<OnSellAllEquipmentSuccessSignal>("all sold");
  }

  // It sells for three quarters of its main stat.
  std::shared_ptr<EquipmentCollectData> Own(EquipmentType type = EquipmentType::Weapon,
                                            float mainStat = 100) {
    return hero->InventoryData().AddEquipment(Item(type, mainStat));
  }
  // Gives the collect id of the item in the slot, or -1 when the slot is empty.
  int Worn(EquipmentType slot) { return hero->PresetData(Preset::Pve).GetEquippedEquipmentCollectId(slot); }
};

TEST_F(EquipmentCommandsTest, AnEnhancementIsPaidDoneToldAndSavedInThisOrder) {
  const auto weapon = Own();
  weapon->SetEnhanceLevel(2);
  const auto state = [&] {
    return fmt::format("{} Blood, level {}", hero->GetBlood(), weapon->EnhanceLevel());
  };
  // The listeners note the state at the moment they are called: payment is announced while the
  // hero still has 59 Blood and the item is at level 2, and the enhancement once both have
  // changed.
  Signal<ConsumeBloodSignal>().AddListener([&](int, ConsumeReason) { Note("pay at " + state()); });
  Signal<OnEnhanceEquipmentSignal>().AddListener([&](const auto&) { Note("enhanced at " + state()); });
  hero->AddBlood(59, AddReason::Developer);

  Signal<EnhanceEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(TakeJournal(), (Lines{"pay at 59 Blood, level 2", "enhanced at 29 Blood, level 3",
                                  "Coreloop_UpgradeEquipment", "save"}));

  // The step from level 2 costs 59 - 29 = 30 Blood, and the hero is now one short. Nothing is
  // paid, told or sent as an event, but the game is still saved.
  weapon->SetEnhanceLevel(2);
  Signal<EnhanceEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(state(), "29 Blood, level 2");
  EXPECT_EQ(TakeJournal(), Lines{"save"});
}

TEST_F(EquipmentCommandsTest, AWornItemIsTakenOffPaidAndToldWhenItIsSold) {
  const auto weapon = Own();
  Signal<EquipEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(Worn(EquipmentType::Weapon), 1);

  Signal<SellEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(Worn(EquipmentType::Weapon), -1);
  EXPECT_EQ(hero->GetBlood(), 75);
  // The save comes before the sale is told, so listeners of OnSellEquipmentSignal run when it has
  // been requested already.
  const Lines sale{"remove", "add 75 Blood: SellEquipment", "save", "sold", "Coreloop_SellEquipment"};
  EXPECT_EQ(TakeJournal(), sale);

  // A second tap, also when a new item has got the number of the old one.
  Signal<SellEquipmentSignal>().Dispatch(weapon);
  // The old weapon still carries its number, so the number alone can't show whether it is owned.
  // The sale has to leave the new item alone, and it is the one that remains below.
  Own();
  Signal<SellEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(TakeJournal(), Lines{});
  EXPECT_EQ(hero->GetBlood(), 75);
  EXPECT_EQ(hero->InventoryData().GetAllEquipmentCollectDatas().size(), 1);
}

TEST_F(EquipmentCommandsTest, AListIsPaidAtOnceAndEachItemOnce) {
  const auto sold = Own();
  const auto first = Own(EquipmentType::Weapon, 200);
  const auto second = Own(EquipmentType::Weapon, 400);
  // Removed behind the commands' back, so the list below holds an item that is no longer owned.
  hero->InventoryData().RemoveEquipment(*sold);

  // Of the four entries two count: the sold item is passed over, and so is the second mention of
  // the first. 200 and 400 bring 150 + 300 = 450 Blood, paid in one sum after both are removed.
  Signal<SellAllEquipmentSignal>().Dispatch({first, sold, second, first});
  EXPECT_EQ(TakeJournal(),
            (Lines{"remove", "remove", "add 450 Blood: SellEquipment", "save", "all sold", "save"}));
  EXPECT_EQ(hero->GetBlood(), 450);

  // An empty list takes the same way to its end, with a payment of 0 and both saves.
  Signal<SellAllEquipmentSignal>().Dispatch({});
  EXPECT_EQ(TakeJournal(), (Lines{"add 0 Blood: SellEquipment", "save", "all sold", "save"}));
}

TEST_F(EquipmentCommandsTest, AnItemWithoutAPriceCostsTheHeroNothing) {
  // Braces are evaluated from left to right, so the items enter the inventory in the order of this
  // list, which the comparison below relies on.
  const Items items{Own(EquipmentType::Pant), Own()};
  // Pant has no price. The exception comes before an item is removed or Blood is added, so the
  // weapon is kept as well.
  EXPECT_THROW(Signal<SellAllEquipmentSignal>().Dispatch(items), Engine::KeyNotFoundException);
  EXPECT_EQ(hero->InventoryData().GetAllEquipmentCollectDatas(), items);
  EXPECT_EQ(TakeJournal(), Lines{});
}

TEST_F(EquipmentCommandsTest, TakingOffIsToldEvenWhenTheItemWasNotWorn) {
  Watch<OnUnequipEquipmentSignal>("taken off");
  const auto worn = Own();
  Signal<EquipEquipmentSignal>().Dispatch(worn);
  // This second weapon was never put on. The slot keeps the worn one, since it is cleared for the
  // item it holds and not for its type, yet the signal is sent.
  Signal<UnequipEquipmentSignal>().Dispatch(Own());
  EXPECT_EQ(Worn(EquipmentType::Weapon), worn->CollectId());
  Signal<UnequipEquipmentSignal>().Dispatch(worn);
  EXPECT_EQ(Worn(EquipmentType::Weapon), -1);
  EXPECT_EQ(TakeJournal(), (Lines{"taken off", "taken off"}));
}

TEST_F(EquipmentCommandsTest, AutoEquipShowsWhatItWillChange) {
  Watch<OnAutoEquipEquipmentSignal>("put on");
  const auto oldWeapon = Own();
  const auto ring = Own(EquipmentType::Ring, 5);
  const auto newWeapon = Own(EquipmentType::Weapon, 300);
  Signal<EquipEquipmentSignal>().Dispatch(oldWeapon);
  Signal<EquipEquipmentSignal>().Dispatch(ring);
  hero->SetLevel(2.9f);

  const auto choice =
      std::make_shared<AbsAutoEquipEquipmentToCharacterParameter>(Items{newWeapon, ring}, hero, configs);
  // The hero's own 20, the old weapon's 100 and the ring's 5. Afterwards the new weapon's 300
  // stands in for the 100, and the ring, worn already, is not counted twice.
  EXPECT_FLOAT_EQ(choice->StatBefore().Attack.GetFinalValue(), 20 + 100 + 5);
  EXPECT_FLOAT_EQ(choice->StatAfter().Attack.GetFinalValue(), 20 + 300 + 5);
  // Making the choice just computes both sums; the hero changes when it is dispatched.
  EXPECT_EQ(Worn(EquipmentType::Weapon), oldWeapon->CollectId());

  Signal<AutoEquipEquipmentSignal>().Dispatch(choice);
  EXPECT_EQ(Worn(EquipmentType::Weapon), newWeapon->CollectId());
  EXPECT_EQ(Worn(EquipmentType::Ring), ring->CollectId());
  // Two items were in the choice, but the change is told once.
  EXPECT_EQ(TakeJournal(), Lines{"put on"});
}

TEST_F(EquipmentCommandsTest, AnEventThatFailsStopsNothing) {
  struct Broken final : Receiver {
    void Obtain(const Metrics::Metric&) override { throw Engine::Exception("no network"); }
  };
  metrics->AddReceiver(std::make_shared<Broken>());
  const auto weapon = Own();
  hero->AddBlood(100, AddReason::Developer);
  Signal<EnhanceEquipmentSignal>().Dispatch(weapon);
  EXPECT_EQ(weapon->EnhanceLevel(), 1);
  // The receiver that throws doesn't keep the event from the journal or the command from its save;
  // the failure leaves one line in the log.
  EXPECT_EQ(TakeJournal(), (Lines{"Coreloop_UpgradeEquipment", "save"}));
  EXPECT_EQ(TakeLog().size(), 1);
}

}  // namespace
