#pragma once

#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

namespace Skills {

// Lets every fighter go on with its skills and with what lies on it.
class SkillSystem final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  SkillSystem();

 protected:
  void OnProcess(Entity* entity, float deltaTime) override;
};

// The same when all have moved.
class SkillLateUpdateSystem final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  SkillLateUpdateSystem();

 protected:
  void OnProcess(Entity* entity, float deltaTime) override;
};

}  // namespace Skills
