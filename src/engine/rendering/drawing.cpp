/*
 * Turns paths into closed outlines, which lie one after the other in a shared list of points. A
 * caller adds the points of a path and then calls one fill method; that appends the outline's
 * points and ends in Finish, which cuts them, notes the piece and empties the path for the next
 * one. Cuts have to be set before the fill, as pieces already finished stay as they are.
 */
#include "engine/rendering/drawing.h"

#include <cmath>

namespace Engine {
namespace {

constexpr int ELLIPSE_CORNERS = 40;
constexpr int SMOOTH_STEPS = 6;     // from one point to the next
constexpr float ARC_STEP = 0.4f;    // radians
constexpr float NO_LENGTH = 1e-5f;  // a piece of a line that is shorter has no direction
constexpr float HALF_TURN = 3.14159265f;

// Turns by an angle whose cosine and sine are known.
glm::vec2 Turned(const glm::vec2& direction, const glm::vec2& angle) {
  return {direction.x * angle.x - direction.y * angle.y, direction.x * angle.y + direction.y * angle.x};
}

// On the way from b to c, coming from a and going on to d.
glm::vec3 SmoothPoint(const glm::vec3& a, const glm::vec3& b, const glm::vec3& c, const glm::vec3& d,
                      float t) {
  // A Catmull-Rom curve: t = 0 gives exactly b and t = 1 exactly c, so neighbouring stretches join
  // without a gap.
  return 0.5f *
         (2.0f * b + t * (c - a + t * (2.0f * a - 5.0f * b + 4.0f * c - d + t * (3.0f * (b - c) + d - a))));
}

}  // namespace

void Drawing::FillPolygon(const Paint& paint) {
  for (std::size_t i = 0; i < path.size(); ++i) {
    if (path[i].width > 0) {
      AddRounded(path[(i + path.size() - 1) % path.size()].place, path[i], path[(i + 1) % path.size()].place);
    } else {
      points.push_back(path[i].place);
    }
  }
  Finish(paint);
}

// Follows a quadratic Bézier curve with the corner as its control point. With a radius of 2 on an
// edge 10 long, the curve starts 2 away from the corner; on an edge 3 long it is held to half,
// 1.5.
void Drawing::AddRounded(const glm::vec3& before, const PathPoint& corner, const glm::vec3& after) {
  // Neighbouring corners meet in the middle at most.
  const auto edge = [&](const glm::vec3& other) {
    const float length = glm::distance(other, corner.place);
    const float part = length > 0 ? std::min(corner.width / length, 0.5f) : 0;
    return glm::mix(corner.place, other, part);
  };
  const glm::vec3 start = edge(before), end = edge(after);
  for (int step = 0; step <= SMOOTH_STEPS; ++step) {
    const float t = static_cast<float>(step) / SMOOTH_STEPS;
    points.push_back(glm::mix(glm::mix(start, corner.place, t), glm::mix(corner.place, end, t), t));
  }
}

void Drawing::FillSmooth(const Paint& paint) {
  const std::size_t count = path.size();
  const auto place = [&](std::size_t i) { return path[i % count].place; };
  for (std::size_t i = 0; i < count; ++i) {
    // The end of a stretch is left to the next one, which starts there; four path points give 24
    // outline points.
    for (int step = 0; step < SMOOTH_STEPS; ++step) {
      const float t = static_cast<float>(step) / SMOOTH_STEPS;
      points.push_back(SmoothPoint(place(i), place(i + 1), place(i + 2), place(i + 3), t));
    }
  }
  Finish(paint);
}

void Drawing::FillLine(const Paint& paint, float shown) {
  if (shown < 1) Shorten(shown);
  const auto isSame = [](const PathPoint& a, const PathPoint& b) {
    return glm::distance(glm::vec2(a.place), glm::vec2(b.place)) < NO_LENGTH;
  };
  // AddCorner normalizes the way between neighbours, so points that coincide when seen flat have
  // to go first. A line that shrinks to one point becomes a round dot.
  path.erase(std::unique(path.begin(), path.end(), isSame), path.end());
  if (path.size() == 1) {
    const PathPoint dot = path.front();
    path.clear();
    return FillEllipse(paint, dot.place, {dot.width / 2, 0, 0}, {0, dot.width / 2, 0});
  }
  // Once around: there on one side, back on the other.
  const std::size_t count = path.empty() ? 0 : 2 * path.size() - 2;
  // With three points count is 4, and the indices 0 to 3 visit the points 0, 1, 2, 1. Each end
  // thus has the same neighbour before and after it, which AddCorner sees as a half turn.
  const auto at = [&](std::size_t i) -> const PathPoint& {
    i %= count;
    return path[i < path.size() ? i : count - i];
  };
  for (std::size_t i = 0; i < count; ++i) AddCorner(at(i + count - 1), at(i), at(i + 1));
  Finish(paint);
}

// Walks along the path until the wanted length is used up. Points at 0, 4 and 10 with half shown
// leave 5: the first piece takes 4, and the second ends a sixth of its way along, at 5.
void Drawing::Shorten(float part) {
  float left = 0;
  for (std::size_t i = 1; i < path.size(); ++i) left += glm::distance(path[i - 1].place, path[i].place);
  left *= part;
  for (std::size_t i = 1; i < path.size(); ++i) {
    const PathPoint& start = path[i - 1];
    const float length = glm::distance(start.place, path[i].place);
    if (length > left) {
      const float t = left / length;
      path[i] = {glm::mix(start.place, path[i].place, t), glm::mix(start.width, path[i].width, t)};
      path.resize(i + 1);
    }
    left -= length;
  }
  // Otherwise two equal points could remain, and FillLine would draw them as a dot.
  if (part <= 0) path.clear();
}

// Goes around the outer side of a bend in an arc, and straight across the inner side.
void Drawing::AddCorner(const PathPoint& before, const PathPoint& corner, const PathPoint& after) {
  const glm::vec2 arriving = glm::normalize(glm::vec2(corner.place - before.place));
  const glm::vec2 leaving = glm::normalize(glm::vec2(after.place - corner.place));
  float turn = std::atan2(arriving.x * leaving.y - arriving.y * leaving.x, glm::dot(arriving, leaving));
  if (turn < -HALF_TURN + ARC_STEP / 100) turn = HALF_TURN;  // an end of the line, as rounding has it
  // The side followed here is the right one, the outer side of a left turn: a quarter turn takes
  // four steps and five points. A right turn gets only its two end points.
  const int steps = turn > 0 ? static_cast<int>(std::ceil(turn / ARC_STEP)) : 1;
  const float angle = turn / static_cast<float>(steps);
  const glm::vec2 step{std::cos(angle), std::sin(angle)};
  glm::vec2 side = glm::vec2(arriving.y, -arriving.x) * (corner.width / 2);
  for (int i = 0; i <= steps; ++i, side = Turned(side, step)) {
    points.push_back(corner.place + glm::vec3(side, 0));
  }
}

void Drawing::FillEllipse(const Paint& paint, const glm::vec3& middle, const glm::vec3& halfWidth,
                          const glm::vec3& halfHeight) {
  static const glm::vec2 step{std::cos(2 * HALF_TURN / ELLIPSE_CORNERS),
                              std::sin(2 * HALF_TURN / ELLIPSE_CORNERS)};
  glm::vec2 direction{1, 0};
  for (int i = 0; i < ELLIPSE_CORNERS; ++i, direction = Turned(direction, step)) {
    points.push_back(middle + halfWidth * direction.x + halfHeight * direction.y);
  }
  Finish(paint);
}

void Drawing::CutToBox(const glm::vec2& lowerLeft, const glm::vec2& lowerRight, const glm::vec2& upperLeft) {
  Cut(lowerLeft, lowerRight - lowerLeft);
  Cut(lowerRight, lowerLeft - lowerRight);
  Cut(lowerLeft, upperLeft - lowerLeft);
  Cut(upperLeft, lowerLeft - upperLeft);
}

// An outline keeps its windings when the part beyond the line is laid flat onto it.
void Drawing::CutOff(const CutLine& line, std::size_t first) {
  uncut.assign(points.begin() + static_cast<std::ptrdiff_t>(first), points.end());
  points.resize(first);
  const auto distance = [&](const glm::vec3& point) {
    return glm::dot(glm::vec2(point) - line.point, line.inward);
  };
  for (std::size_t i = 0; i < uncut.size(); ++i) {
    const glm::vec3 &start = uncut[i], &end = uncut[(i + 1) % uncut.size()];
    const float from = distance(start), to = distance(end);
    if (from >= 0) points.push_back(start);
    // The signs differ here, so the divisor can't be zero. From 3 inside to 1 beyond, the crossing
    // lies at 3 / 4 of the way.
    if ((from >= 0) != (to >= 0)) points.push_back(glm::mix(start, end, from / (from - to)));
  }
}

// Whatever encloses nothing or can't be seen is left out.
void Drawing::Finish(const Paint& paint) {
  path.clear();
  const std::size_t first = pieces.empty() ? 0 : pieces.back().first + pieces.back().count;
  for (const CutLine& line : cuts) CutOff(line, first);
  const std::size_t count = points.size() - first;
  // Dropped points have to leave the list too, since the next outline starts where the last piece
  // ends.
  if (count < 3 || (paint.top.a <= 0 && paint.bottom.a <= 0)) return points.resize(first);
  pieces.push_back({paint, first, count});
}

void Drawing::Clear() {
  path.clear();
  points.clear();
  pieces.clear();
  cuts.clear();
}

}  // namespace Engine
