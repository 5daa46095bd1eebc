/*
 * Starts a ConfigManager on a folder of asset files and checks what can be read from it
 * afterwards. The fixture first writes a harmless file for each general config; a test then
 * overwrites the ones it is about and calls Init, which turns the promise of the start into a
 * text. The files must therefore be in place before Init. Later lookups go through GetConfig, and
 * faults that don't stop the start are found in the log.
 */
#include "game_data/config/config_manager.h"

#include <gmock/gmock.h>

#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/game_config_constant.h"
#include "support/application_test.h"

namespace {

using namespace JsonConfig::Model;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

struct ConfigManagerTest : ApplicationTest {
  ConfigManagerTest() {
    for (const std::string name :
         {"DungeonConfig", "HeroConfig", "MonsterConfig", "EquipmentGenerationConfig",
          "RandomEquipmentConfig", "EnhanceEquipmentConfig", "CharacterInitConfig", "EquipmentVisualConfig",
          "DungeonFirstTimeRewardConfig", "CharacterLevelUpRewardConfig", "GameConfigConstant"}) {
      Write(name, "{}");
    }
    // This config needs its firstNames member: a bare {} would log an error and upset the tests
    // that compare the whole log.
    Write("RandomDisplayNameConfig", "{'firstNames': {}}");
  }

  void Write(const std::string& name, std::string_view text) const {
    WriteAsset("Config/General/" + name + ".txt", text);
  }

  // "ready", or why not.
  std::string Init(ResourceLoadMode mode = ResourceLoadMode::Instantly) {
    // Stays "nothing" until the promise settles, so a start that never ends can be told from one
    // that fails.
    std::string outcome = "nothing";
    manager.Init(Utils::Context::Dungeon, mode)
        .Then([&] { outcome = "ready"; })
        .Catch([&](const std::exception_ptr& reason) { outcome = Engine::Describe(reason).message; });
    // An async start must not settle within the call itself; it needs frames to go on. In the
    // other mode the outcome has to be known as soon as Init returns.
    if (mode == ResourceLoadMode::Async) {
      EXPECT_EQ(outcome, "nothing");
      RunFrames(20);
    }
    return outcome;
  }

  const SkillStats* FindSkill(const std::string& id) const {
    return manager.GetConfig<HeroAndMonsterConfig>().TryFindSkillStats(SkillId(id));
  }

  ConfigManager manager;
};

TEST_F(ConfigManagerTest, ReadsAllFilesOverFrames) {
  Write("DungeonConfig", R"({
    // Comments, single quotes and unknown members are fine.
    "dungeons": {'b': {"mapId": 4, "nodeId": 2, "blood": 30, "shoeSize": 43},
                 'a': {"mapId": 4, "nodeId": 2, "blood": 99}}
  })");
  Write("GameConfigConstant", R"({"constant": {"highestMapPlayable": "5_10_Normal"}})");
  ASSERT_EQ(Init(ResourceLoadMode::Async), "ready");

  // Rows "b" and "a" are for the same node. The first in the file answers, so blood is 30 and not
  // 99, and the absent exp reads as 0.
  const auto& node = manager.GetConfig<DungeonConfig>().FindNode(4, 2);
  EXPECT_EQ(node.blood, 30);
  EXPECT_EQ(node.exp, 0);
  EXPECT_EQ(manager.GetConfig<GameConfigConstant>().constant.HighestMapPlayable().MapId(), 5);
}

