/*
 * Grows an object by a steady amount per second; past the end it goes back to its start size and,
 * with autoDestroy, is destroyed.
 */
#include "battle_ui/effects/shockwave_script.h"

#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"

void ShockwaveScript::Fields(Engine::FieldList& fields) {
  fields("scaleSpeed", scaleSpeed);
  fields("startScale", startScale);
  fields("endScale", endScale);
  fields("autoDestroy", autoDestroy);
}

void ShockwaveScript::Update() {
  // The size is read back from x alone, as SetScale keeps the three axes equal.
  const float scale = Object().transform.LocalScale().x + scaleSpeed * Engine::Clock::Current().DeltaTime();
  SetScale(scale > endScale ? startScale : scale);
  if (scale > endScale && autoDestroy) Engine::Destroy(Object());
}

void ShockwaveScript::SetScale(float scale) { Object().transform.SetLocalScale(glm::vec3(scale)); }
