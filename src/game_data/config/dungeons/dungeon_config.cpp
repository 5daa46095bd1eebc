/*
 * Maps the dungeon file to its tables and finds a node by its place on the world map. The strings
 * given to the member list are the keys in the file, so a field can be renamed here only if its
 * string stays.
 */
#include "game_data/config/dungeons/dungeon_config.h"

#include "engine/json/member_list.h"

namespace JsonConfig::Model {

void DungeonConfig::Node::Members(Engine::MemberList& members) {
  members("id", id);
  members("mapId", mapId);
  members("nodeId", nodeId);
  members("difficulty", difficulty);
  members("camera", camera);
  members("spawner", spawner);
  members("terrain", terrain);
  members("terrainCollider", terrainCollider);
  members("stageCameraId", stageCameraId);
  members("exp", exp);
  members("blood", blood);
  members("equipmentDropChance", equipmentDropChance);
  members("equipmentId", equipmentId);
  members("maxEquipmentDrop", maxEquipmentDrop);
}

void DungeonConfig::Stage::Members(Engine::MemberList& members) {
  members("id", id);
  members("goals", goals);
  members("losingConditions", losingConditions);
  members("challengeIds", challengeIds);
}

void DungeonConfig::Members(Engine::MemberList& members) {
  members("dungeons", dungeons);
  members("stages", stages);
}

const DungeonConfig::Node& DungeonConfig::FindNode(int mapId, int nodeId) const {
  for (const auto& [key, node] : dungeons) {
    // Compares the numbers inside the row; the row's key plays no part. If two rows share map 2
    // and node 3, the one earlier in the file is found.
    if (node.mapId == mapId && node.nodeId == nodeId) return node;
  }
  throw Engine::KeyNotFoundException(
      fmt::format("Cannot find dungeon of map {0} node order {1}", mapId, nodeId));
}

}  // namespace JsonConfig::Model
