/*
 * Builds a hit that is sure to have both stats containers and files its modifiers by phase.
 */
#include "modifiers/damage/damage_from_attack.h"

#include "engine/core/exception.h"

// The checks read values, because hit has been moved from by then.
DamageFromAttack::DamageFromAttack(Hit hit) : values(std::move(hit)) {
  if (values.characterStats == nullptr) throw Engine::NullReferenceException("null character stats");
  if (values.buffStats == nullptr) throw Engine::NullReferenceException("null buffStats");
}

void DamageFromAttack::AddModifierInfo(Skills::OnHitPhase phase,
                                       std::shared_ptr<Modifiers::ModifierInfo> info) {
  if (info != nullptr) modifierInfoByOnHitPhase[static_cast<std::size_t>(phase)].push_back(std::move(info));
}
