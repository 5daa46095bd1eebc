/*
 * Holds an on/off state that clicks change, and keeps a group exclusive by searching everything
 * below the nearest panel, or below the root when there is none.
 */
#include "engine/ui/controls/toggle.h"

#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/panel.h"

namespace Engine {
namespace {

const SceneObject& PanelObjectOf(const SceneObject& object) {
  const SceneObject* above = &object;
  while (above->Parent() != nullptr && above->Find<Panel>() == nullptr) above = above->Parent();
  return *above;
}

}  // namespace

void Toggle::SetOn(bool on) {
  if (isOn == on) return;
  isOn = on;
  if (on && group != 0) {
    for (Toggle* const other : PanelObjectOf(Object()).FindAllInChildren<Toggle>(Search::All)) {
      // Switching off skips this search, so the calls don't go round in circles.
      if (other != this && other->group == group) other->SetOn(false);
    }
  }
  changed.Raise(on);
}

// In a group a click only switches on, so clicking the chosen one leaves it chosen.
void Toggle::OnClick() { SetOn(group != 0 || !isOn); }

void Toggle::Fields(FieldList& fields) {
  Button::Fields(fields);
  fields("group", group);
  fields("isOn", isOn);
}

}  // namespace Engine
