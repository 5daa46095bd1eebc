#include "engine/ui/widget_names.h"

#include "engine/camera/camera.h"
#include "engine/scene/component_names.h"
#include "engine/ui/drop_down.h"
#include "engine/ui/panel.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"
#include "engine/ui/table.h"
#include "engine/ui/text_input.h"
#include "engine/ui/texture.h"
#include "engine/ui/toggle.h"
#include "engine/ui/tween_player.h"

namespace Engine {
namespace {

template <class... Components>
void NameAll() {
  (NameComponent<Components>(), ...);
}

}  // namespace

void NameWidgets() {
  NameAll<Camera, Panel, Widget, Sprite, Texture, Label>();
  NameAll<Button, Toggle, TextInput, DropDown, Slider, ScrollView, Table, Grid>();
  NameAll<AlphaTween, ScaleTween, PositionTween, TweenPlayer>();
  RecordTypes<DataAsset>::Add<Atlas>();
}

}  // namespace Engine
