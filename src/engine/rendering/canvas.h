#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <span>
#include <vector>

#include "engine/rendering/drawing.h"

namespace Engine {

class Weave;

// A picture in memory, painted with smooth edges. Its rows run from the top, its pixels are 0xAARRGGBB.
class Canvas {
 public:
  int Width() const { return width; }
  int Height() const { return height; }
  const std::vector<std::uint32_t>& Pixels() const { return pixels; }

  void Clear(int newWidth, int newHeight);  // all black
  // In pixels from the upper left corner, as is the paint's pattern. Everything that the outline winds around
  // is filled.
  void Fill(std::span<const glm::vec2> outline, const Paint& paint);

 private:
  struct Ink {
    explicit Ink(const Color& color);

    std::uint32_t pixel;
    float opacity;
  };

  void AddEdge(glm::vec2 from, glm::vec2 to);
  void AddToRow(int row, float from, float to, float rise);
  void FillRow(int row, const Ink& ink, const Weave* weave);

  int width = 0;
  int height = 0;
  std::vector<std::uint32_t> pixels;

  // Where the outline lies. Only there its rows are kept, close together, since most outlines are small.
  struct Area {
    glm::ivec2 start;
    glm::ivec2 size;
    int stride;  // of a row of changes: one goes beyond the last pixel
    int wordsPerRow;
  } area{};
  // How much more of a pixel is covered than of the one to its left, and which of them have such a change.
  std::vector<float> changes;
  std::vector<std::uint64_t> changed;
};

}  // namespace Engine
