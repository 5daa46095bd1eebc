/*
 * Picks a random cell from a grid laid around a pivot, leaving out cells too near to the places
 * used last. ObtainFirstTime starts the memory with the place where the caller stands and then
 * goes the same way as Obtain. Each pick pushes out the oldest place once there are more than two.
 */
#include "skills/elements/teleport/grid2.h"

#include <algorithm>
#include <vector>

#include "entity_world/battle_utils.h"
#include "foundation/gizmos/gizmos_drawer.h"

namespace Skills {

namespace Gizmos = Utils::Gizmos;

std::optional<glm::vec2> Grid2::ObtainFirstTime(const glm::vec2& pivot, const glm::vec2& startPosition) {
  lastTwoPlaces = {startPosition};
  ShowPlace(startPosition);
  return Obtain(pivot);
}

std::optional<glm::vec2> Grid2::Obtain(const glm::vec2& pivot) {
  const glm::vec2 bottomLeft = BottomLeft(pivot);
  const glm::vec2 cellSize{layout.width / static_cast<float>(layout.columnCount),
                           layout.height / static_cast<float>(layout.rowCount)};
  ShowGrid(bottomLeft);
  std::vector<glm::vec2> freeCells;
  for (int row = 0; row < layout.rowCount; ++row) {
    for (int column = 0; column < layout.columnCount; ++column) {
      // The half moves from a cell's corner to its centre. In a grid 3 wide with 3 columns the
      // centres lie 0.5, 1.5 and 2.5 from the left edge.
      const glm::vec2 center = bottomLeft + cellSize * (glm::vec2(column, row) + 0.5f);
      if (IsFree(center)) freeCells.push_back(center);
    }
  }
  // The remembered places stay as they are, so a later call with another pivot may succeed.
  if (freeCells.empty()) return std::nullopt;

  // The upper bound has to be exclusive: with 4 free cells the index may be 0 to 3.
  const int picked = BattleUtils::RandomRange(0, static_cast<int>(freeCells.size()));
  lastTwoPlaces.push_back(freeCells[static_cast<std::size_t>(picked)]);
  if (lastTwoPlaces.size() > 2) lastTwoPlaces.pop_front();
  ShowPlace(lastTwoPlaces.back());
  return lastTwoPlaces.back();
}

// Of a stage that is narrower than the grid the right end counts.
glm::vec2 Grid2::BottomLeft(const glm::vec2& pivot) const {
  const glm::vec2 size{layout.width, layout.height};
  const glm::vec2 bottomLeft = pivot + layout.relativePosOfCenter - size / 2.0f;
  // The order of min and max matters. On a stage from 0 to 2 a grid 3 wide gets its left edge at
  // -1, so it ends at 2. std::clamp isn't defined for such crossed limits.
  return {std::min(std::max(bottomLeft.x, layout.mostLeft), layout.mostRight - layout.width), bottomLeft.y};
}

bool Grid2::IsFree(const glm::vec2& cell) const {
  return std::none_of(lastTwoPlaces.begin(), lastTwoPlaces.end(), [&](const glm::vec2& place) {
    const glm::vec2 way = cell - place;
    // Compares squares to spare the root. A cell at exactly the radius is free, and a radius of 0
    // rules out nothing.
    return glm::dot(way, way) < layout.blacklistRadius * layout.blacklistRadius;
  });
}

void Grid2::ShowGrid(const glm::vec2& bottomLeft) const {
  Gizmos::Show(std::make_shared<Gizmos::GridShape>(Engine::Color::RED, glm::vec3(bottomLeft, 0),
                                                   glm::vec2(layout.width, layout.height),
                                                   glm::ivec2(layout.rowCount, layout.columnCount)),
               2);
}

void Grid2::ShowPlace(const glm::vec2& place) const {
  constexpr float DURATION = 0.7f;
  Gizmos::Show(std::make_shared<Gizmos::SphereShape>(layout.blacklistRadius, glm::vec3(place, 0),
                                                     Engine::Color::GREEN, DURATION),
               DURATION);
}

}  // namespace Skills
