/*
 * Adds up the delta times it is processed with for as long as it is enabled; while it is disabled
 * the sum stays as it is, and counting goes on from there once it is enabled again.
 */
#pragma once

#include "entity_world/promise_world.h"
#include "entity_world/systems/entity_processing_system.h"
#include "foundation/text/integer_extension.h"

// How long the player has played this run, in the game's time.
class DungeonTimerSystem final : public EntitySystemWithTime {
 public:
  static DungeonTimerSystem& Of(PromiseWorld& world) {
    return world.EntityWorld().SystemManager().GetSystem<DungeonTimerSystem>();
  }

  float GetTimeElapsed() const { return timeElapsed; }  // seconds
  int WholeSeconds() const { return IntegerExtension::ToInt(timeElapsed); }
  void SetEnable(bool enabled) { enable = enabled; }

 protected:
  void Process(float deltaTime) override {
    if (enable) timeElapsed += deltaTime;
  }

 private:
  float timeElapsed = 0;
  bool enable = true;
};
