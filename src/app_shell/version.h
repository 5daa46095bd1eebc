#pragma once

#include <string_view>

// As players read it in the settings.
inline constexpr std::string_view APPLICATION_VERSION = "1.0";
