#pragma once

#include <string>

#include "foundation/collections/ordered_map.h"
#include "game_data/progress/node_progress.h"

class ConfigManager;

// A hero's progress on the world map. It has a record of every node that was ever asked for: whatever is done
// to a node makes its record, locked, when there is none.
class WorldMapData {
 public:
  WorldMapData() = default;  // to be read
  // A new hero's: the nodes before the first one to play count as won with one star.
  explicit WorldMapData(const ConfigManager& configManager);

  NodeProgress& GetNodeProgress(const DungeonId& dungeonId);
  NodeProgress* GetHighestNodePlayable();  // none on an empty map

  void AddPlayTime(const DungeonId& dungeonId, int playTime);  // of a run that is over, in seconds
  void AddDeathCount(const DungeonId& dungeonId);
  void AddTryCount(const DungeonId& dungeonId);
  // After a run that was won. The time is in seconds.
  void UpdateBestRunInfo(const DungeonId& dungeonId, int battleTime, int damageTaken, int comboCount);

  void Members(Engine::MemberList& members);

 private:
  OrderedMap<std::string, NodeProgress> nodeProgresses;  // by the texts of their ids
};
