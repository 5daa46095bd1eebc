/*
 * Takes the player out of a run: by a restart, back to where he came from, or on to the next node.
 * Each way first asks IsLeaving and does nothing if another is under way. Retry and Exit then call
 * record before they hand over, because it may still read from the run, as the pause popup's does
 * with the timer.
 */
#include "battle_ui/outcome/leave_dungeon_logic.h"

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "app_shell/loading/load_main_scene_cmd.h"
#include "app_shell/loading/scene_loader.h"
#include "battle_ui/interludes/interlude.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/clock.h"
#include "game_data/profile/main_character_data.h"

void LeaveDungeonLogic::Inject(Engine::Injector& inject) {
  inject(dungeonId);
  inject(globalData);
  inject(loadMainSceneSignal);
  inject(mainCharacterData);
  inject(sceneLoader);
}

// Two signs are needed: the loader knows of scenes that it loads, the flag covers what goes
// through Logic. Nothing in this class clears the flag again.
bool LeaveDungeonLogic::IsLeaving() const { return isReloading || sceneLoader->IsLoading(); }

void LeaveDungeonLogic::Retry(const Record& record) {
  if (IsLeaving()) return;
  // Raised before record is called, so that a second call finds it set and can't record the run
  // twice.
  isReloading = true;
  record();
  Interlude::EndAll();
  Engine::Clock::Current().SetTimeScale(1);
  (*Logic::instance)->DoRestart();
}

void LeaveDungeonLogic::Exit(const Record& record) {
  if (IsLeaving()) return;
  record();
  Interlude::EndAll();
  if (globalData->GetEnterDungeonFrom() == EnterDungeonFrom::DungeonSelector) {
    isReloading = true;
    return (*Logic::instance)->BackToDungeonSelector();
  }
  // Has to be set before the signal goes out, so that it is in place when the main scene comes up.
  globalData->SetPopupShowAfterLoadMainScene(PopupKey::WorldMap);
  loadMainSceneSignal->Dispatch();
}

void LeaveDungeonLogic::Next() {
  if (!IsLeaving()) EnterDungeonLogic::EnterNext(dungeonId, mainCharacterData);
}
