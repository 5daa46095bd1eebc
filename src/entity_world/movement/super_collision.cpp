/*
 * Hands the two angles to a field list by name, and looks up a solid's stand angle with a default
 * of 80 degrees.
 */
#include "entity_world/movement/super_collision.h"

#include "engine/scene/field_list.h"

void SuperCollisionType::Fields(Engine::FieldList& fields) {
  fields("StandAngle", StandAngle);
  fields("SlopeLimit", SlopeLimit);
}

float SuperCollisionType::StandAngleOf(const Engine::SceneObject& solid) {
  const auto* const type = solid.Find<SuperCollisionType>();
  return type == nullptr ? DEFAULT_STAND_ANGLE : type->StandAngle;
}
