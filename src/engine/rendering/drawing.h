#pragma once

#include <glm/glm.hpp>
#include <span>
#include <vector>

#include "engine/math/color.h"

namespace Engine {

// A picture made of flat pieces in the world, the later covering the earlier. A painter only has to fill
// their outlines; where one crosses itself, everything that it winds around lies inside.
class Drawing {
 public:
  struct Piece {
    Color color;
    std::size_t first;  // of its outline among all points
    std::size_t count;
  };
  const std::vector<Piece>& Pieces() const { return pieces; }
  const std::vector<glm::vec3>& Points() const { return points; }
  std::span<const glm::vec3> Outline(const Piece& piece) const {
    return std::span(points).subspan(piece.first, piece.count);
  }

  // First the points of a path, then what becomes of it. The width counts for lines.
  void Add(const glm::vec3& point, float width = 0) { path.push_back({point, width}); }
  void FillPolygon(const Color& color);
  void FillSmooth(const Color& color);  // an outline that runs through the points without corners
  // With round ends. Only the given part of its length is drawn.
  void FillLine(const Color& color, float shown = 1);

  void FillEllipse(const Color& color, const glm::vec3& middle, const glm::vec3& halfWidth,
                   const glm::vec3& halfHeight);

  // Keeps the memory for the next picture.
  void Clear();

 private:
  struct PathPoint {
    glm::vec3 place;
    float width;
  };

  void Shorten(float part);
  void AddCorner(const PathPoint& before, const PathPoint& corner, const PathPoint& after);
  void Finish(const Color& color);

  std::vector<PathPoint> path;
  std::vector<glm::vec3> points;
  std::vector<Piece> pieces;
};

}  // namespace Engine
