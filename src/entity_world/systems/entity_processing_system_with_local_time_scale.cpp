/*
 * Multiplies the pass's step by the entity's own scale, with a guard around each entity: 0.02 at
 * scale 0.5 arrives as 0.01.
 */
#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

#include "entity_world/components/time_scale_component.h"
#include "foundation/dlog.h"

void EntityProcessingSystemWithLocalTimeScale::Process(Entity* entity, float deltaTime) {
  DLog::Guarded([&] {
    const TimeScaleComponent& time = entity->Require<TimeScaleComponent>();
    if (!time.IsPaused()) OnProcess(entity, time.TimeScale() * deltaTime);
  });
}
