/*
 * Checks how a random item is rolled from weighted lists and what happens when a list offers
 * nothing. The rolls come from the shared Engine::Random, so seeding it fixes the item, and the
 * number and order of draws are part of what a seed means. One extra or missing draw in the
 * generator gives existing seeds other items and fails the first test. Failures show up as
 * exceptions, some of them with a log line that TakeLog reads.
 */
#include "game_data/equipment/generation/generate_equipment_logic.h"

#include <gmock/gmock.h>

#include "engine/core/random.h"
#include "game_data/equipment/generation/weighted_pick.h"
#include "support/equipment_test.h"
#include "support/message_of.h"

using testing::ElementsAre;
using testing::HasSubstr;

class GenerateEquipmentLogicTest : public EquipmentTest {
 protected:
  const DefaultGenerateEquipmentLogic logic{};
};

TEST_F(GenerateEquipmentLogicTest, ASeedGivesItsItemByTheFixedOrderOfDraws) {
  Engine::Random& random = Engine::Random::Current();
  for (int seed = 0; seed < 50; ++seed) {
    random.Seed(seed);
    const EquipmentConfigId item = logic.GenerateEquipment(7, configs);

    // The same seed again, so the draws below repeat those of the generator one by one.
    random.Seed(seed);
    random.Range(0, 2);  // the slot: only the weapon has a rate
    // The integer Range leaves out its upper end: 0 to 3 can come up here, and 3 alone means rare.
    const bool isRare = random.Range(0, 4) == 3;
    // Can only give 0, but it is repeated in its place so that the later draws line up.
    random.Range(0, 1);
    const float mainRoll = random.Value();
    std::vector<StatType> left{StatType::AtkScale, StatType::Atk, StatType::Hp};
    std::vector<std::pair<StatType, float>> bonuses;
    // A rare item has two bonus stats, since Range(2, 3) gives just 2, and a common one has none
    // to three. That is never more than the three types in left.
    for (int count = isRare ? random.Range(2, 3) : random.Range(0, 4); count > 0; --count) {
      const auto drawn = left.begin() + random.Range(0, static_cast<int>(left.size()));
      bonuses.emplace_back(*drawn, random.Value());
      // Keeps a type from coming twice: if index 0 gave AtkScale, index 0 gives Atk in the next
      // round. The iterator is invalid afterwards, so it is read before this.
      left.erase(drawn);
    }
    const int visualId = random.Range(0, 2) == 0 ? 4 : 9;

    EXPECT_EQ(item.equipmentType, EquipmentType::Weapon);
    EXPECT_EQ(item.rarity, isRare ? Rarity::Rare : Rarity::Common);
    EXPECT_EQ(item.mainStat.StatType(), StatType::Atk);
    EXPECT_EQ(item.mainStat.Value(), mainRoll);
    ASSERT_EQ(item.bonusStats.size(), bonuses.size());
    for (std::size_t i = 0; i < bonuses.size(); ++i) {
      EXPECT_EQ(item.bonusStats[i].StatType(), bonuses[i].first);
      EXPECT_EQ(item.bonusStats[i].Value(), bonuses[i].second);
    }
    EXPECT_EQ(item.visualId, visualId);
  }
}

TEST_F(GenerateEquipmentLogicTest, ARollFailsWhenThereIsNothingToChooseFrom) {
  EXPECT_THROW(logic.GenerateEquipment(8, configs), Engine::KeyNotFoundException);

  const std::vector<EquipmentTypeRate> helmet{{EquipmentType::Helmet, 1}};
  EXPECT_THROW(logic.GenerateEquipment(helmet, {}, {{Grade::One, 1}}, configs), Engine::Exception);
  EXPECT_THROW(logic.GenerateEquipment(helmet, {{Rarity::Rare, 0}}, {{Grade::One, 1}}, configs),
               Engine::Exception);
  EXPECT_THAT(TakeLog(), ElementsAre("error: Array Equipment.RarityRate  is empty", "error: Total Rate 0"));

  // Two bonus stats, of which a helmet can have one.
  EXPECT_EQ(MessageOf([&] {
              // The first bonus uses up the helmet's one stat type, which the message lists as 1,
              // and the second finds none.
              logic.GenerateEquipment(helmet, {{Rarity::Rare, 1}}, {{Grade::One, 1}}, configs);
            }),
            "Not found stat type available for Helmet ignoreList [1]");
}

TEST_F(GenerateEquipmentLogicTest, RatesTooLargeToAddStillGiveAChoice) {
  constexpr int LARGEST = std::numeric_limits<int>::max();
  // The sum of these rates doesn't fit in an int. The pick must still be the first grade on each
  // run, with no seed set, and the same grade given twice keeps the largest rate.
  const std::vector<GradeRate> rates{{Grade::One, LARGEST}, {Grade::Two, LARGEST}};
  EXPECT_EQ(EquipmentUtils::Pick(rates), Grade::One);
  EXPECT_EQ(MiscExtension::ToDict(std::vector<GradeRate>{rates[0], rates[0]}).at(Grade::One), LARGEST);
}

TEST_F(GenerateEquipmentLogicTest, APreferredLookIsTakenOnce) {
  // A preference is a wish: 9 is used and removed from the caller's list, while the helmet's 4
  // isn't taken and look 1 comes out.
  std::vector<VisualIdPrefer> prefers{{EquipmentType::Helmet, {4}}, {EquipmentType::Weapon, {7, 9}}};
  EXPECT_EQ(EquipmentUtils::GenerateVisualId(EquipmentType::Weapon, Rarity::Rare, configs, &prefers), 9);
  EXPECT_THAT(prefers[1].visualIds, ElementsAre(7));
  EXPECT_EQ(EquipmentUtils::GenerateVisualId(EquipmentType::Helmet, Rarity::Rare, configs, &prefers), 1);
}

TEST_F(GenerateEquipmentLogicTest, ASampleLogsHowOftenEachChoiceCame) {
  // The three picks can only be rings, since the weapon's rate is 0. The delta is the picked 100
  // percent less the configured 60.
  EquipmentUtils::Sample({{EquipmentType::Weapon, 0}, {EquipmentType::Ring, 60}}, 3);
  EXPECT_THAT(
      TakeLog(),
      ElementsAre(HasSubstr("Type: Ring , Pick Count: 3 , Pick Rate: 100, Config Rate: 60, Delta: 40")));
}
