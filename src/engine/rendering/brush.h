#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <optional>
#include <span>
#include <vector>

#include "engine/math/color.h"
#include "engine/rendering/weave.h"

namespace Engine {

// A closed line on a canvas, in pixels from the upper left corner, and what fills it.
struct Outline {
  std::size_t first;  // of its points among those of all outlines
  std::size_t count;
  glm::vec2 low;  // the box around it
  glm::vec2 high;
  Color top;
  Color bottom;
  std::optional<Weave> weave;
};

// Fills outlines on a few rows of a canvas at a time. It writes to nothing but them and what it has for
// itself, so that several can paint a canvas at once; its own cache lines keep them out of one another's way.
class alignas(64) Brush {
 public:
  static constexpr int MOST_ROWS = 32;

  Brush(std::uint32_t* canvasPixels, int canvasWidth);

  // The part of the outline that lies on these rows.
  void Fill(const Outline& outline, std::span<const glm::vec2> points, int firstRow, int endRow);

 private:
  struct Ink {
    explicit Ink(const Color& color);

    std::uint32_t pixel;
    float opacity;
  };

  void AddEdge(glm::vec2 from, glm::vec2 to);
  void AddToRow(int row, float from, float to, float rise);
  void FillRow(int row, const Ink& ink, const Weave* weave);

  std::uint32_t* pixels;  // the canvas's
  int width;

  // Where the outline lies, and which of its rows are painted. Only they are kept, close together, since most
  // outlines are small.
  struct Area {
    glm::ivec2 start;  // on the canvas
    int width;
    int top;
    int bottom;
    int stride;  // of a row of changes: one goes beyond the last pixel
    int wordsPerRow;
  } area{};
  // How much more of a pixel is covered than of the one to its left, and which of them have such a change.
  std::vector<float> changes;
  std::vector<std::uint64_t> changed;
};

}  // namespace Engine
