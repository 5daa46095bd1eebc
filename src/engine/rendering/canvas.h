#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <span>
#include <vector>

#include "engine/rendering/drawing.h"

namespace Engine {

// A picture in memory, painted with smooth edges. Its rows run from the top, its pixels are 0xAARRGGBB.
class Canvas {
 public:
  int Width() const { return width; }
  int Height() const { return height; }
  const std::vector<std::uint32_t>& Pixels() const { return pixels; }

  void Clear(int newWidth, int newHeight);  // all black
  // In pixels from the upper left corner. Everything that the outline winds around is filled.
  void Fill(std::span<const glm::vec2> outline, const Paint& paint);

 private:
  void AddEdge(glm::vec2 from, glm::vec2 to);
  void AddToRow(int row, float from, float to, float height);
  void Add(int row, int column, float amount);
  void FillRow(int row, const Color& color);

  int width = 0;
  int height = 0;
  std::vector<std::uint32_t> pixels;

  // How much more of a pixel is covered than of the one to its left, and which of them have such a change.
  std::vector<float> changes;
  std::vector<std::uint64_t> changed;
  int stride = 0;  // of a row of changes: one goes beyond the last pixel
  int wordsPerRow = 0;
};

}  // namespace Engine
