/*
 * Finds sprites by name and draws one by stretching copies of its shapes from its own area to a
 * given rectangle. The lookups go through the list in order, so the first of two equal names wins,
 * and what they return points into that list.
 */
#include "engine/ui/pictures/atlas.h"

#include "engine/core/console.h"
#include "engine/core/per_application.h"

namespace Engine {
namespace {

const PerApplication<Shape> stretched;  // only its memory lasts

}  // namespace

void Atlas::Entry::Members(MemberList& members) {
  members("name", name);
  members("area", area);
  members("shapes", shapes);
  members("border", border);
}

void Atlas::Entry::Draw(const Rect& place, bool isFlipped, const Plane& plane, const Look& look,
                        Drawing& drawing) const {
  const glm::vec2 from{area.width, area.height}, to{place.width, place.height};
  // With a border only points move: widths and rounding keep their size.
  const glm::vec2 scale = border > 0 ? glm::vec2(1) : to / from;
  // With border 10, a width of 100 drawn 200 wide leaves 5 at 5, moves 95 to 195 and 50 to 10 + 40
  // * 180 / 80 = 100. Where the borders meet or overlap, the middle case isn't reached, so nothing
  // is divided by zero.
  const auto stretch = [&](float value, int axis) {
    if (border <= 0) return value * scale[axis];
    if (value <= border) return value;
    if (value >= from[axis] - border) return to[axis] - (from[axis] - value);
    return border + (value - border) * (to[axis] - 2 * border) / (from[axis] - 2 * border);
  };
  for (const Shape& shape : shapes) {
    *stretched = shape;
    for (glm::vec2& point : stretched->points) {
      point = {stretch(point.x, 0), stretch(point.y, 1)};
      // Mirrored within the drawn width, so it has to come before the place is added.
      if (isFlipped) point.x = to.x - point.x;
      point += glm::vec2(place.x, place.y);
    }
    // An ellipse has a width and a height, a line only widths.
    const bool isEllipse = shape.points.size() == 1;
    for (std::size_t i = 0; i < stretched->widths.size(); ++i) {
      stretched->widths[i] *= isEllipse ? scale[i == 0 ? 0 : 1] : std::min(scale.x, scale.y);
    }
    stretched->rounding *= std::min(scale.x, scale.y);
    DrawShape(*stretched, {&plane, 1}, look, drawing);
  }
}

const Atlas::Entry* Atlas::Find(std::string_view spriteName) const {
  const auto isWanted = [&](const Entry& entry) { return entry.name == spriteName; };
  const auto found = std::find_if(sprites.begin(), sprites.end(), isWanted);
  return found == sprites.end() ? nullptr : &*found;
}

const Atlas::Entry* Atlas::Known(std::string_view spriteName) {
  const Entry* const found = Find(spriteName);
  // Remembering the name keeps a sprite drawn again and again from filling the log.
  if (found == nullptr && std::find(missed.begin(), missed.end(), spriteName) == missed.end()) {
    missed.emplace_back(spriteName);
    Console::Current().Error(fmt::format("Atlas '{}' has no sprite '{}'", name, spriteName));
  }
  return found;
}

void Atlas::Members(MemberList& members) {
  members("name", name);
  members("sprites", sprites);
}

}  // namespace Engine
