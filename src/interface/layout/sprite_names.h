/*
 * Holds the names of atlases and sprites as compile-time string views, so that a name is spelled
 * in one place. They point to literals, which last as long as the program, and can be kept without
 * a copy.
 */
#pragma once

#include <string_view>

// The families of numbered atlases.
namespace AtlasNames {

inline constexpr std::string_view EQUIPMENT_ICON = "EquipmentIcon";  // items
inline constexpr std::string_view ICON_ATLAS = "IconAtlas";          // currencies
inline constexpr std::string_view ATLAS_ELEMENT = "AtlasElement";

}  // namespace AtlasNames

namespace SpriteNames {

inline constexpr std::string_view ICON_BLOOD = "icon_blood";
inline constexpr std::string_view ICON_SOUL = "icon_soul";
inline constexpr std::string_view ICON_STAR = "icon_star";
inline constexpr std::string_view ICON_STAR_DARK = "icon_star_dark";

}  // namespace SpriteNames

namespace IconNames {

inline constexpr std::string_view ICON_FPS = "icon_fps";

}  // namespace IconNames
