#pragma once

#include <cstdint>

namespace Engine {

// Parts of a colour, such as its opacity, are counted up to here.
constexpr std::uint32_t WHOLE = 256;

// From the first pixel at 0 to the second at WHOLE, two channels at a time.
inline std::uint32_t Blend(std::uint32_t from, std::uint32_t to, std::uint32_t nearness) {
  constexpr std::uint32_t everyOther = 0xFF00FF;
  const std::uint32_t rest = WHOLE - nearness;
  return (((from & everyOther) * rest + (to & everyOther) * nearness) >> 8 & everyOther) |
         (((from >> 8 & everyOther) * rest + (to >> 8 & everyOther) * nearness) & ~everyOther);
}

}  // namespace Engine
