/*
 * Adds up ticks until the delay is reached and carries the surplus over: with a delay of 10, steps
 * of 7 and 5 leave 2.
 */
#include "entity_world/timer.h"

bool Timer::IsReached(Engine::Ticks delta) {
  accumulatedTicks += delta;
  if (accumulatedTicks < delayTicks) return false;
  accumulatedTicks -= delayTicks;
  return true;
}
