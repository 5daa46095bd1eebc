/*
 * Paints outlines with smooth edges by adding up signed coverage. Each edge first notes, row by
 * row, by how much the coverage changes from one pixel to the next; FillRow then sums these
 * changes from left to right and paints runs of equal coverage. A bit for each change lets it skip
 * untouched pixels. Both buffers must be all zero between outlines, which FillRow ensures by
 * clearing what it reads.
 */
#include "engine/rendering/brush.h"

#include <bit>
#include <cmath>

#include "engine/rendering/pixel.h"

namespace Engine {
namespace {

constexpr int WORD = 64;

// The top byte is always full: the colour's own alpha goes into Ink::opacity and is applied when
// blending.
std::uint32_t Packed(const Color& color) {
  const Color32 channels(color);
  return 0xFF000000u | std::uint32_t{channels.r} << 16 | std::uint32_t{channels.g} << 8 | channels.b;
}

// Most runs are a single pixel, where an edge passes.
void Cover(std::uint32_t* pixels, int count, std::uint32_t color, std::uint32_t alpha) {
  if (count == 1) {
    *pixels = Blend(*pixels, color, alpha);
  } else if (alpha >= WHOLE) {
    std::fill_n(pixels, count, color);
  } else if (alpha > 0) {
    for (int i = 0; i < count; ++i) pixels[i] = Blend(pixels[i], color, alpha);
  }
}

}  // namespace

Brush::Brush(std::uint32_t* canvasPixels, int canvasWidth) : pixels(canvasPixels), width(canvasWidth) {
  // An edge at the right border still notes changes at the columns `width` and `width + 1`.
  const std::size_t longest = static_cast<std::size_t>(width) + 2;
  changes.resize(longest * MOST_ROWS);
  changed.resize((longest / WORD + 1) * MOST_ROWS);
}

// `points` must not be empty, and the rows must number at most MOST_ROWS, for which the buffers
// are sized.
void Brush::Fill(const Outline& outline, std::span<const glm::vec2> points, int firstRow, int endRow) {
  const glm::vec2 low = outline.low, high = outline.high;
  if (low.y >= static_cast<float>(endRow) || high.y <= static_cast<float>(firstRow)) return;
  area.start = glm::max(low, 0.0f);
  area.width = static_cast<int>(std::ceil(std::min(high.x, static_cast<float>(width)))) - area.start.x;
  // Rows count from the start of the box, not of the canvas: for a box from y = 10 and rows 32 to
  // 64, top is 22.
  area.top = std::max(firstRow - area.start.y, 0);
  area.bottom = static_cast<int>(std::ceil(std::min(high.y, static_cast<float>(endRow)))) - area.start.y;
  area.stride = area.width + 2;
  area.wordsPerRow = area.stride / WORD + 1;

  const glm::vec2 start(area.start);
  for (std::size_t i = 1; i < points.size(); ++i) AddEdge(points[i - 1] - start, points[i] - start);
  // Closes the outline. Without this edge the changes of a row would not add up to 0.
  AddEdge(points.back() - start, points.front() - start);
  const bool isEven = outline.top == outline.bottom;
  Ink ink(outline.top);
  for (int row = area.top; row < area.bottom; ++row) {
    // Taken at the middle of the row, hence the half pixel.
    const float t = (start.y + static_cast<float>(row) + 0.5f - low.y) / (high.y - low.y);
    if (!isEven) ink = Ink(Mix(outline.top, outline.bottom, std::clamp(t, 0.0f, 1.0f)));
    FillRow(row, ink, outline.weave ? &*outline.weave : nullptr);
  }
}

// Edges going down count as positive and those going up as negative, so that they cancel to the
// right of the shape.
void Brush::AddEdge(glm::vec2 from, glm::vec2 to) {
  const float direction = from.y < to.y ? 1.0f : -1.0f;
  if (direction < 0) std::swap(from, to);
  const auto top = static_cast<float>(area.top), bottom = static_cast<float>(area.bottom);
  const float start = std::clamp(from.y, top, bottom), end = std::clamp(to.y, top, bottom);
  // Level edges cover nothing, and those outside the painted rows are clamped to no height.
  if (!(start < end)) return;
  const float slope = (to.x - from.x) / (to.y - from.y);
  if (!std::isfinite(slope)) return;  // no number, or as good as level
  float x = from.x + (start - from.y) * slope;
  for (int row = static_cast<int>(start); static_cast<float>(row) < end; ++row) {
    const float rowStart = std::max(start, static_cast<float>(row));
    const float rowEnd = std::min(end, static_cast<float>(row + 1));
    // Computed from the start of the edge each time, so that rounding errors do not add up over
    // the rows.
    const float nextX = from.x + (rowEnd - from.y) * slope;
    AddToRow(row - area.top, x, nextX, (rowEnd - rowStart) * direction);
    x = nextX;
  }
}

// A piece of an edge within one row covers all that lies to its right, and a part of the pixels that it
// crosses.
void Brush::AddToRow(int row, float from, float to, float rise) {
  float* const rowChanges = &changes[static_cast<std::size_t>(row * area.stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>(row * area.wordsPerRow)];
  const auto add = [&](int column, float amount) {
    rowChanges[column] += amount;
    words[column / WORD] |= std::uint64_t{1} << column % WORD;
  };
  const auto end = static_cast<float>(area.width);
  const float left = std::clamp(std::min(from, to), 0.0f, end);
  const float right = std::clamp(std::max(from, to), 0.0f, end);
  const int first = static_cast<int>(left), last = static_cast<int>(right);
  if (first == last) {
    // The mean width to the right of the edge. From 2.25 to 2.75 with a rise of 1, pixel 2 gets
    // 0.5 and the rest goes to pixel 3, making 1 from there on.
    const float covered = rise * (static_cast<float>(first + 1) - (left + right) / 2);
    add(first, covered);
    add(first + 1, rise - covered);
    return;
  }
  // The edge rises evenly from pixel to pixel; only those at its ends are crossed in part.
  const float perPixel = rise / (right - left);
  const float inFirst = static_cast<float>(first + 1) - left, inLast = right - static_cast<float>(last);
  // A triangle in the first pixel. From 0.5 to 2.5 with a rise of 1, perPixel is 0.5 and the
  // pixels are covered by 0.0625, 0.5 and 0.9375, then 1; what is added are the differences.
  float before = perPixel * inFirst * inFirst / 2;  // what the last pixel had of the rise
  add(first, before);
  float covered = perPixel * (inFirst + 0.5f);
  for (int column = first + 1; column < last; ++column, covered += perPixel) {
    add(column, covered - before);
    before = covered;
  }
  covered = rise - perPixel * inLast * inLast / 2;
  add(last, covered - before);
  add(last + 1, rise - covered);
}

Brush::Ink::Ink(const Color& color)
    : pixel(Packed(color)), opacity(std::clamp(color.a, 0.0f, 1.0f) * static_cast<float>(WHOLE)) {}

// From change to change. Since outlines are closed, nothing is covered beyond the last one.
void Brush::FillRow(int row, const Ink& ink, const Weave* weave) {
  std::uint32_t* const line = pixels + (area.start.y + row) * width + area.start.x;
  float* const rowChanges = &changes[static_cast<std::size_t>((row - area.top) * area.stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>((row - area.top) * area.wordsPerRow)];

  float covered = 0;
  int done = 0;
  for (int word = 0; word < area.wordsPerRow; ++word) {
    // Takes the lowest set bit each time and drops it with `bits & (bits - 1)`, so changes come
    // from left to right.
    for (std::uint64_t bits = std::exchange(words[word], 0); bits != 0; bits &= bits - 1) {
      const int change = word * WORD + std::countr_zero(bits);
      // Changes beyond the last pixel paint nothing but must still be visited, to be cleared.
      const int column = std::min(change, area.width);
      // The run up to this change has the coverage from before it, so it is painted first.
      // Overlaps in the same direction may exceed 1 and are cut to it.
      const auto alpha = static_cast<std::uint32_t>(std::min(std::abs(covered), 1.0f) * ink.opacity + 0.5f);
      if (weave == nullptr) {
        Cover(line + done, column - done, ink.pixel, alpha);
      } else if (alpha > 0) {
        weave->Cover(line + done, area.start + glm::ivec2(done, row), column - done, ink.pixel, alpha);
      }
      covered += std::exchange(rowChanges[change], 0.0f);
      done = column;
    }
  }
}

}  // namespace Engine
