/*
 * Lets the user pick one of several texts from a list that a click opens and another closes. The
 * list is a child object built anew at each opening: a covering button that closes it, and a
 * scroll view with one button per option. An option's click closes the list and goes through
 * SetValue, which updates the label and raises the event.
 */
#include "engine/ui/controls/drop_down.h"

#include "engine/scene/field_list.h"
#include "engine/ui/add_child.h"
#include "engine/ui/controls/scroll_view.h"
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

// Needs an open list; the window's children stand in the order of the options.
Button& DropDown::Option(std::size_t index) const {
  return list->FindInChildren<ScrollView>()->Object().Child(index).Require<Button>();
}

void DropDown::OnClick() {
  if (list) {
    Close();
  } else {
    Open();
  }
}

void DropDown::Open() {
  const Panel* const panel = Object().FindInParents<Panel>();
  const int listDepth = LIST_DEPTH + (panel == nullptr ? 0 : panel->depth);
  list = AddChild(Object(), "options");
  list->Add<Panel>().depth = listDepth;

  // A click beside the options closes the list.
  Button& outside = AddChild(*list, "outside").Add<Button>();
  outside.anchors = Anchors::Covering();
  outside.UpdateAnchors();
  outside.click.Subscribe([self = Ref<DropDown>(*this)] { self->Close(); });

  SceneObject& window = AddWindow(BoxOf(outside, &list->transform));
  window.Require<Panel>().depth = listDepth;
  for (const std::string& option : options) AddOption(window, option);
}

SceneObject& DropDown::AddWindow(const Box& screen) {
  const Rect own = LocalRect();
  // Opens upwards only if the options don't fit below and there is more room above. With y -32,
  // height 64, five options and a screen from -200 to 400, 320 is wanted, 168 is free below and
  // 368 above, so the window's top edge lies at 32 + 320 = 352.
  const float top = own.y + own.height;
  const float roomBelow = own.y - screen.low.y;
  const float roomAbove = screen.high.y - top;
  const float wanted = own.height * static_cast<float>(options.size());
  const bool isAbove = wanted > roomBelow && roomAbove > roomBelow;
  const float height = std::min(wanted, isAbove ? roomAbove : roomBelow);

  ScrollView& window = AddChild(*list, "window").Add<ScrollView>();
  window.size = {own.width, height};
  window.pivot = {0, 1};
  window.Object().transform.SetLocalPosition({own.x, isAbove ? top + height : own.y, 0});
  return window.Object();
}

void DropDown::AddOption(SceneObject& window, const std::string& option) {
  SceneObject& place = AddChild(window, option);
  Button& button = place.Add<Button>();
  button.atlas = atlas;
  button.spriteName = spriteName;
  button.size = DrawnSize();
  button.pivot = {0, 1};
  // The count already includes this option: the first lies at 0, the third at -128 for a height of
  // 64.
  place.transform.SetLocalPosition({0, -button.size.y * static_cast<float>(window.ChildCount() - 1), 0});
  button.click.Subscribe([self = Ref<DropDown>(*this), option] {
    // Closed first, so that handlers of the change find no open list.
    self->Close();
    self->SetValue(option);
  });

  Label& caption = AddChild(place, "label").Add<Label>();
  caption.text = option;
  caption.size = button.size;
  caption.pivot = button.pivot;
}

void DropDown::Close() {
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
  // The list would otherwise outlast the disabling of its control.
  Close();
  Button::OnDisabled();
}

}  // namespace Engine
