/*
 * Reads the settings of a camera shake from the record and starts the shake as soon as a modifier
 * is asked for.
 */
#include "modifiers/families/looks/camera_shake_fx.h"

#include "engine/json/member_list.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_origin.h"

namespace Modifiers {

void CameraShakeFxConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("strength", shake.strength);
  members("duration", shake.duration);
  members("vibrato", shake.vibrato);
  members("smoothness", shake.smoothness);
  members("randomness", shake.randomness);
  members("useRandomInitialAngel", shake.useRandomInitialAngel);
  members("rotation", shake.rotation);
}

std::shared_ptr<Modifier> CameraShakeFxConfig::CreateModifier(const ModifierOrigin& origin) const {
  origin.services.environment.ShakeCamera(shake);
  // No modifier is left to update or undo, so whoever calls this has to accept null.
  return nullptr;
}

}  // namespace Modifiers
