/*
 * Turns a part of the whole health into the layer that is being emptied and the width left of it,
 * with the next layer showing beneath.
 */
#include "battle_ui/health/multi_bar_view.h"

#include "engine/scene/field_list.h"

void MultiBarView::Fields(Engine::FieldList& fields) {
  fields.Part("fg_bar", fg_bar);
  fields.Part("bg_bar", bg_bar);
}

void MultiBarView::Init(int layerCount) {
  numOfBar = layerCount;
  step = 1;
}

void MultiBarView::SetValue(double hpPercent) {
  if (numOfBar < 1) return;
  constexpr float LEAST_WIDTH = 5;  // what is narrower doesn't look like a bar
  const double layers = hpPercent * numOfBar;
  // With 4 layers, 0.6 gives 2.4, so layer 3 is 0.4 full; full health gives 4, and the clamp keeps
  // it at layer 4, wholly filled.
  step = std::clamp(static_cast<int>(layers) + 1, 1, numOfBar);
  fg_bar->size.x = static_cast<float>(std::floor(width * (layers - (step - 1))));
  fg_bar->spriteName = GetMaterial(step);
  fg_bar->SwitchOn(fg_bar->size.x > LEAST_WIDTH);
  bg_bar->spriteName = GetMaterial(step - 1);
  bg_bar->SwitchOn(step > 1);
}

std::string MultiBarView::GetMaterial(int layer) const {
  return layer < 1 || layer > numOfBar ? "" : fmt::format("hp_bar{}", layer);
}
