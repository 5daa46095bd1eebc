/*
 * Measures the siblings, deals them out to columns in their given order, then centres the columns
 * as a whole around the parent's origin and each column vertically. Every object must have a
 * parent, as the boxes are taken in its space.
 */
#include "engine/ui/layout/stack.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/pictures/box.h"

namespace Engine {
namespace {

constexpr float GAP = 10;
constexpr float ROOM = 640;  // a little less than a screen is high

struct Column {
  std::vector<SceneObject*> objects;
  glm::vec2 size{0};
};

Box BoxInParent(const SceneObject& object) { return BoxOfAll(object, &object.Parent()->transform); }

std::vector<Column> Columns(const std::vector<SceneObject*>& siblings) {
  std::vector<Column> columns(1);
  for (SceneObject* const object : siblings) {
    const Box box = BoxInParent(*object);
    if (box.IsEmpty()) continue;
    const glm::vec2 size = box.Size() + GAP;
    // Two objects that take 320 each fill a column; a third starts the next. One higher than the
    // room still gets a column, without an empty one before it.
    if (!columns.back().objects.empty() && columns.back().size.y + size.y > ROOM) columns.emplace_back();
    Column& column = columns.back();
    column.objects.push_back(object);
    column.size = {std::max(column.size.x, size.x), column.size.y + size.y};
  }
  return columns;
}

}  // namespace

void Stack(const std::vector<SceneObject*>& siblings) {
  const std::vector<Column> columns = Columns(siblings);
  float width = 0;
  for (const Column& column : columns) width += column.size.x;

  // Columns 210 and 110 wide start at -160 and get their middles at -55 and 105.
  float middle = -width / 2;
  for (const Column& column : columns) {
    middle += column.size.x / 2;
    float top = column.size.y / 2;
    for (SceneObject* const object : column.objects) {
      const Box box = BoxInParent(*object);
      const float height = box.Size().y + GAP;
      const glm::vec2 way = glm::vec2(middle, top - height / 2) - (box.low + box.high) / 2.0f;
      object->transform.SetLocalPosition(object->transform.LocalPosition() + glm::vec3(way, 0));
      top -= height;
    }
    middle += column.size.x / 2;
  }
}

}  // namespace Engine
