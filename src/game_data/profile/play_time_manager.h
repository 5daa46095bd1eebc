#pragma once

#include <memory>

#include "engine/context/injector.h"
#include "foundation/time/time_observers.h"
#include "game_data/profile/main_character_data.h"

// Counts how long the profile's hero is played, in whole minutes of game time. Time with another, whom a
// tester sends into a dungeon, counts as well.
class PlayTimeManager final : public SimTimeObserver {
 public:
  static constexpr std::string_view TypeName = "PlayTimeManager";
  static constexpr int DELAY = 60;  // seconds

  void Inject(Engine::Injector& inject) { inject(mainCharacterData); }

  void OnSimTime(float dt) override;

 private:
  std::shared_ptr<MainCharacterData> mainCharacterData;
  float time = 0;  // since the last minute that was counted
};
