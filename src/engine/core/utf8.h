#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// Takes the first character off a text that has one. None for bytes that are no UTF-8: then one byte goes.
std::optional<char32_t> TakeCharacter(std::string_view& text);

void AppendCharacter(std::string& text, char32_t character);

// How many units it has in UTF-16, as names are counted: an emoji has two.
int Utf16Length(std::string_view text);

}  // namespace Engine
