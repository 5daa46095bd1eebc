#pragma once

#include <string>

#include "game_data/config/dungeons/dungeon_id.h"

class MainCharacterData;
class NodeProgress;

// The rules of the world map. Its maps have NUM_OF_NODE_IN_MAP nodes each.
namespace WorldMapUtils {

inline constexpr int MAP_START = 4;  // the first map

constexpr Difficulty GetHighestDifficultyPlayable() { return Difficulty::Normal; }

// In the player's language.
std::string GetMapName(int mapId);
std::string GetChapterName(int mapId);

// What marks the nodes with a boss; empty for the others.
std::string_view MapBossIcon(const DungeonId& node);
inline bool IsMapBoss(const DungeonId& node) { return !MapBossIcon(node).empty(); }

// After a run that was won: the node's stars and, when it has any, the way to the next node.
void UpdateNodeProgress(MainCharacterData& mainCharacterData, const ConfigManager& configManager,
                        const DungeonId& dungeonId, int star);
// Stars are never taken away.
void UpdateNodeStatus(NodeProgress& progress, int star);

}  // namespace WorldMapUtils
