/*
 * Keeps a value within 0..1 and shows it as the visible part of a foreground sprite, which
 * OnEnabled first fits to the slider.
 */
#include "engine/ui/controls/slider.h"

#include "engine/scene/field_list.h"

namespace Engine {

void Slider::SetValue(float newValue) {
  // Written so that the value of an empty whole, 0 / 0, gives 0.
  newValue = newValue > 0 ? std::min(newValue, 1.0f) : 0;
  // An equal value raises nothing, so a listener may set it again without an endless round.
  if (newValue == value) return;
  value = newValue;
  if (foreground) foreground->ShowPart(0, value);
  changed.Raise(value);
}

void Slider::Fields(FieldList& fields) {
  Sprite::Fields(fields);
  fields("value", value);
  fields.Part("foreground", foreground);
}

void Slider::OnEnabled() {
  Sprite::OnEnabled();
  if (!foreground) return;
  foreground->size = DrawnSize();
  foreground->pivot = pivot;
  foreground->ShowPart(0, value);
}

}  // namespace Engine
