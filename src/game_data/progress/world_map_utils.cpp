/*
 * Applies the rules by which won runs open the world map, and gives maps and bosses their names
 * and icons. UpdateNodeProgress raises the node's stars through UpdateNodeStatus and then unlocks
 * the node that follows.
 */
#include "game_data/progress/world_map_utils.h"

#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "interface/texts/localization_text.h"

namespace WorldMapUtils {

std::string GetMapName(int mapId) {
  // Only the maps 4 and 5 have names of their own; another one, such as 6, shows the general word
  // for a map and its number.
  if (mapId == 4) return LocalizationText::MAP_4_NAME();
  if (mapId == 5) return LocalizationText::MAP_5_NAME();
  return GetChapterName(mapId);
}

std::string GetChapterName(int mapId) { return fmt::format("{} {}", LocalizationText::MAP(), mapId); }

std::string_view MapBossIcon(const DungeonId& node) {
  using enum Difficulty;
  // IsMapBoss rests on this table as well, so a boss needs an entry here to count as one. Only
  // nodes on Normal are listed: 4-5 on another difficulty has no icon.
  static const std::pair<DungeonId, std::string_view> ICONS[] = {
      {{4, 5, Normal}, "icon_boss45"}, {{4, 8, Normal}, "icon_boss48"}, {{4, 10, Normal}, "icon_boss410"},
      {{5, 4, Normal}, "icon_boss54"}, {{5, 7, Normal}, "icon_boss57"}, {{5, 10, Normal}, "icon_boss510"},
  };
  for (const auto& [bossNode, icon] : ICONS) {
    if (MiscExtension::IsEqual(node, bossNode)) return icon;
  }
  return {};
}

void UpdateNodeProgress(MainCharacterData& mainCharacterData, const ConfigManager& configManager,
                        const DungeonId& dungeonId, int star) {
  WorldMapData& worldMap = mainCharacterData.WorldMapData();
  NodeProgress& won = worldMap.GetNodeProgress(dungeonId);
  UpdateNodeStatus(won, star);
  // The status decides, not the stars of this run: with 0 stars on a node that already has two,
  // the next node is still looked at.
  if (won.GetNodeStatus() <= NodeStatus::Unlocked) return;

  const std::optional<DungeonId> nextId = MiscExtension::GetNextDungeonId(dungeonId, configManager);
  if (!nextId) return;
  // This may add a record to the map that holds the first one, which isn't used any more from here
  // on.
  NodeProgress& next = worldMap.GetNodeProgress(*nextId);
  // Only a locked node is changed, so that playing an earlier node again doesn't take the stars of
  // the next.
  if (next.GetNodeStatus() == NodeStatus::Lock) next.SetNodeStatus(NodeStatus::Unlocked);
}

void UpdateNodeStatus(NodeProgress& progress, int star) {
  // Other numbers are ignored, as the cast below would turn 0 into Unlocked and 4 into a status
  // that doesn't exist.
  if (star < 1 || star > 3) return;
  const auto won = static_cast<NodeStatus>(star);
  if (progress.GetNodeStatus() < won) progress.SetNodeStatus(won);
}

}  // namespace WorldMapUtils
