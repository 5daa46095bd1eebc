#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "foundation/text/choice.h"
#include "game_data/config/config.h"
#include "game_data/config/dungeons/difficulty.h"

namespace Engine {
class MemberList;
}

namespace JsonConfig::Model {

class DungeonConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.DungeonConfig";

  // What a node of the world map loads, and what a win there gives.
  struct Node {
    int id = 0;  // not used
    int mapId = 0;
    int nodeId = 0;
    Choice<Difficulty> difficulty;

    // Names of resources in the folder of the map.
    std::string camera;
    std::string spawner;
    std::string terrain;
    std::string terrainCollider;
    std::string stageCameraId;  // not used

    int exp = 0;
    int blood = 0;
    double equipmentDropChance = 0;  // from 0 to 1
    int equipmentId = 0;             // of the random equipment that each dropped item is
    int maxEquipmentDrop = 0;        // a drop has from 1 to this many items

    void Members(Engine::MemberList& members);

    Difficulty ShowDifficulty() const { return ParseEnum<Difficulty>(difficulty); }
  };

  // Not used: what happens in a dungeon lies with its spawner.
  struct Stage {
    int id = 0;
    std::vector<std::string> goals;
    std::vector<std::string> losingConditions;
    std::vector<int> challengeIds;

    void Members(Engine::MemberList& members);
  };

  ConfigTable<Node> dungeons;
  ConfigTable<Stage> stages;

  void Members(Engine::MemberList& members);

  // The first one, whatever its difficulty.
  const Node& FindNode(int mapId, int nodeId) const;
};

}  // namespace JsonConfig::Model
