/*
 * Draws one sprite of an atlas into the widget's rectangle, whole or in part. Draw chooses the
 * part from the fill; the helpers then lay cuts on the drawing, draw the whole sprite and take the
 * cuts back. Each must take back as many as it laid, or what is drawn next would be cut too.
 */
#include "engine/ui/pictures/sprite.h"

#include <glm/gtc/constants.hpp>

#include "engine/scene/field_list.h"

namespace Engine {

void Sprite::ShowPart(float from, float to) {
  to = std::clamp(to, 0.0f, 1.0f);
  if (fill == Fill::None) {
    // From 0.25 to 0.75 gives a region that starts at 0.25 and is 0.5 wide. If from lies beyond
    // to, the width is negative and DrawRegion draws nothing.
    drawRegion = {from, 0, to - from, 1};
  } else {
    fillAmount = to;
  }
}

void Sprite::TakeSpriteSize() {
  // Find and not Known, so a missing sprite isn't logged here.
  const Atlas::Entry* const entry = atlas == nullptr ? nullptr : atlas->Find(spriteName);
  if (entry != nullptr) size = {entry->area.width, entry->area.height};
}

void Sprite::Draw(Drawing& drawing) const {
  if (atlas == nullptr || spriteName.empty()) return;
  const Atlas::Entry* const sprite = atlas->Known(spriteName);
  if (sprite == nullptr) return;
  if (fill == Fill::None) {
    DrawRegion(*sprite, drawRegion, drawing);
  } else if (fill == Fill::Horizontal) {
    DrawRegion(*sprite, {0, 0, fillAmount, 1}, drawing);
  } else if (fillAmount >= 1) {
    DrawWhole(*sprite, drawing);
  } else {
    // Two cuts can bound half a turn at most, so more takes two wedges: 0.75 is drawn as 0 to 0.5
    // and 0.5 to 0.75. Up to 0.5 the second is empty and returns at once.
    DrawWedge(*sprite, 0, std::min(fillAmount, 0.5f), drawing);
    DrawWedge(*sprite, 0.5f, fillAmount, drawing);
  }
}

// Clockwise from the top, in parts of a turn; half of one at most.
void Sprite::DrawWedge(const Atlas::Entry& sprite, float from, float to, Drawing& drawing) const {
  if (to <= from) return;
  const glm::vec3 middle = WorldPoint({0.5f, 0.5f});
  const glm::vec2 right = WorldPoint({1, 0.5f}) - middle, up = WorldPoint({0.5f, 1}) - middle;
  // Across the hand of a clock, to where it goes.
  const auto ahead = [&](float turn) {
    const float angle = turn * 2 * glm::pi<float>();
    // At turn 0 the hand points up and moves right; at 0.25 it points right and moves down.
    return glm::normalize(right) * std::cos(angle) - glm::normalize(up) * std::sin(angle);
  };
  // Keeps what lies ahead of the hand at from, and the next cut what lies behind it at to.
  drawing.Cut(middle, ahead(from));
  drawing.Cut(middle, -ahead(to));
  DrawWhole(sprite, drawing);
  drawing.TakeBackCuts(2);
}

void Sprite::DrawRegion(const Atlas::Entry& sprite, const Rect& region, Drawing& drawing) const {
  if (region == Rect{0, 0, 1, 1}) return DrawWhole(sprite, drawing);
  if (region.width <= 0 || region.height <= 0) return;
  const glm::vec2 low{region.x, region.y}, high{region.x + region.width, region.y + region.height};
  // One corner and its two neighbours describe the region even when the widget is turned. Its four
  // sides are the four cuts taken back below.
  drawing.CutToBox(WorldPoint(low), WorldPoint({high.x, low.y}), WorldPoint({low.x, high.y}));
  DrawWhole(sprite, drawing);
  drawing.TakeBackCuts(4);
}

void Sprite::DrawWhole(const Atlas::Entry& sprite, Drawing& drawing) const {
  Look look = material == nullptr ? Look() : material->Look();
  // The widget's colour is multiplied into the material's tint and doesn't replace it.
  look.tint = look.tint * DrawnColor();
  sprite.Draw(LocalRect(), isFlipped, Plane(Object().transform), look, drawing);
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
