#pragma once

#include <memory>

#include "engine/core/event.h"
#include "entity_world/promise_world.h"
#include "foundation/time/time_observers.h"

// What a run does in every frame, in this order. The rules of the dungeon come last.

class ListenerPhase : public SimTimeObserver {
 public:
  void OnSimTime(float dt) override { listeners.Raise(dt); }

  Engine::Event<float> listeners;
};

class UserInputPollingPhase final : public ListenerPhase {};
class PreWorldUpdatePhase final : public ListenerPhase {};

class WorldUpdatePhase final : public SimTimeObserver {
 public:
  explicit WorldUpdatePhase(std::shared_ptr<PromiseWorld> world) : entityWorld(std::move(world)) {}
  void OnSimTime(float dt) override { entityWorld->EntityWorld().Update(dt); }

 private:
  std::shared_ptr<PromiseWorld> entityWorld;
};

class PostWorldUpdatePhase final : public ListenerPhase {};
