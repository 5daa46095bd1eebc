#pragma once

#include <glm/glm.hpp>
#include <span>
#include <vector>

#include "engine/math/color.h"

namespace Engine {

class Picture;

// A picture that repeats without end. One of its copies lies here.
struct Pattern {
  const Picture* picture = nullptr;
  glm::vec3 corner{0};  // the lower left one
  glm::vec3 width{0};
  glm::vec3 height{0};
};

// A colour, or two that pass into each other from the top of a piece to its bottom. With a pattern, they tint
// it.
struct Paint {
  Paint(const Color& color) : top(color), bottom(color) {}
  Paint(const Color& topColor, const Color& bottomColor) : top(topColor), bottom(bottomColor) {}

  Color top;
  Color bottom;
  Pattern pattern{};
};

// A picture made of flat pieces in the world, the later covering the earlier. A painter only has to fill
// their outlines; where one crosses itself, everything that it winds around lies inside.
class Drawing {
 public:
  struct Piece {
    Paint paint;
    std::size_t first;  // of its outline among all points
    std::size_t count;
  };
  const std::vector<Piece>& Pieces() const { return pieces; }
  const std::vector<glm::vec3>& Points() const { return points; }
  std::span<const glm::vec3> Outline(const Piece& piece) const {
    return std::span(points).subspan(piece.first, piece.count);
  }

  // First the points of a path, then what becomes of it. The width is a line's; for a polygon it is the
  // radius of the corner.
  void Add(const glm::vec3& point, float width = 0) { path.push_back({point, width}); }
  void FillPolygon(const Paint& paint);
  void FillSmooth(const Paint& paint);  // an outline that runs through the points without corners
  // With round ends. Only the given part of its length is drawn.
  void FillLine(const Paint& paint, float shown = 1);

  void FillEllipse(const Paint& paint, const glm::vec3& middle, const glm::vec3& halfWidth,
                   const glm::vec3& halfHeight);

  // Of what follows, only the part on one side of a line is drawn.
  void Cut(const glm::vec2& point, const glm::vec2& inward) { cuts.push_back({point, inward}); }
  // To a box with these corners, which makes four cuts.
  void CutToBox(const glm::vec2& lowerLeft, const glm::vec2& lowerRight, const glm::vec2& upperLeft);
  void TakeBackCuts(std::size_t count) { cuts.resize(cuts.size() - count); }

  // Keeps the memory for the next picture.
  void Clear();

 private:
  struct PathPoint {
    glm::vec3 place;
    float width;
  };

  struct CutLine {
    glm::vec2 point;
    glm::vec2 inward;
  };

  void Shorten(float part);
  void AddRounded(const glm::vec3& before, const PathPoint& corner, const glm::vec3& after);
  void AddCorner(const PathPoint& before, const PathPoint& corner, const PathPoint& after);
  void CutOff(const CutLine& line, std::size_t first);
  void Finish(const Paint& paint);

  std::vector<PathPoint> path;
  std::vector<CutLine> cuts;
  std::vector<glm::vec3> uncut;  // only its memory lasts
  std::vector<glm::vec3> points;
  std::vector<Piece> pieces;
};

}  // namespace Engine
