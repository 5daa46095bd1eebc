/*
 * Reads the tables that shape a hero's progress from inline JSON: the equipment of a new hero, the
 * rewards for rising in level, and the display names. The first two are plain lookups and need no
 * fixture. The names are tested on ApplicationTest because a parse fault there goes to the log,
 * which TakeLog returns, and not to the caller.
 */
#include <gmock/gmock.h>

#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/characters/random_display_name_config.h"
#include "game_data/config/read_config.h"
#include "game_data/equipment/generation/random_equipment_with_enhance.h"
#include "support/application_test.h"

namespace {

using namespace JsonConfig::Model;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

TEST(CharacterInitConfig, FillsEachSlotOfANewHero) {
  const auto config = ReadConfig<CharacterInitConfig>(R"({"config": {
    "z": {"groupId": 1, "blood": 100, "weapon": 1, "helmet": 2, "chestArmor": 3, "pant": 4, "ring": 5,
          "amulet": 6, "equipments": ["12_3", "7_0"]},
    "a": {"groupId": 1, "blood": 200}
  }})");
  // Both rows are for group 1. The first one in the text, "z", answers with 100 blood, although
  // "a" would come first by key.
  const CharacterInitInfo& start = *config->GetCharacterInitInfo(1);
  EXPECT_EQ(start.blood, 100);
  std::vector<int> ids;
  for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) ids.push_back(start.GetRandomEquipmentId(type));
  EXPECT_THAT(ids, ElementsAre(1, 2, 3, 4, 5, 6));
  // The six slots are numbered from 0, so 6 is one past the last; the answer is -1 and no
  // exception.
  EXPECT_EQ(start.GetRandomEquipmentId(EquipmentType{6}), -1);

  // An entry is the id and the enhance level joined by an underscore: "12_3" is id 12 at level 3.
  const auto more = start.GetRandomEquipmentWithEnhances();
  ASSERT_EQ(more.size(), 2u);
  EXPECT_EQ(more[0].randomEquipmentId, 12);
  EXPECT_EQ(more[0].enhanceLevel, 3);
  EXPECT_EQ(config->GetCharacterInitInfo(2), nullptr);
}

TEST(CharacterLevelUpRewardConfig, GivesWhatLiesOnTheWay) {
  const auto config = ReadConfig<CharacterLevelUpRewardConfig>(R"({"rewards": {
    "6": {"level": 6, "soul": 60, "blood": 6}, "4": {"level": 4, "soul": 40, "blood": 4},
    "3": {"level": 3, "soul": 30}, "4 again": {"level": 4, "soul": 1000}, "7": {"level": 7, "soul": 70}
  }})");
  // The start level is left out and the end level counts, so 3 to 6 gives levels 4 and 6, in
  // rising order though 6 comes first in the text. The second row of level 4 is ignored: the soul
  // is 40 + 60 = 100, not 1100.
  const auto gained = config->GetLevelUpRewards(3, 6);
  ASSERT_EQ(gained.size(), 2u);
  EXPECT_EQ(gained[0].level, 4);
  EXPECT_EQ(gained[1].level, 6);
  EXPECT_EQ(MiscExtension::GetTotalSoul(gained), 100);
  EXPECT_EQ(MiscExtension::GetTotalBlood(gained), 10);
  EXPECT_THAT(config->GetLevelUpRewards(4, 4), IsEmpty());
  EXPECT_THAT(config->GetLevelUpRewards(6, 3), IsEmpty());
}

struct RandomDisplayNameConfigTest : ApplicationTest {};

TEST_F(RandomDisplayNameConfigTest, ABrokenFileGivesTheNamesBeforeTheFault) {
  const auto namesIn = [](const std::string& text) {
    return ReadConfig<RandomDisplayNameConfig>(text)->GetFirstNames();
  };
  EXPECT_THAT(namesIn(R"({"firstNames": {"2": {"firstName": "Bob"}, "1": {"firstName": "Ada"}}})"),
              ElementsAre("Bob", "Ada"));
  EXPECT_THAT(TakeLog(), IsEmpty());

  // Names read before the fault are kept. A missing firstName is as much a fault as one of the
  // wrong type.
  EXPECT_THAT(namesIn(R"({"firstNames": {"2": {"firstName": "Bob"}, "1": {"firstName": 5}}})"),
              ElementsAre("Bob"));
  EXPECT_THAT(namesIn(R"({"firstNames": {"2": {"firstName": "Bob"}, "1": {}}})"), ElementsAre("Bob"));
  EXPECT_THAT(namesIn("{}"), IsEmpty());
  EXPECT_THAT(namesIn("{"), IsEmpty());
  // One line for each of the four faulty texts above, the empty object included.
  EXPECT_THAT(TakeLog(),
              testing::AllOf(testing::SizeIs(4), testing::Each(StartsWith("error: parse random "
                                                                          "name config error: "))));
}

}  // namespace
