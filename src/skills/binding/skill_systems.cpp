/*
 * Hands the time step to the characters of entities that have a SkillComponent, one system for
 * Update and one for LateUpdate; the component must be ready, as Character() throws before that.
 */
#include "skills/binding/skill_systems.h"

#include "skills/binding/skill_component.h"

namespace Skills {

SkillSystem::SkillSystem() : EntityProcessingSystemWithLocalTimeScale(Aspect::All<SkillComponent>(), true) {}

void SkillSystem::OnProcess(Entity* entity, float deltaTime) {
  entity->Require<SkillComponent>().Character().Update(deltaTime);
}

SkillLateUpdateSystem::SkillLateUpdateSystem()
    : EntityProcessingSystemWithLocalTimeScale(Aspect::All<SkillComponent>(), true) {}

void SkillLateUpdateSystem::OnProcess(Entity* entity, float deltaTime) {
  entity->Require<SkillComponent>().Character().LateUpdate(deltaTime);
}

}  // namespace Skills
