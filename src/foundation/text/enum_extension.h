/*
 * Treats enumerations as sets of bits by casting them to int and back, which suits members whose
 * bits fit an int.
 */
#pragma once

#include <type_traits>

// Enumerations whose members are bits.
namespace EnumExtension {

template <class E>
requires std::is_enum_v<E>
constexpr bool Has(E flags, E wanted) {
  // All wanted bits must be there, not just one: 5 has 4, but 5 & 6 is 4, so it doesn't have 6. A
  // wanted value of 0 is had by any flags.
  return (static_cast<int>(flags) & static_cast<int>(wanted)) == static_cast<int>(wanted);
}

template <class E>
requires std::is_enum_v<E>
constexpr bool Is(E flags, E wanted) { return flags == wanted; }

template <class E>
requires std::is_enum_v<E>
constexpr E Add(E flags, E added) {
  return static_cast<E>(static_cast<int>(flags) | static_cast<int>(added));
}

template <class E>
requires std::is_enum_v<E>
constexpr E Remove(E flags, E removed) {
  // Bits that weren't set stay unset, so removing twice does no harm.
  return static_cast<E>(static_cast<int>(flags) & ~static_cast<int>(removed));
}

}  // namespace EnumExtension
