#pragma once

#include "entity_world/systems/entity_processing_system.h"

// Gives each entity its step in its own time: none while it is paused. All its entities have a
// TimeScaleComponent. A failure in one is logged, and the pass goes on with the next.
class EntityProcessingSystemWithLocalTimeScale : public EntityProcessingSystemWithTime {
 public:
  using EntityProcessingSystemWithTime::EntityProcessingSystemWithTime;

 protected:
  void Process(Entity* entity, float deltaTime) final;
  virtual void OnProcess(Entity* entity, float deltaTime) = 0;
};
