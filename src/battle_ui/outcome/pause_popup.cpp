/*
 * Stops the game's clock while the popup is enabled and offers to continue, retry or leave.
 * Continuing just hides it. The two ways out go through LeaveDungeonLogic and give it a function
 * that books the play time, which it calls only if the player isn't leaving already.
 */
#include "battle_ui/outcome/pause_popup.h"

#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "interface/scenes/entry_context_injection_name.h"

void PausePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(dungeonId);
  inject(leaveDungeonLogic);
  inject(mainCharacterData);
  // Two heroes of the same type: the one above belongs to the profile, this one was sent into the
  // run. IsOfProfile compares them.
  inject(mainCharacterDataDungeon, EntryContextInjectionName::MainCharacterDataEnterDungeon);
}

void PausePopup::Fields(Engine::FieldList& fields) {
  fields.Part("mask", mask);
  fields.Part("btn_continue", btn_continue);
  fields.Part("btn_retry", btn_retry);
  fields.Part("btn_exit", btn_exit);
}

void PausePopup::OnCreated() {
  AbsPopup::OnCreated();
  mask->click.Subscribe([this] { Hide(); });
  btn_continue->click.Subscribe([this] { Hide(); });
  btn_retry->click.Subscribe([this] { Retry(); });
  btn_exit->click.Subscribe([this] { Exit(); });
}

void PausePopup::OnEnabled() {
  AbsPopup::OnEnabled();
  // The clock stays held for as long as this value is kept, so each OnEnabled needs the OnDisabled
  // that lets go of it.
  pause = Engine::Clock::Current().Pause();
}

void PausePopup::OnDisabled() {
  AbsPopup::OnDisabled();
  pause.reset();
}

void PausePopup::Retry() {
  leaveDungeonLogic->Retry([this] {
    AddPlayTime();
    // Only a retry counts as a further try here; Exit books the time alone.
    if (IsOfProfile()) mainCharacterData->WorldMapData().AddTryCount(dungeonId);
  });
}

void PausePopup::Exit() {
  leaveDungeonLogic->Exit([this] { AddPlayTime(); });
}

// Developers can send others than the profile's hero.
bool PausePopup::IsOfProfile() const {
  // Compared by display name. If the names differ, neither play time nor a try is written to the
  // profile.
  return mainCharacterDataDungeon->GetDisplayName() == mainCharacterData->GetDisplayName();
}

void PausePopup::AddPlayTime() const {
  if (!IsOfProfile()) return;
  // Read from the timer of the running world, so it has to happen before the run is restarted or
  // left.
  mainCharacterData->WorldMapData().AddPlayTime(
      dungeonId, DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds());
}
