/*
 * Checks the way from the text of a spawner file to the config that the rules are built from. Read
 * wraps a piece of JSON into a template, as a real file has it, and deserializes it;
 * DefaultDungeonConfig then adds up positions and turns triggers and spawns into a class name with
 * a list of strings, the cookies. The order of those strings is the contract with the classes that
 * read them, so the tests compare whole lists.
 */
#include <gmock/gmock.h>

#include "dungeon/config/dungeon_config.h"
#include "dungeon/model/triggers.h"
#include "dungeon/scene_components.h"
#include "engine/scene/template.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace DungeonLogic {
namespace {

using testing::ElementsAre;

class SpawnConfigTest : public ApplicationTest {
 protected:
  // Has to come before the first Read, whose template refers to a component by its name.
  SpawnConfigTest() { NameDungeonSceneComponents(); }

  // The file of a spawner with the text of a config in it, in lines.
  const DungeonSpawnConfig::Config& Read(std::string_view json) {
    std::string lines = Engine::WriteJson(
        std::vector<std::string>{std::string(json.substr(0, 9)), std::string(json.substr(9))},
        Engine::JsonFormat::Data);
    file = Engine::Template::Read(fmt::format(
        R"({{ "name": "Node", "components": {{ "DungeonSpawnConfig": {{ "config": {} }} }} }})", lines));
    auto& config = file->Root().Require<DungeonSpawnConfig>();
    config.Deserialize();
    return config.ConfigObject();
  }

  // Owns the config that Read returns by reference. The next Read replaces it, and with it ends
  // the earlier reference.
  std::shared_ptr<Engine::Template> file;
};

TEST_F(SpawnConfigTest, PlacesSpawnsFromStageAndWave) {
  const auto& config = Read(R"({
    "heroPosition": {"x": 3, "y": 1},
    "stages": [{"position": {"x": 100, "y": 0}, "waves": [{"relativePosition": {"x": 5, "y": 2}, "challenges": [
      {"spawn": {"monsterId": "5004_1", "relativePosition": {"x": 1, "y": 0}, "spawnCount": 3},
       "trigger": {"__type__": "Assets.Scripts.Config.DungeonSpawnConfig+DistanceTrigger, Assembly",
                   "__value__": {"triggerName": "WaitForDistance", "distance": 0.1}}},
      {"spawn": {"monsterId": "5004_1", "monsterLevel": 4, "xAxisDensity": 2, "facingDirection": "Right",
                 "skillPool": "1,2", "spawnInterval": 0.25, "xAxisAmplitude": 1.5, "spawnCount": 1},
       "trigger": {"__type__": "Assets.Scripts.Config.DungeonSpawnConfig+TimeTrigger",
                   "__value__": {"triggerName": "WaitForSeconds", "waitTime": 2}}}]}]}],
    "gates": [{"location": {"x": 7, "y": 8}, "prefabPath": "Gate"}],
    "stageActivators": [{"location": {"x": 9.5, "y": 1}}]
  })");
  EXPECT_EQ(config.heroPosition, glm::vec2(3, 1));
  EXPECT_EQ(config.gates[0].location, glm::vec2(7, 8));

  const DungeonConfig dungeon = DefaultDungeonConfig(config);
  const std::vector<ChallengeConfig>& challenges = dungeon.stageList.at(0).waveList.at(0).challengeList;
  ASSERT_EQ(challenges.size(), 2u);
  EXPECT_EQ(challenges[0].startTrigger.className, WaitForDistanceTrigger::TypeName);
  // The distance is followed by the place of the spawn, which is the sum of stage, wave and spawn:
  // 100 + 5 + 1 = 106 and 0 + 2 + 0 = 2.
  EXPECT_EQ(challenges[0].startTrigger.cookies, Cookies({"0.1", "106", "2"}));
  // What the text leaves out appears with its default: no interval, no spread, a density of 1,
  // facing Left, skill pool 1 and level 1.
  EXPECT_EQ(challenges[0].spawnConfig.cookies,
            Cookies({"5004_1", "1", "0", "3", "106", "2", "0", "1", "Left", "1", "1"}));
  EXPECT_EQ(challenges[1].startTrigger.className, WaitForSecondsTrigger::TypeName);
  EXPECT_EQ(challenges[1].startTrigger.cookies, Cookies({"2"}));
  // This spawn has no position of its own and so stands at that of its wave, 100 + 5 = 105. The
  // level comes last, although the text gives it early.
  EXPECT_EQ(challenges[1].spawnConfig.cookies,
            Cookies({"5004_1", "1", "0.25", "1", "105", "2", "1.5", "2", "Right", "1,2", "4"}));
  // Of the location only x is passed on.
  EXPECT_EQ(dungeon.stageActivatorList.at(0).cookies, Cookies({"9.5"}));
  EXPECT_EQ(dungeon.gateList.size(), 1u);
}

TEST_F(SpawnConfigTest, RefusesATriggerThatIsNotWhatItsNameSays) {
  const auto failure = [&](std::string_view record, std::string_view name) {
    const auto& config = Read(fmt::format(
        R"({{"stages": [{{"waves": [{{"challenges": [{{"trigger":
          {{"__type__": "Assets.Scripts.Config.DungeonSpawnConfig+{}", "__value__": {{"triggerName": "{}"}}}}}}]}}]}}]}})",
        record, name));
    return MessageOf([&] { DefaultDungeonConfig(config); });
  };
  EXPECT_EQ(failure("TimeTrigger", "WaitForSeconds"), "");
  EXPECT_EQ(failure("TimeTrigger", "WaitForRain"), "Not recognized trigger name of 'WaitForRain'");
  // Both names are known here, but the record is of the other kind. This is noticed when the
  // config is converted, not when it is read.
  EXPECT_THAT(failure("TimeTrigger", "WaitForDistance"), testing::HasSubstr("has to be a"));
  // Without "__type__" the record can't be told apart, and reading it fails already.
  EXPECT_THROW(Read(R"({"stages": [{"waves": [{"challenges": [{"trigger": {"waitTime": 2}}]}]}]})"),
               Engine::Exception);
}

TEST_F(SpawnConfigTest, CountsWhoWillCome) {
  const auto& config = Read(R"({"stages": [
    {"waves": [{"challenges": [{"spawn": {"monsterId": "b", "spawnCount": 9}}]},
               {"challenges": [{"spawn": {"monsterId": "a", "spawnCount": 1}},
                               {"spawn": {"monsterId": "b", "spawnCount": 2}}]}]},
    {"waves": [{"challenges": [{"spawn": {"monsterId": "a"}}, {"spawn": {"monsterId": "a"}},
                               {"spawn": {"monsterId": "a"}}]}]}
  ]})");
  // 9 + 1 + 2 from the first stage. The three spawns of the second name no count and add 0.
  EXPECT_EQ(config.CountMonster(), 12);
  EXPECT_THAT(config.ListAllMonsterId(), ElementsAre("b", "a", "b", "a", "a", "a"));
  std::vector<std::string> highest;
  for (const auto& [id, count] : config.ShowHighestSpawnCountForEachMonster()) {
    highest.push_back(fmt::format("{} {}", id, count));
  }
  // Counts spawn entries, not monsters, and takes the highest number within a stage: b has two in
  // the first, over both waves and in spite of its count of 9, and a has one there but three in
  // the second.
  EXPECT_THAT(highest, ElementsAre("b 2", "a 3")) << "in the order in which they first come";
}

}  // namespace
}  // namespace DungeonLogic
