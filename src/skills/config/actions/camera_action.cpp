/*
 * Lists the fields of the camera effects for a member list and parses their choices into enums.
 * Each effect lists fxType through BaseFx::Members before its own fields, and CameraAction lists
 * the fields of its base action before the effect it holds.
 */
#include "skills/config/actions/camera_action.h"

#include "engine/json/member_list.h"

namespace Skills {

BaseFx::BaseFx(FxType type) : fxType(type) {}

void BaseFx::Members(Engine::MemberList& members) { members("fxType", fxType); }

FxType BaseFx::ShowFxType() const { return ParseEnum<FxType>(fxType); }

// Apart from fxType, these fields come from CameraShake, the second base of ShakeFx. A field added
// there isn't listed until it gets a line here.
void ShakeFx::Members(Engine::MemberList& members) {
  BaseFx::Members(members);
  members("strength", strength);
  members("duration", duration);
  members("vibrato", vibrato);
  members("smoothness", smoothness);
  members("randomness", randomness);
  // The string is the name in the data, so correcting the spelling of the member alone is
  // harmless, but changing the string changes what the data must contain.
  members("useRandomInitialAngel", useRandomInitialAngel);
  members("rotation", rotation);
}

void FadeFx::Members(Engine::MemberList& members) {
  BaseFx::Members(members);
  members("duration", duration);
  members("color", color);
  members("alphaCurve", alphaCurve);
}

void CinematicZoomToSelfFx::Members(Engine::MemberList& members) {
  BaseFx::Members(members);
  members("offset", offset);
  members("easeDuration", easeDuration);
  members("easeType", easeType);
  members("holdDuration", holdDuration);
  members("zoomLevel", zoomLevel);
}

Engine::CameraEase CinematicZoomToSelfFx::ShowEaseType() const {
  return ParseEnum<Engine::CameraEase>(easeType);
}

void SlowMotionFx::Members(Engine::MemberList& members) {
  BaseFx::Members(members);
  members("timeScale", timeScale);
  members("duration", duration);
}

void AddTargetFx::Members(Engine::MemberList& members) {
  BaseFx::Members(members);
  members("curInfX", curInfX);
  members("curInfY", curInfY);
  members("joint", joint);
  members("influenceX", influenceX);
  members("influenceY", influenceY);
  members("duration", duration);
  members("translationDuration", translationDuration);
}

void CameraAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("fx", fx);
}

}  // namespace Skills
