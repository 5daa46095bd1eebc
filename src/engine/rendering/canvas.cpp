/*
 * Collects outlines for a picture and paints them all at the end, shared among threads. The order
 * is Clear, any number of Fill, then Finish. Until Finish nothing reaches the pixels; it cuts the
 * canvas into bands of rows and paints every outline on each, so threads never write to the same
 * row.
 */
#include "engine/rendering/canvas.h"

#include <array>

namespace Engine {
namespace {

constexpr float FARTHEST = 1e18f;  // so that differences and products of places stay numbers

// A small picture is painted before others would be awake.
int HelpersFor(int pixelCount) {
  constexpr int PIXELS_EACH = 300'000, MOST_HELPERS = 3;
  // hardware_concurrency may be 0 when unknown; the resulting -1 is raised to 0 below.
  const int otherCores = static_cast<int>(std::thread::hardware_concurrency()) - 1;
  // 800 by 600 pixels allow one helper, 1920 by 1080 would allow six but get at most three.
  return std::max(std::min({pixelCount / PIXELS_EACH, MOST_HELPERS, otherCores}), 0);
}

}  // namespace

void Canvas::Clear(int newWidth, int newHeight) {
  if (newWidth != width || newHeight != height) Resize(newWidth, newHeight);
  points.clear();
  outlines.clear();
  const glm::vec2 size{width, height};
  // The background is an outline like the others, queued first so that it lies under them.
  Fill(std::array{glm::vec2(0), glm::vec2(size.x, 0), size, glm::vec2(0, size.y)}, Color::BLACK);
}

void Canvas::Resize(int newWidth, int newHeight) {
  width = newWidth;
  height = newHeight;
  pixels.resize(static_cast<std::size_t>(width * height));
  const int helpers = HelpersFor(width * height);
  // Brushes hold a bare pointer to the pixels, which resizing may move, so they are made anew
  // after it.
  brushes.assign(static_cast<std::size_t>(helpers + 1), Brush(pixels.data(), width));
  workers = std::make_unique<Workers>(helpers);
}

void Canvas::Fill(std::span<const glm::vec2> outline, const Paint& paint) {
  if (outline.empty()) return;
  const std::size_t first = points.size();
  points.insert(points.end(), outline.begin(), outline.end());
  glm::vec2 low = glm::clamp(outline.front(), -FARTHEST, FARTHEST), high = low;
  for (glm::vec2& point : std::span(points).subspan(first)) {
    // The stored copy is changed, so the brush later sees the same places as the box.
    point = glm::clamp(point, -FARTHEST, FARTHEST);
    low = glm::min(low, point);
    high = glm::max(high, point);
  }
  std::optional<Weave> weave;
  if (paint.pattern.picture != nullptr) weave.emplace(paint.pattern);
  const glm::vec2 size{width, height};
  // Written so that what is no number is left out.
  const bool isSeen = low.x < size.x && high.x > 0 && low.y < size.y && high.y > 0;
  // Takes the points just added off again, as no outline will refer to them.
  if (!isSeen || (weave && weave->IsFlat())) return points.resize(first);
  outlines.push_back({first, outline.size(), low, high, paint.top, paint.bottom, weave});
}

void Canvas::Finish() {
  const auto paintBand = [this](int band, int worker) {
    const int firstRow = band * Brush::MOST_ROWS, endRow = std::min(firstRow + Brush::MOST_ROWS, height);
    Brush& brush = brushes[static_cast<std::size_t>(worker)];
    // In the order they were filled, so later ones lie on top.
    for (const Outline& outline : outlines) {
      brush.Fill(outline, std::span(points).subspan(outline.first, outline.count), firstRow, endRow);
    }
  };
  // Rounded up: a height of 100 makes 4 bands, the last with 4 rows.
  workers->ForEach((height + Brush::MOST_ROWS - 1) / Brush::MOST_ROWS, paintBand);
  points.clear();
  outlines.clear();
}

}  // namespace Engine
