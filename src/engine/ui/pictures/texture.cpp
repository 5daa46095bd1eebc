/*
 * Hands the rectangle's four corners in world space to the drawing, then fills that polygon with
 * the faded colour and the picture.
 */
#include "engine/ui/pictures/texture.h"

#include "engine/rendering/drawing.h"
#include "engine/scene/field_list.h"

namespace Engine {

std::string Texture::Content() const { return picture == nullptr ? "plain colour" : "picture"; }

void Texture::Draw(Drawing& drawing) const {
  for (const glm::vec2 corner : {glm::vec2(0, 0), glm::vec2(1, 0), glm::vec2(1, 1), glm::vec2(0, 1)}) {
    drawing.Add(WorldPoint(corner));
  }
  Paint paint(DrawnColor());
  const glm::vec3 corner = WorldPoint({0, 0});
  // The pattern takes a corner and the two edges from it, not three points, hence the
  // subtractions.
  paint.pattern = {picture.get(), corner, WorldPoint({1, 0}) - corner, WorldPoint({0, 1}) - corner};
  drawing.FillPolygon(paint);
}

void Texture::Fields(FieldList& fields) {
  Widget::Fields(fields);
  fields("picture", picture);
}

}  // namespace Engine
