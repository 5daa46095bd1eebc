/*
 * Waits for a delay and then processes once: StartDelayedRun arms the timer, CheckProcessing feeds
 * it the world's delta, and ProcessEntities does the work and stops the system.
 */
#include "entity_world/systems/delayed_entity_system.h"

#include "engine/core/exception.h"
#include "entity_world/entity_world.h"

void DelayedEntitySystem::StartDelayedRun(Engine::Ticks delay) {
  initialTimeDelay = delay;
  timer.emplace(delay);
  isRunning = true;
}

void DelayedEntitySystem::Stop() {
  if (!timer) throw Engine::NullReferenceException("Call StartDelayRun before Stop.");
  isRunning = false;
  timer->Reset();
}

Engine::Ticks DelayedEntitySystem::GetRemainingTimeUntilProcessing() const {
  return isRunning ? initialTimeDelay - timer->accumulatedTicks : Engine::Ticks(0);
}

bool DelayedEntitySystem::CheckProcessing() {
  // The timer exists only once started, so isRunning is asked first. IsEnabled comes last, so that
  // time also counts while the system is disabled.
  return isRunning && timer->IsReached(World().Delta()) && IsEnabled();
}

void DelayedEntitySystem::ProcessEntities(const ProcessingList& entities) {
  ProcessEntities(entities, timer->accumulatedTicks);
  // Resets the timer, so it must follow the processing that reads accumulatedTicks. It also ends a
  // run started during that processing.
  Stop();
}

void DelayedEntityProcessingSystem::ProcessEntities(const ProcessingList& entities,
                                                    Engine::Ticks accumulatedDelta) {
  for (Entity* const entity : entities) Process(entity, accumulatedDelta);
}
