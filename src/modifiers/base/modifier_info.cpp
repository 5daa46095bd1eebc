/*
 * Joins a configuration with the skill and the projectile age of one occasion, and turns its kind
 * and its delay into a running kind and seconds.
 */
#include "modifiers/base/modifier_info.h"

#include "foundation/not_null_reference.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/framework/skill.h"

namespace Modifiers {

ModifierInfo::ModifierInfo(std::shared_ptr<const BaseModifierConfig> configuration,
                           Engine::Ref<Skills::Skill> skill, float ageOfProjectile)
    : config(std::move(configuration)), parentSkill(std::move(skill)), projectileAge(ageOfProjectile) {
  // Comes before the next line, which reads through the pointer.
  NotNullReference::Check(config, "modifier config");
  // Carried over by number: AdvancedFrameToSelf, -38 in data, becomes AdvancedFrame.
  type = static_cast<ModifierType>(config->ShowModifierType());
}

float ModifierInfo::DelayToApply() const {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(config->delayToApplyInFrames);
}

bool ModifierInfo::IsDependentOnSkill() const {
  return config->isDependentOnParentSkill && config->CanDependOnParentSkill();
}

}  // namespace Modifiers
