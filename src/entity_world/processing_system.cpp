/*
 * Runs systems that ignore the entity list they are handed: one works through its queue, the other
 * looks up its tag's entity on each run.
 */
#include "entity_world/processing_system.h"

#include "entity_world/entity_world.h"

void ProcessingSystem::ProcessEntities(const ProcessingList&) { ProcessSystem(); }

void QueueProcessingSystem::ProcessSystem() {
  queue.Process([this](Entity* entity) { Process(entity); }, entitiesToProcessEachFrame);
}

TagSystem::TagSystem(std::string entityTag) : tag(std::move(entityTag)) {}

void TagSystem::ProcessSystem() {
  if (Entity* const entity = World().TagManager().GetEntity(tag)) Process(entity);
}
