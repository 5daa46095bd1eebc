#pragma once

#include <fmt/format.h>

#include <initializer_list>
#include <string>
#include <string_view>

// Puts the values in the place of {0}, {1} and so on. Everything else stays as it is, also a place without a
// value: whoever translates a text can't break the game.
std::string FormatText(std::string_view text, std::initializer_list<std::string> values);

template <class... Values>
std::string FormatText(std::string_view text, const Values&... values) {
  return FormatText(text, {fmt::format("{}", values)...});
}
