/*
 * Builds its list anew at each opening, as a child object with a panel of its own, and destroys it
 * on closing; whether list is set is the whole open state. A click on an option closes the list
 * first and then sets the value, so listeners of changed find it closed.
 */
#include "engine/ui/drop_down.h"

#include "engine/scene/field_list.h"
#include "engine/ui/add_child.h"
#include "engine/ui/panel.h"

namespace Engine {
namespace {

// Above the panels that a popup has within it.
constexpr int LIST_DEPTH = 20;

}  // namespace

void DropDown::SetValue(std::string_view text) {
  if (value == text) return;
  value = text;
  ShowValue();
  changed.Raise();
}

void DropDown::ShowValue() {
  if (label) label->text = value;
}

// Child 0 is the button around the options, so option 0 is child 1. The list must be open.
Button& DropDown::Option(std::size_t index) const { return list->Child(index + 1).Require<Button>(); }

void DropDown::OnClick() {
  if (list) {
    Close();
  } else {
    Open();
  }
}

void DropDown::Open() {
  const Panel* const panel = Object().FindInParents<Panel>();
  list = AddChild(Object(), "options");
  list->Add<Panel>().depth = LIST_DEPTH + (panel == nullptr ? 0 : panel->depth);

  // A click beside the options closes the list.
  Button& outside = AddChild(*list, "outside").Add<Button>();
  outside.anchors = Anchors::Covering();
  outside.UpdateAnchors();
  outside.click.Subscribe([self = Ref<DropDown>(*this)] { self->Close(); });
  for (const std::string& option : options) AddOption(option);
}

void DropDown::AddOption(const std::string& option) {
  SceneObject& place = AddChild(*list, option);
  Button& button = place.Add<Button>();
  button.atlas = atlas;
  button.spriteName = spriteName;
  button.size = size;
  button.pivot = pivot;
  // The new place and the outside button are counted already: at a height of 40 the first option
  // lies at -40, the second at -80.
  place.transform.SetLocalPosition({0, -size.y * static_cast<float>(list->ChildCount() - 1), 0});
  button.click.Subscribe([self = Ref<DropDown>(*this), option] {
    self->Close();
    self->SetValue(option);
  });

  Label& caption = AddChild(place, "label").Add<Label>();
  caption.text = option;
  caption.size = size;
  caption.pivot = pivot;
}

void DropDown::Close() {
  // OnDisabled calls this whether the list is open or not.
  if (!list) return;
  list->SetActive(false);
  Destroy(*list);
  list = nullptr;
}

void DropDown::Fields(FieldList& fields) {
  Button::Fields(fields);
  fields("options", options);
  fields("value", value);
  fields.Part("label", label);
}

void DropDown::OnCreated() { ShowValue(); }

void DropDown::OnDisabled() {
  Close();
  Button::OnDisabled();
}

}  // namespace Engine
