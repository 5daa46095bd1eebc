#pragma once

#include <cstdint>

namespace Engine {

// Channels from 0 to 1.
struct Color {
  float r = 0;
  float g = 0;
  float b = 0;
  float a = 0;

  bool operator==(const Color&) const = default;

  static const Color RED, YELLOW, GREEN, BLUE, WHITE, BLACK, GRAY, GREY, CYAN, MAGENTA;
};

inline constexpr Color Color::RED{1, 0, 0, 1};
inline constexpr Color Color::YELLOW{1, 0.92f, 0.016f, 1};
inline constexpr Color Color::GREEN{0, 1, 0, 1};
inline constexpr Color Color::BLUE{0, 0, 1, 1};
inline constexpr Color Color::WHITE{1, 1, 1, 1};
inline constexpr Color Color::BLACK{0, 0, 0, 1};
inline constexpr Color Color::GRAY{0.5f, 0.5f, 0.5f, 1};
inline constexpr Color Color::GREY = Color::GRAY;
inline constexpr Color Color::CYAN{0, 1, 1, 1};
inline constexpr Color Color::MAGENTA{1, 0, 1, 1};

// Each channel of one weakened by the other's.
constexpr Color operator*(const Color& a, const Color& b) {
  return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a};
}

// The first colour at 0, the second at 1.
constexpr Color Mix(const Color& from, const Color& to, float t) {
  const auto mix = [t](float a, float b) { return a + (b - a) * t; };
  return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

// Channels from 0 to 255. Made from a Color, each is clamped and its fraction cut off.
struct Color32 {
  std::uint8_t r = 0;
  std::uint8_t g = 0;
  std::uint8_t b = 0;
  std::uint8_t a = 0;

  constexpr Color32() = default;
  constexpr Color32(std::uint8_t red, std::uint8_t green, std::uint8_t blue, std::uint8_t alpha)
      : r(red), g(green), b(blue), a(alpha) {}
  explicit constexpr Color32(const Color& color)
      : r(Channel(color.r)), g(Channel(color.g)), b(Channel(color.b)), a(Channel(color.a)) {}

  bool operator==(const Color32&) const = default;

 private:
  // Written so that NaN gives 0.
  static constexpr std::uint8_t Channel(float value) {
    return value > 0 ? static_cast<std::uint8_t>(value < 1 ? value * 255 : 255) : 0;
  }
};

}  // namespace Engine
