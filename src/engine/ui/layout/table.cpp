/*
 * Lays out children by giving each active one a column and a row. Table goes over them twice,
 * first to find the widest and highest of each line, then to centre each child in its cell; both
 * rounds count the cells alike because they share VisitCells. Grid needs one round, as its cells
 * have a fixed size.
 */
#include "engine/ui/layout/table.h"

#include "engine/scene/field_list.h"
#include "engine/ui/pictures/box.h"

namespace Engine {
namespace {

// An object's children that aren't switched off, each with its column and row.
template <class Visit>
void VisitCells(const SceneObject& object, int columns, const Visit& visit) {
  int count = 0;
  for (std::size_t i = 0; i < object.ChildCount(); ++i) {
    SceneObject& child = object.Child(i);
    if (!child.IsSwitchedOn()) continue;
    // With 3 columns the fifth child has count 4 and gets row 1, column 1. With 0 columns the row
    // stays 0 and the column is the count itself.
    const int row = columns > 0 ? count / columns : 0;
    visit(child, static_cast<std::size_t>(count - row * columns), static_cast<std::size_t>(row));
    ++count;
  }
}

// Where each line starts, and at the end where the next one would.
std::vector<float> Starts(const std::vector<float>& lengths, float gap) {
  // Lengths 100 and 50 with a gap of 10 give 0, 110 and 170.
  std::vector<float> starts{0};
  for (const float length : lengths) starts.push_back(starts.back() + length + gap);
  return starts;
}

void Grow(std::vector<float>& lengths, std::size_t line, float length) {
  if (line >= lengths.size()) lengths.resize(line + 1);
  lengths[line] = std::max(lengths[line], length);
}

}  // namespace

void Table::Reposition() {
  const Transform& space = Object().transform;
  std::vector<float> widths, heights;
  VisitCells(Object(), columns, [&](const SceneObject& child, std::size_t column, std::size_t row) {
    const glm::vec2 size = BoxOfAll(child, &space).Size();
    Grow(widths, column, size.x);
    Grow(heights, row, size.y);
  });
  if (widths.empty()) return;

  const std::vector<float> lefts = Starts(widths, gap.x);
  const std::vector<float> tops = Starts(heights, gap.y);
  // The last start includes a gap after the last line, which isn't part of the whole: 170 becomes
  // 160.
  const glm::vec2 whole{lefts.back() - gap.x, tops.back() - gap.y};
  const glm::vec2 topLeft{-pivot.x * whole.x, (1 - pivot.y) * whole.y};
  VisitCells(Object(), columns, [&](SceneObject& child, std::size_t column, std::size_t row) {
    const Box box = BoxOfAll(child, &space);
    // A child that shows nothing keeps its cell but isn't moved.
    if (box.IsEmpty()) return;
    const glm::vec2 middle{lefts[column] + widths[column] / 2, -tops[row] - heights[row] / 2};
    const glm::vec2 way = topLeft + middle - (box.low + box.high) / 2.0f;
    child.transform.SetLocalPosition(child.transform.LocalPosition() + glm::vec3(way, 0));
  });
}

void Table::Fields(FieldList& fields) {
  fields("columns", columns);
  fields("gap", gap);
  fields("pivot", pivot);
}

void Grid::Reposition() {
  VisitCells(Object(), columns, [&](SceneObject& child, std::size_t column, std::size_t row) {
    // Column 2 of row 1 lies at (400, -200) with cells of 200 by 200, wherever the child's picture
    // is around its origin.
    const glm::vec2 place = glm::vec2(column, row) * glm::vec2(cellSize.x, -cellSize.y);
    child.transform.SetLocalPosition({place, child.transform.LocalPosition().z});
  });
}

void Grid::Fields(FieldList& fields) {
  fields("columns", columns);
  fields("cellSize", cellSize);
}

}  // namespace Engine
