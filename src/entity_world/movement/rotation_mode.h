#pragma once

#include "foundation/text/enum_names.h"

// How a character's model turns to face the other way.
enum class RotationMode {
  ScaleX,    // its x scale is mirrored
  Rotation,  // its right axis is turned
  None
};

template <>
inline constexpr std::pair<RotationMode, std::string_view> ENUM_NAMES<RotationMode>[] = {
    {RotationMode::ScaleX, "ScaleX"},
    {RotationMode::Rotation, "Rotation"},
    {RotationMode::None, "None"},
};
