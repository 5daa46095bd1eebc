#pragma once

#include <cstdint>
#include <glm/glm.hpp>

#include "engine/rendering/drawing.h"

namespace Engine {

// A pattern as a canvas paints it: from left to right, pixel by pixel.
class Weave {
 public:
  explicit Weave(const Pattern& pattern);

  // One that was scaled to nothing can't be painted.
  bool IsFlat() const;

  // From the given pixel on, a part of a row. Both tint and alpha are as the canvas counts them.
  void Cover(std::uint32_t* pixels, const glm::ivec2& first, int count, std::uint32_t tint,
             std::uint32_t alpha) const;

 private:
  const Picture& picture;
  // Places on the picture, in parts of its size: that of the canvas's first pixel, and how far it is to the
  // next.
  glm::vec2 start;
  glm::vec2 perColumn;
  glm::vec2 perRow;
};

}  // namespace Engine
