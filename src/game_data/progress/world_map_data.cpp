/*
 * Holds a hero's records of the dungeon nodes, each under the text of its id. Whatever changes a
 * node goes through GetNodeProgress, which finds the record or makes it, and the rules for the
 * values are left to NodeProgress and its parts. A new hero's map is filled from the
 * configuration; one that is read from a file starts empty and gets its records through Members.
 */
#include "game_data/progress/world_map_data.h"

#include "engine/json/member_list.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/progress/world_map_utils.h"

WorldMapData::WorldMapData(const ConfigManager& configManager) {
  const auto& constants = configManager.GetConfig<JsonConfig::Model::GameConfigConstant>().constant;
  const DungeonId init = constants.MapUnlockWhenInit();
  const DungeonId last = constants.HighestMapPlayable();
  // The start's own difficulty and map are included in the bounds. A start in map 5 on the
  // difficulty numbered 0 goes through the maps 4 and 5 once; a start in a map before MAP_START
  // would give no records at all.
  for (int difficulty = 0; difficulty <= EnumExtension::ToInt(init.Difficulty()); ++difficulty) {
    for (int map = WorldMapUtils::MAP_START; map <= init.MapId(); ++map) {
      for (int node = 1; node <= WorldMapUtils::NUM_OF_NODE_IN_MAP; ++node) {
        const DungeonId id(map, node, static_cast<Difficulty>(difficulty));
        if (!MiscExtension::IsSmallerThan(id, init) || !MiscExtension::IsSmallerThan(id, last)) continue;
        GetNodeProgress(id).SetNodeStatus(MiscExtension::IsEqual(id, init) ? NodeStatus::Unlocked
                                                                           : NodeStatus::OneStar);
      }
    }
  }
}

NodeProgress& WorldMapData::GetNodeProgress(const DungeonId& dungeonId) {
  if (NodeProgress* const known = nodeProgresses.Find(dungeonId.ToString())) return *known;
  // The entry that the index makes doesn't know its node yet, so a record with the id is put in
  // its place. Callers get a reference into the map and change the record there.
  return nodeProgresses[dungeonId.ToString()] = NodeProgress(dungeonId);
}

NodeProgress* WorldMapData::GetHighestNodePlayable() {
  NodeProgress* highest = nullptr;
  for (auto& [id, node] : nodeProgresses) {
    const bool isPlayable = node.GetNodeStatus() != NodeStatus::Lock;
    if (highest == nullptr ||
        (isPlayable && MiscExtension::IsBiggerThan(node.DungeonId(), highest->DungeonId()))) {
      highest = &node;
    }
  }
  return highest;
}

void WorldMapData::AddPlayTime(const DungeonId& dungeonId, int playTime) {
  // Only the log changes, not the status: a node that had no record stays locked even though it
  // now has play time.
  GetNodeProgress(dungeonId).NodeCombatLogInfo().AddTotalTime(playTime);
}
void WorldMapData::AddDeathCount(const DungeonId& dungeonId) {
  GetNodeProgress(dungeonId).NodeCombatLogInfo().AddDeathCount(1);
}
void WorldMapData::AddTryCount(const DungeonId& dungeonId) {
  GetNodeProgress(dungeonId).NodeCombatLogInfo().AddTryCount(1);
}
void WorldMapData::UpdateBestRunInfo(const DungeonId& dungeonId, int battleTime, int damageTaken,
                                     int comboCount) {
  // UpdateInfo takes three plain ints in this order; swapping two of them would still compile and
  // spoil the saved best run.
  GetNodeProgress(dungeonId).NodeBestRunInfo().UpdateInfo(battleTime, damageTaken, comboCount);
}

void WorldMapData::Members(Engine::MemberList& members) { members("nodeProgresses", nodeProgresses); }
