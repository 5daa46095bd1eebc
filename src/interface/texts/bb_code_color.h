#pragma once

#include <string_view>

#include "engine/math/color.h"

// Fixed colours, the texts for a label's markup.
namespace BBcodeColor {

inline constexpr std::string_view STAT_STRONGER = "63893BFF";
inline constexpr std::string_view STAT_WEAKER = "A7000CFF";
inline constexpr std::string_view WHITE = "FFFFFFFF";

// Of the arrows that say better and worse.
inline constexpr Engine::Color ARROW_GREEN{59 / 255.0f, 224 / 255.0f, 138 / 255.0f, 1};
inline constexpr Engine::Color ARROW_RED{1, 0, 0, 1};

}  // namespace BBcodeColor
