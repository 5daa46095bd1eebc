#pragma once

#include "skills/config/base_event.h"
#include "skills/config/projectiles/cast_projectile_action.h"

// Whether an event of a skill hurts whom it hits.
inline bool IsBlow(const Skills::BaseEvent& event) {
  const auto* const cast = dynamic_cast<const Skills::CastProjectileAction*>(event.action.get());
  return cast != nullptr && cast->projectile->damageScale > 0 && !cast->ShowEnabledModifiers().empty();
}
