/*
 * Writes the outcome of a run down for the world map, then asks for the popup that shows it. A win
 * records its play time and is put forward as a best run, with the damage taken and the combo
 * count; a defeat counts a death. The popups are filled in by callbacks, so what they show is read
 * when the popup is there.
 */
#include "battle_ui/outcome/adventure_result_commands.h"

#include "battle_ui/outcome/dungeon_lose_popup.h"
#include "battle_ui/outcome/dungeon_win_popup.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/stats/stats_component.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/show_popup_utils.h"

void OnAdventureWinCmd::Inject(Engine::Injector& inject) {
  inject(dungeonId);
  inject(dungeonDataManager);
  inject(mainCharacterData);
}

void OnAdventureWinCmd::Execute() {
  const int seconds = DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds();
  WorldMapData& worldMap = mainCharacterData->WorldMapData();
  worldMap.AddPlayTime(dungeonId, seconds);
  worldMap.UpdateBestRunInfo(dungeonId, seconds, dungeonDataManager->GetDamageTakenRaw(),
                             dungeonDataManager->ComboCount());
  ShowPopupUtils::GetPopup<DungeonWinPopup>(
      AssetPaths::DUNGEON_WIN_POUP, CameraGroup::UI_2,
      [data = dungeonDataManager](DungeonWinPopup& popup) { popup.Show(data->GetDungeonWinParameter()); });
}

namespace {

bool IsResurrectable() {
  const Entity* const hero = (*Logic::instance)->EntityToControl();
  if (hero == nullptr) return false;
  const Stats* const charges =
      hero->Require<StatsComponent>().CharacterStats().FindStats(StatsType::ResurrectionCharge);
  // A hero without this stat is treated like one with 0 charges; from 1 upwards he may be
  // resurrected.
  return charges != nullptr && charges->BakedIntValue() > 0;
}

}  // namespace

void OnAdventureLoseCmd::Inject(Engine::Injector& inject) {
  inject(dungeonId);
  inject(mainCharacterData);
}

void OnAdventureLoseCmd::Execute() {
  // The play time isn't added here, because a resurrected hero plays on. The popup adds it when
  // the player retries or leaves.
  mainCharacterData->WorldMapData().AddDeathCount(dungeonId);
  ShowPopupUtils::GetPopup<DungeonLosePopup>(AssetPaths::DUNGEON_LOSE_POPUP, CameraGroup::UI_2,
                                             [](DungeonLosePopup& popup) { popup.Show(IsResurrectable()); });
}
