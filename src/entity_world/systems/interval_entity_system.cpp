/*
 * Lets a system's pass through only when its timer, fed with the world's Delta, has reached the
 * interval.
 */
#include "entity_world/systems/interval_entity_system.h"

#include "entity_world/entity_world.h"

IntervalEntitySystem::IntervalEntitySystem(Engine::Ticks interval, Aspect selected)
    : EntitySystem(std::move(selected)), timer(interval) {}

// The timer is asked first because it must count every call: with the operands swapped, it would
// stand still while the system is disabled.
bool IntervalEntitySystem::CheckProcessing() { return timer.IsReached(World().Delta()) && IsEnabled(); }

void IntervalEntityProcessingSystem::ProcessEntities(const ProcessingList& entities) {
  for (Entity* const entity : entities) Process(entity);
}

IntervalTagSystem::IntervalTagSystem(Engine::Ticks interval, std::string entityTag)
    : TagSystem(std::move(entityTag)), timer(interval) {}

bool IntervalTagSystem::CheckProcessing() { return timer.IsReached(World().Delta()) && IsEnabled(); }