TEST_F(ConfigManagerTest, MergesTheSkillsOfEachGroup) {
  // The groups in constantStat decide which skill files are read: group 1 leads to 1_SkillConfig
  // and group 3 to 3_SkillConfig.
  Write("HeroConfig", R"({
    "constantStat": {"1_1": {"groupId": 1, "subId": 1}, "3_1": {"groupId": 3, "subId": 1}},
    "skills": {"1_Jump1_1": {"groupId": 1, "level": 1, "name": "Jump1", "damageScale": 5},
               "1_Dash1_1": {"groupId": 1, "level": 1, "name": "Dash1", "damageScale": 6}}
  })");
  // Group 3 is now in both tables, and twice in this one.
  Write("MonsterConfig", R"({"constantStat": {"3_1": {"groupId": 3}, "3_2": {"groupId": 3}}})");
  Write("1_SkillConfig", R"({
    "skills": {"1_Jump1_1": {"groupId": 1, "level": 1, "name": "Jump1", "damageScale": 7}},
    "resources": {"1_Jump1_1": {"cooldown": 1.5}}
  })");
  // A file of one group can have skills of another. The group that comes later wins.
  Write("3_SkillConfig", R"({
    "skills": {"1_Jump1_1": {"groupId": 1, "level": 1, "name": "Jump1", "damageScale": 8},
               "3_Skill2_1": {"groupId": 3, "level": 1, "name": "Skill2"}},
    "resources": {"3_Skill2_1": {"cooldown": 9}}
  })");
  ASSERT_EQ(Init(ResourceLoadMode::Async), "ready");

  // Jump1 has damageScale 5 in HeroConfig, 7 in the file of group 1 and 8 in that of group 3; the
  // last one read stays. Dash1 is in neither skill file and keeps its 6, so the files add to the
  // table and don't replace it as a whole.
  EXPECT_EQ(FindSkill("1_Jump1_1")->damageScale, 8);
  EXPECT_EQ(FindSkill("1_Dash1_1")->damageScale, 6);
  EXPECT_EQ(FindSkill("3_Skill2_1")->SkillId(), SkillId("3_Skill2_1"));
  EXPECT_NE(manager.GetConfig<MonsterConfig>().FindSkillStats(SkillId("3_Skill2_1")), nullptr);
  const auto& all = manager.GetConfig<HeroAndMonsterConfig>();
  // Resources are merged apart from skills. The file of group 3 replaced the skill row of Jump1
  // but has no resources for it, so the cooldown from the file of group 1 survives.
  EXPECT_EQ(all.TryFindSkillResources(SkillId("1_Jump1_1"))->cooldown, 1.5f);
  EXPECT_EQ(all.TryFindSkillResources(SkillId("3_Skill2_1"))->cooldown, 9);
}

TEST_F(ConfigManagerTest, ABrokenFileCostsOnlyItsOwnConfig) {
  Write("EquipmentVisualConfig", "{");
  Write("MonsterConfig", R"({"constantStat": {"4_1": {"groupId": 4}}})");
  // Valid JSON, but a list where an object is needed, so it fails like the cut-off text above.
  Write("4_SkillConfig", "[]");
  ASSERT_EQ(Init(), "ready");
  // Each fault logs two lines, the name of the file and then the exception. The general configs
  // come before the skill files.
  EXPECT_THAT(TakeLog(),
              ElementsAre("error: Error processing config file of name 'EquipmentVisualConfig'",
                          HasSubstr("JsonException"),
                          "error: ConfigManager: error while processing config of name '4_SkillConfig'",
                          HasSubstr("JsonException")));

  EXPECT_NO_THROW(manager.GetConfig<DungeonConfig>());
  EXPECT_THROW(manager.GetConfig<EquipmentVisualConfig>(), Engine::KeyNotFoundException);
  EXPECT_THAT(TakeLog(), ElementsAre("error: Config of type 'JsonConfig.Model.EquipmentVisualConfig' is not "
                                     "existed"));
}

TEST_F(ConfigManagerTest, WhatStopsTheStartIsItsOutcome) {
  const auto outcomeWith = [&](const std::string& name, std::string_view text) {
    Write(name, text);
    // Each call starts over. The manager forgets its configs, and the loader's cache is cleared so
    // that the text just written is read and not the one of an earlier call.
    manager = {};
    ResourceLoaderPromise::ClearAllCache();
    const std::string outcome = Init();
    EXPECT_THAT(TakeLog(), Not(IsEmpty()));
    EXPECT_THROW(manager.GetConfig<HeroAndMonsterConfig>(), Engine::Exception);
    // The failed lookup above logs a line of its own. Left in the log, it would let the next call
    // pass its check for a non-empty log even if that start logged nothing.
    TakeLog();
    return outcome;
  };
  // Unlike the broken visual config of the test above, the hero table is needed by a later step of
  // the start, so its loss ends the start.
  EXPECT_EQ(outcomeWith("HeroConfig", "oops"), "Config of type 'JsonConfig.Model.HeroConfig' is not existed");
  // The table itself is fine, but group 7 has no skill file. A missing file stops the start, while
  // an unreadable one was merely logged.
  EXPECT_EQ(outcomeWith("HeroConfig", R"({"constantStat": {"7_1": {"groupId": 7}}})"),
            "Resource with path 'Config/General/7_SkillConfig' does not exist");

  std::filesystem::remove(assets / "Config/General/DungeonConfig.txt");
  // HeroConfig is made harmless again, which leaves the removed file as the one cause.
  EXPECT_EQ(outcomeWith("HeroConfig", "{}"),
            "Resource with path 'Config/General/DungeonConfig' does not exist");
  EXPECT_NO_THROW(manager.GetConfig<GameConfigConstant>()) << "the others can still be read";
}

}  // namespace
