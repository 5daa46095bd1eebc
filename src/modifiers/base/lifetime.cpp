/*
 * Decides when lifetimes end by themselves; an ended one stays ended.
 */
#include "modifiers/base/lifetime.h"

#include "skills/framework/skill.h"

namespace Modifiers {

void DurationBasedLifetime::Update(float dt) {
  if (end) return;
  elapsed += dt;
  // Calculated anew each time, as the extra duration may have changed.
  end = elapsed >= CalculateDuration();
}

ParentSkillBasedLifetime::ParentSkillBasedLifetime(Engine::Ref<Skills::Skill> parentSkill)
    : parent(std::move(parentSkill)) {}

// A skill that is gone counts as finished.
void ParentSkillBasedLifetime::Update(float) { end = end || !parent || parent->IsFinish(); }

}  // namespace Modifiers
