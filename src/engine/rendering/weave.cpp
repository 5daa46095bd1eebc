/*
 * Paints a repeating picture onto rows of 32-bit pixels. The constructor turns the pattern's two
 * sides round into steps on the picture per canvas column and row. Cover walks along these as
 * 32-bit fractions, mixes four neighbouring pixels at each place and lays the result over what is
 * there. A pattern without area gives a start that isn't finite, so IsFlat must be asked before
 * Cover.
 */
#include "engine/rendering/weave.h"

#include <cmath>

#include "engine/rendering/picture.h"
#include "engine/rendering/pixel.h"

namespace Engine {
namespace {

// The fraction of a place, of which 2^32 make a whole: so adding goes round by itself.
std::uint32_t FractionOf(double place) {
  // A step back of -0.25 becomes 0.75, which moves back a quarter once the sum wraps. A tiny
  // negative place can round up to a whole 2^32, which fits into 64 bits and is then cut to 0.
  return static_cast<std::uint32_t>(static_cast<std::uint64_t>((place - std::floor(place)) * 0x1p32));
}

std::uint32_t Over(std::uint32_t below, std::uint32_t color, std::uint32_t tint, std::uint32_t alpha) {
  constexpr std::uint32_t whole = WHOLE * 255;
  // The colour's channels count as already multiplied by its own alpha, so only `below` is
  // weakened here. An alpha above WHOLE would make this wrap.
  const std::uint32_t rest = whole - (color >> 24) * alpha;
  std::uint32_t mixed = 0xFF000000u;
  for (const int channel : {0, 8, 16}) {
    const std::uint32_t tinted = (color >> channel & 0xFF) * (tint >> channel & 0xFF) * alpha;
    mixed |= ((below >> channel & 0xFF) * rest + tinted) / whole << channel;
  }
  return mixed;
}

// The two pixels between which a place lies, and how near it is to the second.
struct Neighbours {
  Neighbours(std::uint32_t place, int length) {
    // The upper 32 bits are the pixel, the next 8 the nearness: 7/8 of length 4 is 3.5, so first
    // 3, second 0 across the edge, nearness 128.
    const std::uint64_t scaled = std::uint64_t{place} * static_cast<std::uint32_t>(length);
    first = static_cast<int>(scaled >> 32);
    second = first + 1 == length ? 0 : first + 1;
    nearness = static_cast<std::uint32_t>(scaled >> 24 & 0xFF);
  }

  int first;
  int second;
  std::uint32_t nearness;
};

std::uint32_t ColorAt(const Picture& picture, const Neighbours& column, const Neighbours& row) {
  const std::uint32_t* const upper = picture.Pixels().data() + row.first * picture.Width();
  const std::uint32_t* const lower = picture.Pixels().data() + row.second * picture.Width();
  const std::uint32_t a = upper[column.first], b = upper[column.second];
  const std::uint32_t c = lower[column.first], d = lower[column.second];
  if ((a | b | c | d) == 0) return 0;
  return Blend(Blend(a, b, column.nearness), Blend(c, d, column.nearness), row.nearness);
}

}  // namespace

Weave::Weave(const Pattern& pattern) : picture(*pattern.picture) {
  const glm::vec2 width(pattern.width), height(pattern.height);
  const float area = width.x * height.y - width.y * height.x;
  // For sides (4, 0) and (0, 4) at corner (0, 0) and a 4x4 picture, a column is (0.25, 0), a row
  // (0, -0.25) and start (0, 0.75): the canvas's lowest row shows the picture's last.
  perColumn = glm::vec2(height.y, width.y) / area;
  perRow = -glm::vec2(height.x, width.x) / area;
  // The picture's rows run from the top, and a pixel's colour is that of its middle.
  const glm::vec2 upperLeft = glm::vec2(pattern.corner) + height - 0.5f;
  start =
      -upperLeft.x * perColumn - upperLeft.y * perRow - 0.5f / glm::vec2(picture.Width(), picture.Height());
}

bool Weave::IsFlat() const { return !std::isfinite(start.x + start.y); }

void Weave::Cover(std::uint32_t* pixels, const glm::ivec2& first, int count, std::uint32_t tint,
                  std::uint32_t alpha) const {
  const glm::vec2 place =
      start + static_cast<float>(first.x) * perColumn + static_cast<float>(first.y) * perRow;
  std::uint32_t x = FractionOf(place.x), y = FractionOf(place.y);
  const std::uint32_t stepX = FractionOf(perColumn.x), stepY = FractionOf(perColumn.y);
  Neighbours row(y, picture.Height());
  for (int i = 0; i < count; ++i, x += stepX) {
    const std::uint32_t color = ColorAt(picture, Neighbours(x, picture.Width()), row);
    if (color != 0) pixels[i] = Over(pixels[i], color, tint, alpha);
    if (stepY != 0) row = Neighbours(y += stepY, picture.Height());  // it lies askew
  }
}

}  // namespace Engine
