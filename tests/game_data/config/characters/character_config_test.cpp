/*
 * Looks up character stats and skills in a hero table and a monster table, both parsed anew from
 * inline JSON for each test, so a test may damage its own copy. HeroAndMonsterConfig joins the
 * two, and the tests ask either that or a single table. Group 1 occurs in both tables, which shows
 * which of them answers first.
 */
#include "game_data/config/characters/character_config.h"

#include <gmock/gmock.h>

#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/read_config.h"

namespace {

using namespace JsonConfig::Model;
using testing::ElementsAre;
using testing::ThrowsMessage;

const CharacterId HERO("1_1");
const CharacterId OTHER_HERO("1_2");
const CharacterId MONSTER("4_1");

struct CharacterConfigTest : testing::Test {
  std::shared_ptr<HeroConfig> heroes = ReadConfig<HeroConfig>(R"({
    "constantStat": {"1_1": {"groupId": 1, "name": "Ada", "rotationMode": "ScaleX", "role": "hero"}},
    "levelBasedStat_1_1": {"1_1_1": {"atk": 10, "expToNextLevel": 5},
                           "1_1_2": {"atk": 12, "expToNextLevel": 70}},
    "skills": {"1_NormalAttack2_1": {"groupId": 1, "level": 1, "name": "NormalAttack2"},
               "1_Jump1_1": {"groupId": 1, "level": 1, "name": "Jump1"},
               "1_NormalAttack1_2": {"groupId": 1, "level": 2, "name": "NormalAttack1"}}
  })");
  // Character 1_1 and skill group 1 clash with the heroes. The Brute rows stand in the order 9, 4,
  // 5, so the lowest group is neither the first nor the last row.
  std::shared_ptr<MonsterConfig> monsters = ReadConfig<MonsterConfig>(R"({
    "constantStat": {"1_1": {"groupId": 1, "name": "Impostor"}, "4_1": {"groupId": 4, "name": "Bob"}},
    "levelBasedStat_Normal": {"9_1_1": {"groupId": 9, "ai": "Brute"},
                              "4_1_1": {"groupId": 4, "ai": "Brute", "aggressiveLevel": "LOW"},
                              "5_1_1": {"groupId": 5, "ai": "Brute"}},
    "skills": {"1_Dash1_1": {"groupId": 1, "level": 1, "name": "Dash1"},
               "4_Dash1_1": {"groupId": 4, "level": 1, "name": "Dash1"}}
  })");
};

TEST_F(CharacterConfigTest, HeroesComeBeforeMonsters) {
  const HeroAndMonsterConfig all(heroes, monsters);
  EXPECT_EQ(all.FindBasicStats(HERO).name, "Ada");
  EXPECT_EQ(all.FindBasicStats(MONSTER).name, "Bob");
  EXPECT_EQ(all.FindLevelBasedStats(Difficulty::Normal, HERO, 2).atk, 12);
  EXPECT_EQ(all.FindLevelBasedStats(Difficulty::Normal, MONSTER, 1).ai, "Brute");
  EXPECT_EQ(all.TryFindLevelBasedStats(Difficulty{1}, MONSTER, 1), nullptr);

  // Character 1_2 has no row of its own; its group is enough. NormalAttack goes before Jump
  // although Jump1 stands between the two attacks in the JSON, and the monsters' 1_Dash1_1 stays
  // out.
  EXPECT_THAT(all.ListAllSortedSkillIdOf(OTHER_HERO),
              ElementsAre(SkillId("1_NormalAttack2_1"), SkillId("1_NormalAttack1_2"), SkillId("1_Jump1_1")));
  EXPECT_THAT(all.ListAllSortedSkillIdOf(MONSTER), ElementsAre(SkillId("4_Dash1_1")));

  EXPECT_THAT([&] { all.FindBasicStats(CharacterId("8_1")); },
              ThrowsMessage<Engine::Exception>("Cannot find stats of character id 8_1"));
  EXPECT_THAT([&] { all.FindLevelBasedStats(Difficulty::Normal, MONSTER, 2); },
              ThrowsMessage<Engine::Exception>("Cannot find stats of character id 4_1 2 Normal"));
}

TEST_F(CharacterConfigTest, TheLowestGroupSpeaksForAMind) {
  const HeroAndMonsterConfig all(heroes, monsters);
  EXPECT_EQ(all.GetLevelBasedStatsByAI("Brute")->groupId, 4);
  EXPECT_EQ(all.GetLevelBasedStatsByAI("brute"), nullptr);
  EXPECT_EQ(all.GetLevelBasedStatsByAI("Brute")->ShowAggressiveLevel(), AggressiveLevel::HIGH);
}

TEST_F(CharacterConfigTest, OnlyTheHerosGroupRisesInLevel) {
  EXPECT_EQ(heroes->FindMaxLevel(OTHER_HERO), 2);
  // The cost of leaving level 1 stands in the row of level 2, so it is 70 and not 5. Leaving level
  // 2 would need a row for level 3, hence the exception below.
  EXPECT_EQ(heroes->FindExpRequired(HERO, 1), 70);
  EXPECT_THROW(heroes->FindExpRequired(HERO, 2), Engine::KeyNotFoundException);
  EXPECT_EQ(heroes->FindMaxLevel(MONSTER), std::nullopt);
  EXPECT_EQ(heroes->FindExpRequired(MONSTER, 1), std::nullopt);
}

TEST_F(CharacterConfigTest, NamesAreReadLetterForLetter) {
  const BasicStats& hero = *heroes->FindBasicStats(HERO);
  EXPECT_EQ(hero.ShowRotationMode(), RotationMode::ScaleX);
  // The role was loaded as plain text without complaint. It becomes an enum value when it is asked
  // for, and lower-case "hero" matches none.
  EXPECT_THROW(hero.ShowRole(), Engine::ArgumentException);
  EXPECT_EQ(monsters->FindBasicStats(MONSTER)->ShowRotationMode(), RotationMode::Rotation);
}

TEST_F(CharacterConfigTest, EverySkillNeedsACategoryAndANumber) {
  for (const std::string name : {"", "Jump", "12", "Hop1", "Undefined1"}) {
    // The first pass adds this row and the later ones rename it, so it is the one bad row each
    // time the joined config is built.
    heroes->skills["bad"].name = name;
    EXPECT_THROW(HeroAndMonsterConfig(heroes, monsters), Engine::Exception) << name;
  }
}

}  // namespace
