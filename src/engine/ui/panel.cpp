#include "engine/ui/panel.h"

#include "engine/scene/field_list.h"
#include "engine/ui/widget.h"

namespace Engine {

bool Panel::Shows(const glm::vec3& worldPoint) const {
  if (!clips) return true;
  const Widget* const window = Object().Find<Widget>();
  return window == nullptr || window->Covers(worldPoint);
}

void Panel::Fields(FieldList& fields) {
  fields("depth", depth);
  fields("alpha", alpha);
  fields("clips", clips);
}

}  // namespace Engine
