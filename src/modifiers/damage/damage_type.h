#pragma once

#include "foundation/text/enum_names.h"

// What a skill's damage is made of. The damage formula doesn't look at it.
enum class DamageType { Physical, Magical, Pure };

template <>
inline constexpr std::pair<DamageType, std::string_view> ENUM_NAMES<DamageType>[] = {
    {DamageType::Physical, "Physical"},
    {DamageType::Magical, "Magical"},
    {DamageType::Pure, "Pure"},
};

namespace DamageTypeMethods {

constexpr int IntValue(DamageType type) { return static_cast<int>(type); }

}  // namespace DamageTypeMethods
