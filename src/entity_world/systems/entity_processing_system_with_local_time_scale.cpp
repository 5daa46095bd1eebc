#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

#include "engine/core/guarded.h"
#include "entity_world/components/time_scale_component.h"

void EntityProcessingSystemWithLocalTimeScale::Process(Entity* entity, float deltaTime) {
  Engine::Guarded(nullptr, [&] {
    const TimeScaleComponent& time = entity->Require<TimeScaleComponent>();
    if (!time.IsPaused()) OnProcess(entity, time.TimeScale() * deltaTime);
  });
}
