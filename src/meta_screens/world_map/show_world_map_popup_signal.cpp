/*
 * Settles which node the world map opens at, when the parameter is built. A specific node is taken
 * as given, without asking the binder; otherwise the bound DungeonId and the highest playable node
 * are tried.
 */
#include "meta_screens/world_map/show_world_map_popup_signal.h"

#include "engine/context/injection_binder.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/progress/world_map_utils.h"

ShowWorldmapShowPopupParameter::ShowWorldmapShowPopupParameter(
    ShowWorldMapType type, bool withInfo, const std::shared_ptr<Engine::InjectionBinder>& injectionBinder,
    std::optional<DungeonId> specificNodeId)
    : showInfo(withInfo) {
  if (type == ShowWorldMapType::SpecificNode) {
    nodeTarget = std::move(specificNodeId);
    return;
  }
  if (const auto current = injectionBinder->Find<DungeonId>()) nodeTarget = *current;
  if (type == ShowWorldMapType::CurrentNode && nodeTarget) return;
  const auto hero = injectionBinder->Get<MainCharacterData>();
  // For HighestNode this replaces the bound id, which stays only if no playable node is found.
  if (const NodeProgress* const highest = hero->WorldMapData().GetHighestNodePlayable()) {
    nodeTarget = highest->DungeonId();
  }
}

DungeonId ShowWorldmapShowPopupParameter::GetNodeTarget() const {
  return nodeTarget.value_or(DungeonId(WorldMapUtils::MAP_START, 1, Difficulty()));
}
