/*
 * Checks how two items are ranked, how their stat differences are worked out, and which owned
 * items a list shows in what order. Items enter the hero's inventory through Own, which numbers
 * them from 1, and can be put into the Pve preset through Wear. Results are compared as lists of
 * these ids, so the order of the Own calls in a test decides which numbers it expects.
 */
#include "game_data/equipment/equipment_comparison.h"

#include <gmock/gmock.h>

#include "game_data/equipment/collect_data_rules.h"
#include "game_data/profile/main_character_data.h"
#include "support/equipment_test.h"

using namespace EquipmentUtils;
using enum EquipmentType;
using testing::ElementsAre;
using testing::IsEmpty;

class EquipmentComparisonTest : public EquipmentTest {
 protected:
  // Collect ids count up from 1.
  std::shared_ptr<EquipmentCollectData> Own(const EquipmentConfigId& item) {
    return hero.InventoryData().AddEquipment(item);
  }
  void Wear(const EquipmentCollectData& item) { hero.PresetData(Preset::Pve).EquipEquipment(item); }

  // The rule picks the items and the comparer sorts them, so one id list checks both at once.
  std::vector<int> Shown(const IGetCollectDataRule& rule) {
    return Ids(hero.InventoryData().GetListEquipment(EquipmentCollectDataComparer(configs), rule));
  }
  template <class Items>
  static std::vector<int> Ids(const Items& items) {
    std::vector<int> ids;
    for (const auto& item : items) ids.push_back(item->CollectId());
    return ids;
  }

  MainCharacterData hero;
};

TEST_F(EquipmentComparisonTest, AnItemIsStrongerByItsMainStatThenByItsBonusStats) {
  const Stat bonus(StatType::Atk, 0);
  struct Case {
    float current;
    float target;
    std::vector<Stat> targetBonus;
    bool stronger;
  };
  // With 10.7 and 10.2 both whole parts are 10, so a single bonus stat decides, even one worth 0.
  // A lower whole part can't be made up for: 9.9 with a bonus loses to 10.1. Without bonuses a
  // larger fraction is still enough, as from 10.1 to 10.9.
  const Case cases[] = {{10.7f, 10.2f, {}, false}, {10.7f, 10.2f, {bonus}, true}, {10.9f, 11.0f, {}, true},
                        {10.1f, 10.9f, {}, true},  {10.1f, 9.9f, {bonus}, false}, {10, 10, {}, false}};
  for (const Case& c : cases) {
    const EquipmentCollectData current(Item(Weapon, c.current), 1);
    const EquipmentCollectData target(Item(Weapon, c.target, c.targetBonus), 2);
    EXPECT_EQ(IsEquipmentStronger(&current, target, configs), c.stronger) << c.current << " to " << c.target;
  }
}

TEST_F(EquipmentComparisonTest, TheStrongestOfEachSlotIsTheFirstOfEquals) {
  Own(Item(Helmet, 20));
  Own(Item(Weapon, 30));
  Own(Item(Weapon, 30));
  Wear(*Own(Item(Helmet, 20)));
  Own(Item(Weapon, 5));
  // Weapon 2 comes before its equal 3, and the worn helmet 4 stays because helmet 1 is only as
  // strong.
  EXPECT_THAT(Ids(GetListEquipmentStrongerThanCurrentEquippedEquipment(hero, configs)), ElementsAre(2, 4));

  // What is worn but no longer owned counts as nothing.
  hero.InventoryData().RemoveEquipment(*hero.InventoryData().GetEquipment({4}));
  EXPECT_EQ(GetEquippedEquipment(hero, Helmet), nullptr);
  EXPECT_THAT(Ids(GetListEquipmentStrongerThanCurrentEquippedEquipment(hero, configs)), ElementsAre(2, 1));
}

TEST_F(EquipmentComparisonTest, StatsAreComparedAsFarAsTheyAreShown) {
  const EquipmentCollectData a(
      Item(Weapon, 150.9f, {{StatType::AtkScale, 0.123456f}, {StatType::AtkScale, 1}, {StatType::Atk, 0.9f}}),
      1);
  const EquipmentCollectData b(Item(Weapon, 140.1f, {{StatType::AtkScale, 0.1f}}, Rarity::Rare), 2);
  const EquipmentStatCompare compare = StatComparer(&a, &b, configs);
  EXPECT_EQ(compare.mainStatDelta, 10);
  // 12.34% less 10% leaves 2.34%. The second AtkScale adds nothing to it, and the Atk bonus of 0.9
  // is cut to 0 and gets no entry.
  EXPECT_THAT(compare.bonusStatDelta,
              ElementsAre(testing::Pair(StatType::AtkScale, testing::FloatEq(0.0234f))));

  EquipmentConfigId otherMainStat = Item(Helmet, 20);
  otherMainStat.mainStat = {StatType::Def, 0.02f};
  const EquipmentCollectData c(otherMainStat, 3);
  // Main stats of different types aren't subtracted, so 150.9 against a Def of 0.02 gives 0.
  EXPECT_EQ(StatComparer(&a, &c, configs).mainStatDelta, 0);
  EXPECT_THAT(StatComparer(&a, nullptr, configs).bonusStatDelta, IsEmpty());
}

TEST_F(EquipmentComparisonTest, ListsShowTheStrongestFirstAndNothingThatIsWorn) {
  Wear(*Own(Item(Weapon, 900)));
  Own(Item(Helmet, 150.1f, {}, Rarity::Rare));
  Own(Item(Helmet, 150.9f));
  Own(Item(Ring, 150.5f));
  Own(Item(Helmet, 150));
  Own(Item(Weapon, 200));
  // Items 2 to 5 all show 150, so its fraction doesn't put 3 ahead: the rare helmet 2 leads, then
  // ring 4, then the other helmets.
  EXPECT_THAT(Shown(GetEquipmentWithoutUsed(hero)), ElementsAre(6, 2, 4, 3, 5));
  EXPECT_THAT(Shown(GetEquipmentByCategoryRule(EquipmentCategory::Armor, hero)), ElementsAre(2, 3, 5));
  EXPECT_THAT(Shown(GetEquipmentByCategoryRule(EquipmentCategory::Costume, hero)), IsEmpty());

  std::vector<EquipmentCombinedType> categories{EquipmentCombinedType::Armor};
  const std::vector<Rarity> rarities{Rarity::Common, Rarity::Uncommon};
  const GetAllEquipmentCanSellRule canSell(hero, categories, rarities);
  EXPECT_THAT(Shown(canSell), ElementsAre(3, 5));
  // The rule refers to the caller's vector, so it sees a category added after it was built, and
  // the vector has to outlive it. Weapon 1 stays out because it is worn.
  categories.push_back(EquipmentCombinedType::Weapon);
  EXPECT_THAT(Shown(canSell), ElementsAre(6, 3, 5));
}
