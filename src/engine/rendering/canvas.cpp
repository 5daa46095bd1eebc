#include "engine/rendering/canvas.h"

#include <bit>
#include <cmath>

#include "engine/rendering/weave.h"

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
  for (std::size_t i = 0; i < outline.size(); ++i) {
    AddEdge(outline[i] - start, outline[(i + 1) % outline.size()] - start);
  }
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
  const float start = std::max(from.y, 0.0f), end = std::min(to.y, static_cast<float>(area.size.y));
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
    : pixel(Packed(color)), opacity(std::clamp(color.a, 0.0f, 1.0f) * static_cast<float>(OPAQUE)) {}

void Canvas::FillRow(int row, const Ink& ink, const Weave* weave) {
  std::uint32_t* const line = &pixels[static_cast<std::size_t>((area.start.y + row) * width + area.start.x)];
  float* const rowChanges = &changes[static_cast<std::size_t>(row * area.stride)];
  std::uint64_t* const words = &changed[static_cast<std::size_t>(row * area.wordsPerRow)];

  float covered = 0;
  int done = 0;
  const auto fillUpTo = [&](int column) {
    const auto alpha = static_cast<std::uint32_t>(std::min(std::abs(covered), 1.0f) * ink.opacity + 0.5f);
    if (alpha > 0 && column > done) {
      if (weave == nullptr) {
        Cover(line + done, column - done, ink.pixel, alpha);
      } else {
        weave->Cover(line + done, area.start + glm::ivec2(done, row), column - done, ink.pixel, alpha);
      }
    }
    done = column;
  };
  for (int word = 0; word < area.wordsPerRow; ++word) {
    for (std::uint64_t bits = std::exchange(words[word], 0); bits != 0; bits &= bits - 1) {
      const int column = word * WORD + std::countr_zero(bits);
      fillUpTo(std::min(column, area.size.x));
      covered += std::exchange(rowChanges[column], 0.0f);
    }
  }
  fillUpTo(area.size.x);
}

}  // namespace Engine
