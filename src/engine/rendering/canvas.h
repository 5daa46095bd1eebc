#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <memory>
#include <span>
#include <vector>

#include "engine/rendering/brush.h"
#include "engine/rendering/drawing.h"
#include "engine/tasks/workers.h"

namespace Engine {

// A picture in memory, painted with smooth edges. Its rows run from the top, its pixels are 0xAARRGGBB.
// What is filled is only noted down; Finish then paints it all, bands of rows side by side on several cores.
class Canvas {
 public:
  int Width() const { return width; }
  int Height() const { return height; }
  const std::vector<std::uint32_t>& Pixels() const { return pixels; }

  void Clear(int newWidth, int newHeight);  // all black
  // In pixels from the upper left corner, as is the paint's pattern. Everything that the outline winds around
  // is filled.
  void Fill(std::span<const glm::vec2> outline, const Paint& paint);
  void Finish();  // only then the pixels show what was filled

 private:
  void Resize(int newWidth, int newHeight);

  int width = 0;
  int height = 0;
  std::vector<std::uint32_t> pixels;

  // What has been filled since the last Finish.
  std::vector<glm::vec2> points;
  std::vector<Outline> outlines;

  std::vector<Brush> brushes;  // one for each worker
  std::unique_ptr<Workers> workers = std::make_unique<Workers>(0);
};

}  // namespace Engine
