/*
 * Sets a shape's colour to the first whose end time isn't past; after the last, nothing changes.
 */
#include "foundation/gizmos/shapes.h"

namespace Utils::Gizmos {

void ChangingShape::Elapse(float elapsed) {
  const auto lasts = [elapsed](const auto& entry) { return entry.element2 >= elapsed; };
  const auto current = std::find_if(colors.begin(), colors.end(), lasts);
  if (current != colors.end()) color = current->element1;
}

}  // namespace Utils::Gizmos
