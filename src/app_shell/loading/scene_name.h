#pragma once

#include "foundation/text/enum_names.h"

// The scenes of the player's game, loaded by their names.
enum class SceneName { Title, Loading, Main, Dungeon };

template <>
inline constexpr std::pair<SceneName, std::string_view> ENUM_NAMES<SceneName>[] = {
    {SceneName::Title, "Title"},
    {SceneName::Loading, "Loading"},
    {SceneName::Main, "Main"},
    {SceneName::Dungeon, "Dungeon"}};
