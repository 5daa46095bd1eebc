#pragma once

#include "entity_world/systems/entity_processing_system.h"

// How long the player has played this run, in the game's time.
class DungeonTimerSystem final : public EntitySystemWithTime {
 public:
  float GetTimeElapsed() const { return timeElapsed; }  // seconds
  void SetEnable(bool enabled) { enable = enabled; }

 protected:
  void Process(float deltaTime) override {
    if (enable) timeElapsed += deltaTime;
  }

 private:
  float timeElapsed = 0;
  bool enable = true;
};
