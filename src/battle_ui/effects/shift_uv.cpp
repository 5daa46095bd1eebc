/*
 * Shifts where the picture starts on the shapes of a mesh, once, at creation; the two shifts are
 * settled before the loop, so all shapes of one object move alike.
 */
#include "battle_ui/effects/shift_uv.h"

#include "engine/effects/chance.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/scene/field_list.h"

namespace {

float Shift(bool isRandom, float offset) {
  // Gives whole hundredths: 37.8 becomes 0.37, and the bound keeps the result at 0.99 or less.
  return isRandom ? std::floor(Engine::Chance(0, 99.99f)) / 100 : offset;
}

}  // namespace

void ShiftUV::Fields(Engine::FieldList& fields) {
  fields("random_U", random_U);
  fields("random_V", random_V);
  fields("U_Offset", U_Offset);
  fields("V_Offset", V_Offset);
}

void ShiftUV::OnCreated() {
  const float u = Shift(random_U, U_Offset);
  const float v = Shift(random_V, V_Offset);
  for (Engine::Shape& shape : Object().Require<Engine::MeshRenderer>().shapes) {
    shape.pictureStart += glm::vec2(u, v);
  }
}
