#include "engine/rendering/canvas.h"

#include <bit>
#include <cmath>

namespace Engine {
namespace {

constexpr int WORD = 64;
constexpr std::uint32_t OPAQUE = 256;
constexpr std::uint32_t RED_BLUE = 0xFF00FF;
constexpr std::uint32_t GREEN = 0x00FF00;

std::uint32_t Packed(const Color& color) {
  const Color32 channels(color);
  return 0xFF000000u | std::uint32_t{channels.r} << 16 | std::uint32_t{channels.g} << 8 | channels.b;
}

void Cover(std::uint32_t* pixels, int count, std::uint32_t color, std::uint32_t alpha) {
  if (alpha >= OPAQUE) {
    std::fill_n(pixels, count, color);
    return;
  }
  const std::uint32_t redBlue = (color & RED_BLUE) * alpha, green = (color & GREEN) * alpha;
  const std::uint32_t rest = OPAQUE - alpha;
  for (int i = 0; i < count; ++i) {
    const std::uint32_t below = pixels[i];
    pixels[i] = 0xFF000000u | (((below & RED_BLUE) * rest + redBlue) >> 8 & RED_BLUE) |
                (((below & GREEN) * rest + green) >> 8 & GREEN);
  }
}

}  // namespace

void Canvas::Clear(int newWidth, int newHeight) {
  if (newWidth != width || newHeight != height) {
    width = newWidth;
    height = newHeight;
    stride = width + 2;
    wordsPerRow = (stride + WORD - 1) / WORD;
    changes.assign(static_cast<std::size_t>(stride) * static_cast<std::size_t>(height), 0);
    changed.assign(static_cast<std::size_t>(wordsPerRow) * static_cast<std::size_t>(height), 0);
  }
  pixels.assign(static_cast<std::size_t>(width) * static_cast<std::size_t>(height), 0xFF000000u);
}

void Canvas::Fill(std::span<const glm::vec2> outline, const Paint& paint) {
  if (outline.empty()) return;
  glm::vec2 low = outline.front(), high = low;
  for (const glm::vec2& point : outline) {
    low = glm::min(low, point);
    high = glm::max(high, point);
  }
  const auto right = static_cast<float>(width), bottom = static_cast<float>(height);
  // Written so that what is no number is left out.
  if (!(low.x < right && high.x > 0 && low.y < bottom && high.y > 0)) return;

  for (std::size_t i = 0; i < outline.size(); ++i) AddEdge(outline[i], outline[(i + 1) % outline.size()]);
  const int end = static_cast<int>(std::ceil(std::min(high.y, bottom)));
  for (int row = static_cast<int>(std::max(low.y, 0.0f)); row < end; ++row) {
    const float t = (static_cast<float>(row) + 0.5f - low.y) / (high.y - low.y);
    FillRow(row, Mix(paint.top, paint.bottom, std::clamp(t, 0.0f, 1.0f)));
  }
}

void Canvas::AddEdge(glm::vec2 from, glm::vec2 to) {
  if (from.y == to.y) return;
  const float direction = from.y < to.y ? 1.0f : -1.0f;
  if (direction < 0) std::swap(from, to);
  const float start = std::max(from.y, 0.0f), end = std::min(to.y, static_cast<float>(height));
  const float slope = (to.x - from.x) / (to.y - from.y);
  float x = from.x + (start - from.y) * slope;
  for (float y = start; y < end;) {
    const int row = static_cast<int>(y);
    const float next = std::min(static_cast<float>(row + 1), end);
    const float nextX = from.x + (next - from.y) * slope;
    AddToRow(row, x, nextX, (next - y) * direction);
    x = nextX;
    y = next;
  }
}

// A piece of an edge within one row covers all that lies to its right, and a part of the pixels that it
// crosses.
void Canvas::AddToRow(int row, float from, float to, float rise) {
  const auto end = static_cast<float>(width);
  const float left = std::clamp(std::min(from, to), 0.0f, end);
  const float right = std::clamp(std::max(from, to), 0.0f, end);
  const int first = static_cast<int>(left), last = static_cast<int>(right);
  if (first == last) {
    const float covered = rise * (static_cast<float>(first + 1) - (left + right) / 2);
    Add(row, first, covered);
    Add(row, first + 1, rise - covered);
    return;
  }
  const float perPixel = rise / (right - left);
  float before = 0;  // of the rise, what the last pixel has
  for (int column = first; column <= last; ++column) {
    const float entry = std::max(left, static_cast<float>(column));
    const float exit = std::min(right, static_cast<float>(column + 1));
    const float passed = perPixel * (entry - left), crossed = perPixel * (exit - entry);
    const float covered = passed + crossed * (static_cast<float>(column + 1) - (entry + exit) / 2);
    Add(row, column, covered - before);
    before = covered;
  }
  Add(row, last + 1, rise - before);
}

void Canvas::Add(int row, int column, float amount) {
  changes[static_cast<std::size_t>(row * stride + column)] += amount;
  changed[static_cast<std::size_t>(row * wordsPerRow + column / WORD)] |= std::uint64_t{1} << column % WORD;
}

void Canvas::FillRow(int row, const Color& color) {
  const std::uint32_t packed = Packed(color);
  const float opacity = std::clamp(color.a, 0.0f, 1.0f) * OPAQUE;
  std::uint32_t* const line = &pixels[static_cast<std::size_t>(row * width)];
  float* const rowChanges = &changes[static_cast<std::size_t>(row * stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>(row * wordsPerRow)];

  float covered = 0;
  int done = 0;
  const auto fillUpTo = [&](int column) {
    const auto alpha = static_cast<std::uint32_t>(std::min(std::abs(covered), 1.0f) * opacity + 0.5f);
    if (alpha > 0 && column > done) Cover(line + done, column - done, packed, alpha);
    done = column;
  };
  for (int word = 0; word < wordsPerRow; ++word) {
    for (std::uint64_t bits = std::exchange(words[word], 0); bits != 0; bits &= bits - 1) {
      const int column = word * WORD + std::countr_zero(bits);
      fillUpTo(std::min(column, width));
      covered += std::exchange(rowChanges[column], 0.0f);
    }
  }
  fillUpTo(width);
}

}  // namespace Engine
