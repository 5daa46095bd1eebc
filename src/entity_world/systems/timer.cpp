/*
 * Adds up steps and takes off one delay at each reach: with a delay of 100, a step of 250 leaves
 * 150, so the next call reaches it even with a step of 0.
 */
#include "entity_world/systems/timer.h"

bool Timer::IsReached(Engine::Ticks delta) {
  accumulatedTicks += delta;
  if (accumulatedTicks < delayTicks) return false;
  accumulatedTicks -= delayTicks;
  return true;
}
