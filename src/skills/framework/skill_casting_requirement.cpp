/*
 * Joins the conditions and resources of a skill into one answer on whether it can be cast. A
 * caller asks IsCastable before Consume, and Reasons gives the text for a refusal. Update passes
 * time to both lists, so that cooldowns run down between casts.
 */
#include "skills/framework/skill_casting_requirement.h"

#include <algorithm>

namespace Skills {

std::shared_ptr<SkillCastingRequirement> SkillCastingRequirement::None() {
  // With both lists empty, all_of is true and Consume has nothing to do.
  return std::make_shared<SkillCastingRequirement>(Resources{}, Conditions{});
}

void SkillCastingRequirement::Update(float dt) {
  for (const auto& condition : conditions) condition->Update(dt);
  for (const auto& resource : resources) resource->Update(dt);
}

bool SkillCastingRequirement::IsCastable() const {
  return std::all_of(conditions.begin(), conditions.end(), [](const auto& it) { return it->IsMeet(); }) &&
         std::all_of(resources.begin(), resources.end(), [](const auto& it) { return it->IsAvailable(); });
}

void SkillCastingRequirement::Consume() {
  // Conditions aren't looked at here. An unavailable resource throws, and those ahead of it in the
  // list are used up by then, which is why IsCastable has to hold first.
  for (const auto& resource : resources) resource->Consume();
}

std::string SkillCastingRequirement::Reasons() const {
  // Resources come first, so a skill that fails on both counts reports its resource.
  for (const auto& resource : resources) {
    if (!resource->IsAvailable()) return resource->ShowReasonForUnavailability();
  }
  for (const auto& condition : conditions) {
    if (!condition->IsMeet()) return condition->Reason();
  }
  return "Unknown";
}

int SkillCastingRequirement::GetCurrentCharge() const {
  for (const auto& resource : resources) {
    // The first charge resource in the list decides; charges of several aren't added up.
    if (const auto* const charge = dynamic_cast<const RecoverableChargeResource*>(resource.get())) {
      return charge->GetCurrentCharge();
    }
    if (const auto* const charge = dynamic_cast<const NonRecoverableChargeResource*>(resource.get())) {
      return charge->GetCurrentCharge();
    }
  }
  return 0;
}

}  // namespace Skills
