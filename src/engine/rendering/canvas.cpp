#include "engine/rendering/canvas.h"

#include <bit>
#include <cmath>

#include "engine/rendering/pixel.h"
#include "engine/rendering/weave.h"

namespace Engine {
namespace {

constexpr int WORD = 64;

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

void Canvas::Clear(int newWidth, int newHeight) {
  if (newWidth != width || newHeight != height) {
    width = newWidth;
    height = newHeight;
    const auto rows = static_cast<std::size_t>(height), longest = static_cast<std::size_t>(width) + 2;
    changes.assign(longest * rows, 0);
    changed.assign((longest / WORD + 1) * rows, 0);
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
  const glm::vec2 size{width, height};
  // Written so that what is no number is left out.
  if (!(low.x < size.x && high.x > 0 && low.y < size.y && high.y > 0)) return;
  std::optional<Weave> weave;
  if (paint.pattern.picture != nullptr) weave.emplace(paint.pattern);
  if (weave && weave->IsFlat()) return;
  area.start = glm::max(low, 0.0f);
  area.size = glm::ivec2(glm::ceil(glm::min(high, size))) - area.start;
  area.stride = area.size.x + 2;
  area.wordsPerRow = area.stride / WORD + 1;

  const glm::vec2 start(area.start);
  for (std::size_t i = 1; i < outline.size(); ++i) AddEdge(outline[i - 1] - start, outline[i] - start);
  AddEdge(outline.back() - start, outline.front() - start);
  const bool isEven = paint.top == paint.bottom;
  Ink ink(paint.top);
  for (int row = 0; row < area.size.y; ++row) {
    const float t = (start.y + static_cast<float>(row) + 0.5f - low.y) / (high.y - low.y);
    if (!isEven) ink = Ink(Mix(paint.top, paint.bottom, std::clamp(t, 0.0f, 1.0f)));
    FillRow(row, ink, weave ? &*weave : nullptr);
  }
}

void Canvas::AddEdge(glm::vec2 from, glm::vec2 to) {
  if (from.y == to.y || !std::isfinite(from.x + from.y + to.x + to.y)) return;
  const float direction = from.y < to.y ? 1.0f : -1.0f;
  if (direction < 0) std::swap(from, to);
  const auto lowest = static_cast<float>(area.size.y);
  const float start = std::clamp(from.y, 0.0f, lowest), end = std::clamp(to.y, 0.0f, lowest);
  const float slope = (to.x - from.x) / (to.y - from.y);
  float x = from.x + (start - from.y) * slope;
  for (int row = static_cast<int>(start); static_cast<float>(row) < end; ++row) {
    const float top = std::max(start, static_cast<float>(row));
    const float bottom = std::min(end, static_cast<float>(row + 1));
    const float nextX = from.x + (bottom - from.y) * slope;
    AddToRow(row, x, nextX, (bottom - top) * direction);
    x = nextX;
  }
}

// A piece of an edge within one row covers all that lies to its right, and a part of the pixels that it
// crosses.
void Canvas::AddToRow(int row, float from, float to, float rise) {
  float* const rowChanges = &changes[static_cast<std::size_t>(row * area.stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>(row * area.wordsPerRow)];
  const auto add = [&](int column, float amount) {
    rowChanges[column] += amount;
    words[column / WORD] |= std::uint64_t{1} << column % WORD;
  };
  const auto end = static_cast<float>(area.size.x);
  const float left = std::clamp(std::min(from, to), 0.0f, end);
  const float right = std::clamp(std::max(from, to), 0.0f, end);
  const int first = static_cast<int>(left), last = static_cast<int>(right);
  if (first == last) {
    const float covered = rise * (static_cast<float>(first + 1) - (left + right) / 2);
    add(first, covered);
    add(first + 1, rise - covered);
    return;
  }
  // The edge rises evenly from pixel to pixel; only those at its ends are crossed in part.
  const float perPixel = rise / (right - left);
  const float inFirst = static_cast<float>(first + 1) - left, inLast = right - static_cast<float>(last);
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

Canvas::Ink::Ink(const Color& color)
    : pixel(Packed(color)), opacity(std::clamp(color.a, 0.0f, 1.0f) * static_cast<float>(WHOLE)) {}

// From change to change. Since outlines are closed, nothing is covered beyond the last one.
void Canvas::FillRow(int row, const Ink& ink, const Weave* weave) {
  std::uint32_t* const line = &pixels[static_cast<std::size_t>((area.start.y + row) * width + area.start.x)];
  float* const rowChanges = &changes[static_cast<std::size_t>(row * area.stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>(row * area.wordsPerRow)];

  float covered = 0;
  int done = 0;
  for (int word = 0; word < area.wordsPerRow; ++word) {
    for (std::uint64_t bits = std::exchange(words[word], 0); bits != 0; bits &= bits - 1) {
      const int change = word * WORD + std::countr_zero(bits);
      const int column = std::min(change, area.size.x);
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
