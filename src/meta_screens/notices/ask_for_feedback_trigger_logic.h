#pragma once

#include "foundation/time/time_observers.h"
#include "game_data/settings/settings_store.h"

// Knows when it is time to ask the player for feedback: after a while of playing, or when a map's boss was
// beaten.
class AskForFeedbackTriggerLogic final : public SimTimeObserver {
 public:
  static constexpr float INTERVAL = 900;  // seconds

  void SetWinBoss() { hasWinBoss = true; }
  bool IsTrigger() const {
    return (time >= INTERVAL || hasWinBoss) &&
           SettingsStore::GetBool(SettingsStore::AUTO_NOTIFY_FEEDBACK_POPUP, true);
  }
  void Reset() {
    time = 0;
    hasWinBoss = false;
  }

  void OnSimTime(float dt) override { time += dt; }

 private:
  float time = 0;
  bool hasWinBoss = false;
};
