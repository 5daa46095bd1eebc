#pragma once

#include <optional>

#include "entity_world/systems/entity_system.h"
#include "entity_world/systems/timer.h"

// Runs once, a delay of real time after it was started.
class DelayedEntitySystem : public EntitySystem {
 public:
  using EntitySystem::EntitySystem;

  void StartDelayedRun(Engine::Ticks delay);
  void Stop();  // fails when it was never started

  bool IsRunning() const { return isRunning; }
  Engine::Ticks InitialTimeDelay() const { return initialTimeDelay; }
  Engine::Ticks GetRemainingTimeUntilProcessing() const;

 protected:
  bool CheckProcessing() override;
  void ProcessEntities(const ProcessingList& entities) final;
  // Also gets by how much the delay was exceeded.
  virtual void ProcessEntities(const ProcessingList& entities, Engine::Ticks accumulatedDelta) = 0;

 private:
  std::optional<Timer> timer;
  bool isRunning = false;
  Engine::Ticks initialTimeDelay{0};
};

class DelayedEntityProcessingSystem : public DelayedEntitySystem {
 public:
  using DelayedEntitySystem::DelayedEntitySystem;

 protected:
  void ProcessEntities(const ProcessingList& entities, Engine::Ticks accumulatedDelta) override;
  virtual void Process(Entity* entity, Engine::Ticks accumulatedDelta) = 0;
};
