/*
 * Picks the widget that an object's own panel cuts to, null unless that panel clips and a widget
 * stands beside it.
 */
#include "engine/ui/panel.h"

#include "engine/scene/field_list.h"
#include "engine/ui/widget.h"

namespace Engine {

const Widget* Panel::WindowOn(const SceneObject& object) {
  const Panel* const panel = object.Find<Panel>();
  return panel != nullptr && panel->clips ? object.Find<Widget>() : nullptr;
}

void Panel::Fields(FieldList& fields) {
  fields("depth", depth);
  fields("alpha", alpha);
  fields("clips", clips);
}

}  // namespace Engine
