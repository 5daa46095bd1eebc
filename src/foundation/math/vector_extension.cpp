/*
 * Writes vectors as text, each part rounded to three decimals; the 3D form appends z to the text
 * of the 2D one.
 */
#include "foundation/math/vector_extension.h"

#include "foundation/text/number_format.h"

namespace VectorExtension {

std::string ToPreciseString(const glm::vec2& v) {
  return fmt::format("x: {} y: {}", NumberFormat::RoundedShort(v.x, 3), NumberFormat::RoundedShort(v.y, 3));
}

std::string ToPreciseString(const glm::vec3& v) {
  return fmt::format("{} z: {}", ToPreciseString(glm::vec2(v)), NumberFormat::RoundedShort(v.z, 3));
}

}  // namespace VectorExtension
