/*
 * Hands a system's active entities one by one to the derived class, either bare or with a time
 * step that is read once and shared by the whole pass.
 */
#include "entity_world/systems/entity_processing_system.h"

#include "entity_world/entity_world.h"

void EntityProcessingSystem::ProcessEntities(const ProcessingList& entities) {
  for (Entity* const entity : entities) Process(entity);
}

EntityProcessingSystemWithTime::EntityProcessingSystemWithTime(Aspect selected, bool subscribesSimTime)
    : EntitySystem(std::move(selected)), subscribeSimTime(subscribesSimTime) {}

float EntityProcessingSystemWithTime::DeltaTime() const {
  return subscribeSimTime ? World().SimTimeDelta() : World().ViewTimeDelta();
}

void EntityProcessingSystemWithTime::ProcessEntities(const ProcessingList& entities) {
  const float deltaTime = DeltaTime();
  for (Entity* const entity : entities) {
    // Checked at each entity's turn, so that one which an earlier Process call of the same pass
    // marked for deletion is skipped too.
    if (!entity->DeletingState()) Process(entity, deltaTime);
  }
}

void EntitySystemWithTime::Process() { Process(World().SimTimeDelta()); }
