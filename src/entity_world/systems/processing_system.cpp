/*
 * Replaces the walk over entities by one step, which works off part of a queue or looks up a tag.
 */
#include "entity_world/systems/processing_system.h"

#include "entity_world/entity_world.h"

void ProcessingSystem::ProcessEntities(const ProcessingList&) { ProcessSystem(); }

void QueueProcessingSystem::ProcessSystem() {
  const auto process = [this](const Engine::Ref<Entity>& entity) {
    // An empty reference still uses up a turn: with a limit of 50 and 10 of them, 40 entities are
    // processed.
    if (entity) Process(entity.Get());
  };
  queue.Process(process, entitiesToProcessEachFrame);
}

TagSystem::TagSystem(std::string entityTag) : tag(std::move(entityTag)) {}

void TagSystem::ProcessSystem() {
  if (Entity* const entity = World().TagManager().GetEntity(tag)) Process(entity);
}
