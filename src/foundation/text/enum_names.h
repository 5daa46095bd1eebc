#pragma once

#include <fmt/format.h>

#include <iterator>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/exception.h"

// An enumeration's one table of its names, for texts, keys and parsing. It is stated next to the enumeration:
//   template <>
//   inline constexpr std::pair<Mode, std::string_view> ENUM_NAMES<Mode>[] = {{Mode::Off, "Off"}, ...};
template <class E>
extern const std::pair<E, std::string_view> ENUM_NAMES[];

// For an Engine::EnumRange: from the first name in the table to the last.
template <class E>
struct NamedRange {
  static constexpr E first = std::begin(ENUM_NAMES<E>)->first;
  static constexpr E last = std::rbegin(ENUM_NAMES<E>)->first;
};

// Empty for a number that is no member's.
template <class E>
constexpr std::string_view EnumName(E value) {
  for (const auto& [member, name] : ENUM_NAMES<E>) {
    if (member == value) return name;
  }
  return {};
}

// For messages: the name, or the number where it is no member's.
template <class E>
std::string EnumText(E value) {
  const std::string_view name = EnumName(value);
  return name.empty() ? fmt::format("{}", static_cast<int>(value)) : std::string(name);
}

// Letter for letter.
template <class E>
E ParseEnum(std::string_view text) {
  for (const auto& [member, name] : ENUM_NAMES<E>) {
    if (name == text) return member;
  }
  throw Engine::ArgumentException(fmt::format("Requested value '{}' was not found", text));
}
