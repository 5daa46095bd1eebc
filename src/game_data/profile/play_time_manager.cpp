/*
 * Turns game time into whole minutes of the hero's play time.
 */
#include "game_data/profile/play_time_manager.h"

void PlayTimeManager::OnSimTime(float dt) {
  time += dt;
  if (time < DELAY) return;
  mainCharacterData->AddPlayTime(DELAY);
  time = 0;
}
