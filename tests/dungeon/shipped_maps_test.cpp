/*
 * Goes through every dungeon node in the shipped config and checks that its files exist and fit
 * together, so that a run on it can be finished. From a node the path leads to the spawner file,
 * from there to stages, gates and activators, and each spawn is held against the ground of the
 * same map. The rules themselves don't run here; what they would refuse or get stuck on is looked
 * for in the data.
 */
#include "dungeon/config/dungeon_config.h"
#include "dungeon/rules_test.h"
#include "engine/collision/collider.h"
#include "engine/scene/template.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/dungeons/dungeon_config.h"

namespace {

using Node = JsonConfig::Model::DungeonConfig::Node;

class ShippedMapsTest : public RulesTest {
 protected:
  static std::shared_ptr<Engine::Template> OnMap(const Node& node, std::string_view folder,
                                                 const std::string& name) {
    return Engine::Resources::Current().Require<Engine::Template>(
        fmt::format("Maps/Map{}/{}/{}", node.mapId, folder, name));
  }

  void CheckSpawn(const DungeonSpawnConfig::Spawn& spawn, const MapColliderBoundariesConfig& ground) const {
    // Without stats for this kind at this level on Normal the monster couldn't be set up.
    EXPECT_NE(Characters().TryFindLevelBasedStats(Difficulty::Normal, CharacterId(spawn.monsterId),
                                                  spawn.monsterLevel),
              nullptr)
        << spawn.monsterId << " of level " << spawn.monsterLevel;
    // The two ends of the range in which the monsters of a spawn are spread. Both have to lie more
    // than 1 inside the walls.
    for (const float x : {0.0f, spawn.xAxisAmplitude}) {
      const glm::vec2 place = spawn.ShowWorldPosition() + glm::vec2(x, 0);
      EXPECT_GT(place.x, ground.left->transform.Position().x + 1);
      EXPECT_LT(place.x, ground.right->transform.Position().x - 1);
      // Where there is no ground at all, the huge substitute height makes the check fail instead
      // of passing unnoticed.
      EXPECT_GE(place.y, ground.GroundHeight({place, 0}).value_or(1e9f));
    }
  }
};

TEST_F(ShippedMapsTest, EveryNodeCanBePlayedToItsEnd) {
  for (const auto& [name, node] : configs.GetConfig<JsonConfig::Model::DungeonConfig>().dungeons) {
    // Names the node in a failure, since the checks are the same for all of them.
    SCOPED_TRACE(name);
    // The result isn't used: the call is there to fail if the file is missing.
    OnMap(node, "Camera", node.camera);
    OnMap(node, "Terrain", node.terrain);
    const auto spawner = OnMap(node, "Spawner", node.spawner);
    auto& spawnConfig = spawner->Root().Require<DungeonSpawnConfig>();
    // The config is stored as text, so it has to be read before ConfigObject is asked for.
    spawnConfig.Deserialize();
    const DungeonSpawnConfig::Config& config = spawnConfig.ConfigObject();
    ASSERT_FALSE(config.stages.empty());
    // A gate and an activator lie between two neighbouring stages, so there is one less of each.
    // Adding 1 here avoids subtracting from an unsigned size.
    EXPECT_EQ(config.gates.size() + 1, config.stages.size());
    EXPECT_EQ(config.stageActivators.size() + 1, config.stages.size());
    EXPECT_NO_THROW(DungeonLogic::DefaultDungeonConfig(config));

    EXPECT_GE(config.CountMonster(), node.maxEquipmentDrop) << "nobody drops two items";

    const auto ground = OnMap(node, "TerrainCollider", node.terrainCollider);
    // Put into the scene, because walls and ground are compared by their positions in the world.
    const auto& placedGround = Engine::Instantiate(ground->Root()).Require<MapColliderBoundariesConfig>();
    const glm::vec3 bottom = placedGround.bottom->transform.Position();
    EXPECT_EQ(placedGround.GroundHeight(bottom), bottom.y) << "balls would bounce elsewhere";
    for (const auto& stage : config.stages) {
      for (const auto& wave : stage.waves) {
        for (const auto& challenge : wave.challenges) CheckSpawn(challenge.spawn, placedGround);
      }
    }
    const std::vector<std::string> kinds = config.ListAllMonsterId();
    const auto comes = [&](const char* kind) { return std::count(kinds.begin(), kinds.end(), kind) > 0; };
    // Reads as an implication: if 5003_1 comes, 5004_1 has to be in the list too.
    EXPECT_TRUE(comes("5004_1") || !comes("5003_1")) << "a run has models only of those whom its file names, "
                                                        "and Broodbearers call Clingers";
    for (std::size_t i = 0; i < config.gates.size(); ++i) {
      const auto gate = Engine::Resources::Current().Load<Engine::Template>(config.gates[i].prefabPath);
      ASSERT_NE(gate, nullptr);
      // Half the width of the collider, measured from the middle of the gate. For a gate at 30
      // that is 2 wide, the activator has to lie beyond 30 + 1 + 0.5 = 31.5.
      const float reach = gate->Root().FindInChildren<Engine::BoxCollider>(Engine::Search::All)->size.x / 2;
      EXPECT_GT(config.stageActivators[i].location.x, config.gates[i].location.x + reach + 0.5f)
          << "the gate would close on the hero";
    }
  }
}

// For whoever starts the scene of a dungeon on its own.
TEST_F(ShippedMapsTest, TheFirstNodeGoesByItsOldNamesToo) {
  for (const char* const name : {"spawner.map4_1", "map4_1.spawner"}) {
    // OnMap takes nothing but mapId from the node, so the other fields can stay at their defaults.
    // The first path is Maps/Map4/Spawner/spawner.map4_1.
    EXPECT_NE(OnMap({.mapId = 4}, "Spawner", name)->Root().Find<DungeonSpawnConfig>(), nullptr) << name;
  }
}

}  // namespace
