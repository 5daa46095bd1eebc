#include "game_data/profile/play_time_manager.h"

void PlayTimeManager::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  time = 0;
}

void PlayTimeManager::OnSimTime(float dt) {
  time += dt;
  if (time < DELAY) return;
  mainCharacterData->AddPlayTime(DELAY);
  time = 0;
}
