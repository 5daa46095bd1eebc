/*
 * Cuts the cone into n slices of equal depth, worked out anew from the stored shape whenever they
 * are asked for.
 */
#include "foundation/math/cone_shape_simulator.h"

#include <fmt/format.h>

#include <algorithm>

ConeShapeSimulator::ConeShapeSimulator(float top, float bottom, float length, int count,
                                       const glm::vec2& axis, const glm::vec2& origin)
    : widthTop(top),
      widthBottom(bottom),
      height(length),
      n(std::max(count, 0)),
      right(axis),
      worldPosOfOrigin(origin) {}

// Width is taken at the slice's near edge, the center halfway along it. Widths 1 to 3, height 4
// and n 4 give index 1 a size of (1, 1.5), centered 1.5 along the axis.
ConeShapeSimulator::Rect ConeShapeSimulator::RectAt(int index) const {
  const auto i = static_cast<float>(index);
  const float step = height / static_cast<float>(n);
  const float width = widthTop + (widthBottom - widthTop) / static_cast<float>(n) * i;
  return {{step, width}, worldPosOfOrigin + right * (step * i) + right * (step * 0.5f)};
}

std::vector<ConeShapeSimulator::Rect> ConeShapeSimulator::CreateRects() const {
  std::vector<Rect> rects;
  for (int i = 0; i < n; ++i) rects.push_back(RectAt(i));
  return rects;
}

std::string ConeShapeSimulator::Rect::ToString() const {
  return fmt::format("Size ({:.2f}, {:.2f}) | world pos of center ({:.2f}, {:.2f})", size.x, size.y,
                     worldPosOfCenter.x, worldPosOfCenter.y);
}
