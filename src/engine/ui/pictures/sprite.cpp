#include "engine/ui/pictures/sprite.h"

#include "engine/scene/field_list.h"

namespace Engine {

void Sprite::ShowPart(float from, float to) {
  to = std::clamp(to, 0.0f, 1.0f);
  if (fill == Fill::None) {
    drawRegion = {from, 0, to - from, 1};
  } else {
    fillAmount = to;
  }
}

void Sprite::TakeSpriteSize() {
  const Atlas::Entry* const entry = atlas == nullptr ? nullptr : atlas->Find(spriteName);
  if (entry != nullptr) size = {entry->area.width, entry->area.height};
}

void Sprite::Fields(FieldList& fields) {
  Widget::Fields(fields);
  fields("sprite", spriteName);
  fields("atlas", atlas);
  fields("isFlipped", isFlipped);
  fields("fill", fill);
  fields("fillAmount", fillAmount);
}

}  // namespace Engine
