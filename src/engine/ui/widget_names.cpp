/*
 * Registers the component types of the interface, and the atlas as a data asset.
 */
#include "engine/ui/widget_names.h"

#include "engine/camera/camera.h"
#include "engine/scene/component_names.h"
#include "engine/ui/controls/drop_down.h"
#include "engine/ui/controls/scroll_view.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/controls/text_input.h"
#include "engine/ui/controls/toggle.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/motion/tween_player.h"
#include "engine/ui/panel.h"
#include "engine/ui/pictures/texture.h"

namespace Engine {
namespace {

// Calls NameComponent for each listed type, from left to right; an empty list does nothing.
template <class... Components>
void NameAll() {
  (NameComponent<Components>(), ...);
}

}  // namespace

void NameWidgets() {
  NameAll<Camera, Panel, Widget, Sprite, Texture, Label>();
  NameAll<Button, Toggle, TextInput, DropDown, Slider, ScrollView, Table, Grid>();
  NameAll<AlphaTween, ScaleTween, PositionTween, TweenPlayer>();
  // An atlas is a data asset and no component, so it goes into the record of that base type
  // instead.
  RecordTypes<DataAsset>::Add<Atlas>();
}

}  // namespace Engine
