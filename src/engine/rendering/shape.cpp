/*
 * Turns a shape, given in flat coordinates, into a piece of a drawing. Each point is scaled by the
 * look, placed in the world by the plane of its bone or of the object, and added to the path; the
 * widths then decide whether a line or an area is filled. A single point becomes an ellipse
 * instead.
 */
#include "engine/rendering/shape.h"

#include "engine/json/member_list.h"
#include "engine/math/rotation.h"

namespace Engine {
namespace {

template <class T>
T EntryFor(const std::vector<T>& entries, std::size_t point, T without) {
  // The last entry serves all further points, so one width is enough for a whole line.
  return entries.empty() ? without : entries[std::min(point, entries.size() - 1)];
}

const Plane& PlaneOf(const Shape& shape, std::size_t point, std::span<const Plane> planes) {
  const int bone = EntryFor(shape.bones, point, -1);
  // The first plane is the object's own, and bone b has planes[b + 1]. With three planes, bone 1
  // takes planes[2], while bone 2 or -1 falls back to planes[0].
  const bool isKnown = bone >= 0 && static_cast<std::size_t>(bone) + 1 < planes.size();
  return planes[isKnown ? static_cast<std::size_t>(bone) + 1 : 0];
}

Pattern PatternOf(const Shape& shape, const Plane& plane, const Look& look) {
  if (look.picture == nullptr) return {};
  // A picture 4 wide at a scale of 2 repeats every 2; a pictureStart of 0.5 moves its corner 2 to
  // the left.
  const glm::vec2 size = shape.pictureSize / look.pictureScale;
  const glm::vec2 corner = -shape.pictureStart * shape.pictureSize - look.pictureOffset * size;
  return {look.picture, plane.ToWorld(corner), plane.right * size.x, plane.up * size.y};
}

}  // namespace

void Shape::Members(MemberList& members) {
  members("points", points);
  members("widths", widths);
  members("smooth", smooth);
  members("rounding", rounding);
  members("color", color);
  members("bottomColor", bottomColor);
  members("material", material);
  members("pictureSize", pictureSize);
  members("pictureStart", pictureStart);
  members("bones", bones);
}

Plane::Plane(const Transform& transform)
    : origin(transform.Position()),
      right(transform.ToWorld(RIGHT) - origin),
      up(transform.ToWorld(UP) - origin) {}

void DrawShape(const Shape& shape, std::span<const Plane> planes, const Look& look, Drawing& drawing) {
  Paint paint(look.Of(shape.color), look.Of(shape.bottomColor.value_or(shape.color)));
  paint.pattern = PatternOf(shape, planes[0], look);
  if (shape.points.size() == 1) {
    const Plane& plane = PlaneOf(shape, 0, planes);
    const float half = look.size / 2;
    return drawing.FillEllipse(paint, plane.ToWorld(shape.points[0] * look.size),
                               plane.right * (EntryFor(shape.widths, 0, 0.0f) * half),
                               plane.up * (EntryFor(shape.widths, 1, 0.0f) * half));
  }
  for (std::size_t i = 0; i < shape.points.size(); ++i) {
    const Plane& plane = PlaneOf(shape, i, planes);
    // Widths are measured in the shape, so they have to grow with the look and the plane as the
    // points do. Without widths, the rounding takes their place as the radius of the corners.
    const float width = EntryFor(shape.widths, i, shape.rounding) * look.size * glm::length(plane.up);
    drawing.Add(plane.ToWorld(shape.points[i] * look.size), width);
  }
  if (!shape.widths.empty()) {
    drawing.FillLine(paint, look.shown);
  } else if (shape.smooth) {
    drawing.FillSmooth(paint);
  } else {
    drawing.FillPolygon(paint);
  }
}

}  // namespace Engine
