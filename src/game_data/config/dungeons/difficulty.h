/*
 * Pairs each difficulty with its text, so a new one needs a row in the name table too.
 */
#pragma once

#include "engine/json/enum_range.h"
#include "foundation/text/enum_names.h"

// How hard a dungeon is.
enum class Difficulty { Normal };

template <>
inline constexpr std::pair<Difficulty, std::string_view> ENUM_NAMES<Difficulty>[] = {
    {Difficulty::Normal, "Normal"},
};

template <>
struct Engine::EnumRange<Difficulty> : NamedRange<Difficulty> {};
