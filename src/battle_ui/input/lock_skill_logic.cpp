/*
 * Looks the requirement up anew at each question; without a requirement, or without an aether
 * part, the skill isn't locked.
 */
#include "battle_ui/input/lock_skill_logic.h"

#include "battle_ui/input/casting_requirement.h"
#include "skills/binding/aether_resource.h"

bool AetherLockSkillLogic::IsLocked() const {
  const auto* const requirement = FindCastingRequirement(entity, skillId);
  const auto* const aether = requirement == nullptr ? nullptr : requirement->Find<Skills::AetherResource>();
  return aether != nullptr && !aether->IsAvailable();
}
